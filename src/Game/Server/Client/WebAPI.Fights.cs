using Nexa;
using Server.Common;

namespace Server.Request;

/// <summary>Fights, rankings and tournaments.</summary>
public static partial class WebAPI
{
    public static ApiCall<StartFightResponse> startFight(
        int fightType, long paramId, long paramId2, long deckId, long opponentFriendId, long opponentClanId, bool isQuickFight, int quickFightCount) =>
        Post(
            new StartFightRequest(fightType, paramId, paramId2, deckId, isQuickFight, opponentFriendId, opponentClanId, quickFightCount),
            parseGvStartFightResponse);

    public static ApiCall<ResultFightResponse> resultFight(
        long[] getShpIds, long[] clearMissionIds, long[] times, int[] attackPowers, int[] attackPowersNoBoost, int[] driveCheckTriggers,
        int[] damageCheckTriggers, int damage, int turn, bool isRetire) =>
        Post(
            new ResultFightRequest(gv.Instance?.FightSessionId, getShpIds, clearMissionIds, times, attackPowers, attackPowersNoBoost, driveCheckTriggers,
                damageCheckTriggers, damage, isRetire, turn), parseGvResultFightResponse);

    public static ApiCall<JoinShopTournamentResponse> joinShopTournament(long shopTournamentId, int shopTournamentJoinType) =>
        Post(
            new JoinShopTournamentRequest(shopTournamentId, shopTournamentJoinType),
            response => parseGvJoinShopTournamentResponse(response, shopTournamentId));

    public static StartFightResponse parseGvStartFightResponse(StartFightResponse response) => Keep(response, player =>
    {
        player.FightSessionId = response.FightSessionId;
        player.SeasonId = response.SeasonId;
    });

    public static ResultFightResponse parseGvResultFightResponse(ResultFightResponse response) => Keep(response, player =>
    {
        player.updatePresentCount(response.PresentCount);
        player.Trade(response.ItemTradeList);
        player.updateUserStoriesListByFight(response.UserStoriesList);
        player.KeepClans(response.UserClanInfoList);
        player.updateRank(response.Rank, response.RankPoint, response.RankStreaks, response.RankRecentResults, response.RankFightCount, response.RankUpFight);
        player.updateStamina(response.Stamina, response.LastRecoveredTime);
        player.updateUserCharacterFightList(response.UserCharacterFightList);
        player.FightSessionId = "";
        player.SeasonId = response.SeasonId;
    });

    public static CheckFightDisconnectResponse parseGvCheckFightDisconnectResponse(CheckFightDisconnectResponse response) => Keep(response, player =>
    {
        player.updatePresentCount(response.PresentCount);
        player.Trade(response.ItemTradeList);
        player.updateStamina(response.Stamina, response.LastRecoveredTime);
        player.updateRank(response.Rank, response.RankPoint, response.RankStreaks, response.RankRecentResults, response.RankFightCount, response.RankUpFight);
        player.FightSessionId = "";
    });

    public static GetExtraFightListResponse parseGvGetExtraFightListResponse(GetExtraFightListResponse response) => Keep(response, player =>
    {
        player.setTrainingCountNotCleared(response.UserExtraFightList.Count(fight => fight is { ChallengeType: 1, IsClear: false }));
        player.setChallengeCountNotCleared(response.UserExtraFightList.Count(fight => fight is { ChallengeType: 2, IsClear: false }));
    });

    public static RecoverCharacterFightLimitResponse parseGvRecoverCharacterFightLimitResponse(RecoverCharacterFightLimitResponse response) =>
        Keep(response, player =>
        {
            player.Trade(response.ItemTradeList);
            player.updateUserCharacterFightList(response.UserCharacterFightList);
        });

    public static GetInviteRoomFightListResponse parseGvGetInviteRoomFightListResponse(GetInviteRoomFightListResponse response) =>
        Keep(response, player => player.setInviteRoomFightList(response.InviteRoomFightList));
    public static DeleteInviteRoomFightResponse parseGvDeleteInviteRoomFightResponse(DeleteInviteRoomFightResponse response) => Keep(response, player =>
        player.removeInviteRoomFightData(response.FriendId));

    public static JoinShopTournamentResponse parseGvJoinShopTournamentResponse(JoinShopTournamentResponse response, long shopTournamentId) =>
        Keep(response, player =>
        {
            player.Trade(response.ItemTradeList);
            if (response.ItemTradeList.Length > 0) player.updateNowShopTournamentId(shopTournamentId);
        });

    public static RetireShopTournamentResponse parseGvRetireShopTournamentResponse(RetireShopTournamentResponse response) => Keep(response, player =>
    {
        player.Trade(response.ItemTradeList);
        if (response.ItemTradeList.Length > 0) player.updateNowShopTournamentId(0);
    });
}
