using Nexa;

namespace Server.Request;

/// <summary>Episodes.</summary>
public static partial class WebAPI
{
    public static StartStoryResponse parseGvStartStoryResponse(StartStoryResponse response) => Keep(response, player =>
    {
        player.updateUserStoriesList(response.UserStoriesList);
        player.updatePresentCount(response.PresentCount);
        player.Trade(response.ItemTradeList);
        player.KeepClans(response.UserClanInfoList);
        player.updateStamina(response.Stamina, response.LastRecoveredTime);
    });

    public static CheckNewStoryResponse parseGvCheckNewStoryResponse(CheckNewStoryResponse response) => Keep(response, player =>
        player.updateUserStoriesListByCheckNewStory(response.UserStoriesList));
}
