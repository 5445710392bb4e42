using Client.Scenes.Menus;

namespace Sixfold.Game.Debug;

internal static class EventDeeds
{
    private static long Board => EventHelper.GetCurrentHoldSeasonEventId();
    private static long Clan => EventHelper.GetCurrentHoldClanEventId();
    private static long Elemental => EventHelper.GetCurrentHoldElementalEventId();

    [Deed(trades: true)] private static void GetBoard(StateStack s) => SharedStateDelegates.PushStateRequestGetSeasonEventInfoApi(s, Board);
    [Deed(trades: true)] private static void GetElementalEvent(StateStack s) => SharedStateDelegates.PushStateRequestGetElementalEventInfoApi(s, Elemental);
    [Deed] private static void GetClanEvents(StateStack s) => SharedStateDelegates.PushStateRequestGetClanEventListApi(s);

    /// <summary>Turns the wheel first, for a player who has to.</summary>
    [Deed(trades: true)]
    private static void Roll(StateStack s)
    {
        SharedStateDelegates.PushStateRequestDrawSeasonEventRouletteApi(s, Board, Chance.Decide.Int(0, 4) == 0);
        SharedStateDelegates.PushStateRequestRoleDiceSeasonEventApi(s, Board, Chance.Decide.Int(0, 3) > 0 ? 0 : Wishes.Of([1, 2, 3, 4, 5, 6]));
    }

    [Deed(trades: true)]
    private static void BuyDie(StateStack s) =>
        SharedStateDelegates.PushStateRequestExchangeSpecialDiceApi(s, Board, Wishes.Of([1, 2, 3, 4, 5, 6]), 1);
    [Deed(trades: true)] private static void BuyDice(StateStack s) => SharedStateDelegates.PushStateRequestBuyDiceSetSeasonEventApi(s, Board);
    [Deed(trades: true)]
    private static void ReadBoardStory(StateStack s) =>
        SharedStateDelegates.PushStateRequestCompleteSeasonEventStoryApi(s, Board, Wishes.Of([Board * 100 + 1, Board * 100 + 2]));
    [Deed(trades: true)]
    private static void ReadElementalStory(StateStack s) =>
        SharedStateDelegates.PushStateRequestCompleteElementalEventStoryApi(s, Elemental, Elemental * 100 + Chance.Decide.Int(1, 4));
    [Deed(trades: true)]
    private static void ReadClanStory(StateStack s) =>
        SharedStateDelegates.PushStateRequestCompleteClanEventStoryApi(s, Clan, Clan * 100 + Chance.Decide.Int(1, 4));
    [Deed(trades: true)]
    private static void DrawClanEvent(StateStack s) =>
        SharedStateDelegates.PushStateRequestDrawClanEventGachaApi(s, Clan, Wishes.Number(3));
    [Deed(trades: true)] private static void ClanFight(StateStack s) => FightDeeds.Fight(s, FightType.ClanEvent, [Clan * 100 + 1, Clan * 100 + 2]);
    [Deed(trades: true)]
    private static void ElementalFight(StateStack s) =>
        FightDeeds.Fight(s, FightType.ElementalEvent, [Elemental * 100 + 1, Elemental * 100 + 3]);
    [Deed(trades: true)] private static void BossFight(StateStack s) => FightDeeds.Fight(s, FightType.SeasonFinalGame, [Board]);
}
