using Client.Scenes.Menus;

namespace Sixfold.Game.Debug;

internal static class TournamentDeeds
{
    private static long Current => GameData.GetCurrentShopTournamentRecord()?.Id ?? 0;

    [Deed] private static void GetTournaments(StateStack s) => SharedStateDelegates.PushStateRequestGetShopTournamentListApi(s);
    [Deed]
    private static void GetLegends(StateStack s) =>
        SharedStateDelegates.PushStateRequestGetLegendRankingListApi(s, Wishes.Of([SeasonHelper.GetCurrentSeasonId(), SeasonHelper.GetPrevSeasonId()]));
    [Deed(trades: true)]
    private static void JoinTournament(StateStack s) =>
        SharedStateDelegates.PushStateRequestJoinShopTournamentApi(s, Wishes.Of([Current]), Chance.Decide.Int(0, 3));
    [Deed(trades: true)]
    private static void LeaveTournament(StateStack s) =>
        SharedStateDelegates.PushStateRequestRetireShopTournamentApi(s, Wishes.Of([Current]));
    [Deed(trades: true)] private static void TournamentFight(StateStack s) => FightDeeds.Fight(s, FightType.Shop, [1100, 1101]);
}
