using Nexa;

namespace Server.Request;

/// <summary>The home screen, presents and items.</summary>
public static partial class WebAPI
{
    public static ApiCall<SyncHomeResponse> syncHome() => Post(new SyncHomeRequest(), parseGvSyncHomeResponse);
    public static ApiCall<GetBannerListResponse> getBannerList(long category) => Post(new GetBannerListRequest(category));
    public static ApiCall<GetInformationListResponse> getInformationList() => Post(new GetInformationListRequest());
    public static ApiCall<GetStoryAlbumListResponse> getStoryAlbumList() => Post(new GetStoryAlbumListRequest());
    public static ApiCall<ChangeHomeSkinResponse> changeHomeSkin(long homeSkinId) => Post(new ChangeHomeSkinRequest(homeSkinId), parseGvChangeHomeSkinResponse);
    public static ApiCall<RecoverStaminaResponse> recoverStamina() => Post(new RecoverStaminaRequest(), parseGvRecoverStaminaResponse);
    public static ApiCall<UseItemResponse> useItem(long itemId, int count) => Post(new UseItemRequest(itemId, count), parseGvUseItemResponse);
    public static ApiCall<GetPresentListResponse> getPresentList() => Post(new GetPresentListRequest(), parseGvGetPresentListResponse);
    public static ApiCall<GetReceivedPresentListResponse> getReceivedPresentList() => Post(new GetReceivedPresentListRequest());
    public static ApiCall<ReceivePresentResponse> receivePresent(long[] presentIds) => Post(new ReceivePresentRequest(presentIds), parseGvReceivePresentResponse);
    public static ApiCall<CallAutoExchangeResponse> callAutoExchange() => Post(new CallAutoExchangeRequest(), parseGvCallAutoExchangeResponse);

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

    public static ChangeHomeSkinResponse parseGvChangeHomeSkinResponse(ChangeHomeSkinResponse response) => Keep(response, player => player.updateHomeSkinId(response.HomeSkinId));

    public static RecoverStaminaResponse parseGvRecoverStaminaResponse(RecoverStaminaResponse response) => Keep(response, player =>
    {
        player.updateStamina(response.Stamina, response.LastRecoveredTime);
        player.updateRecoverStaminaCount(response.RecoverStaminaCount);
        player.Trade(response.ItemTradeList);
    });

    public static UseItemResponse parseGvUseItemResponse(UseItemResponse response) => Keep(response, player =>
    {
        player.updateStamina(response.Stamina, response.LastRecoveredTime);
        player.Trade(response.ItemTradeList);
    });

    public static GetPresentListResponse parseGvGetPresentListResponse(GetPresentListResponse response) => Keep(response, player =>
        player.updatePresentCount(response.UserPresentList.Length));

    public static ReceivePresentResponse parseGvReceivePresentResponse(ReceivePresentResponse response) => Keep(response, player =>
    {
        player.Trade(response.ItemTradeList);
        player.KeepClans(response.UserClanInfoList);
        player.updatePresentCount(response.PresentCount);
        player.KeepAchieved(response.AchievedCountFightersQuest, response.AchievedCountOtherQuest);
    });

    public static CallAutoExchangeResponse parseGvCallAutoExchangeResponse(CallAutoExchangeResponse response) => Keep(response, player => player.Trade(response.ItemTradeList));
}
