using Nexa;

namespace Server.Request;

/// <summary>The home screen, presents and items.</summary>
public static partial class WebAPI
{
    public static SyncHomeResponse parseGvSyncHomeResponse(SyncHomeResponse response) => Keep(response, player =>
    {
        player.updatePresentCount(response.PresentCount);
        player.updatePostCount(response.PostCount);
        player.updateEmblemCount(response.EmblemCount);
        player.Trade(response.ItemTradeList);
        player.KeepAchieved(response.AchievedCountFightersQuest, response.AchievedCountOtherQuest);
        player.setInviteRoomFightList(response.InviteRoomFightList);
        player.updateRecoverStaminaCount(response.RecoverStaminaCount);
        player.updateDailyPass(response.IsActiveDailyPass, response.DailyPassLimitDate);
        player.setFriendRequestCount(response.FriendRequestCount);
        player.setTrainingCountNotCleared(response.TrainingCountNotCleared);
        player.setChallengeCountNotCleared(response.ChallengeCountNotCleared);
        player.setUserCharacterFightList(response.UserCharacterFightList);
        player.setCharacterLotteryList(response.CharacterLotteryList);
        if (response.IsChangeSeason) player.resetRank();
        player.SeasonId = response.SeasonId;
    });

    public static ChangeHomeSkinResponse parseGvChangeHomeSkinResponse(ChangeHomeSkinResponse response) =>
        Keep(response, player => player.updateHomeSkinId(response.HomeSkinId));

    public static GetPresentListResponse parseGvGetPresentListResponse(GetPresentListResponse response) => Keep(response, player =>
        player.updatePresentCount(response.UserPresentList.Length));
}
