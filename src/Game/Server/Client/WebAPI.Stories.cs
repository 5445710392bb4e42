using Nexa;

namespace Server.Request;

/// <summary>Episodes.</summary>
public static partial class WebAPI
{
    public static ApiCall<StartStoryResponse> startStory(long storyId) => Post(new StartStoryRequest(storyId), parseGvStartStoryResponse);
    public static ApiCall<CheckNewStoryResponse> checkNewStory() => Post(new CheckNewStoryRequest(), parseGvCheckNewStoryResponse);

    public static ApiCall<CompleteCharacterStoryResponse> completeCharacterStory(long characterStoryId) =>
        Post(new CompleteCharacterStoryRequest(characterStoryId), parseGvCompleteCharacterStoryResponse);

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

    public static CompleteCharacterStoryResponse parseGvCompleteCharacterStoryResponse(CompleteCharacterStoryResponse response) => Keep(response, player =>
        player.Trade(response.ItemTradeList));
}
