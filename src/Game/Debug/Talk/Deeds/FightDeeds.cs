using Client.Scenes.FightResult;
using static Sixfold.Game.Debug.Deeds;

namespace Sixfold.Game.Debug;

internal static class FightDeeds
{
    [Deed(trades: true)] private static void FighterFight(StateStack s) => Fight(s, FightType.Character, Me.UserCharacterFightList.Keys);
    [Deed(trades: true)] private static void StoryFight(StateStack s) => Fight(s, FightType.Story, Me.UserStoriesList?.Select(story => story.StoryId));
    [Deed(trades: true)] private static void RankedFight(StateStack s) => Fight(s, FightType.Rank, [1100, 1101]);
    [Deed(trades: true)] private static void Training(StateStack s) => Fight(s, FightType.Training, [1]);
    [Deed(trades: true)] private static void Challenge(StateStack s) => Fight(s, FightType.Challenge, [1]);
    [Deed(trades: true)]
    private static void RecoverFights(StateStack s) =>
        SharedStateDelegates.PushStateRequestRecoverCharacterFightLimitApi(s, Wishes.Of(Me.UserCharacterFightList.Keys));
    [Deed] private static void GetExtraFightList(StateStack s) => SharedStateDelegates.PushStateRequestGetExtraFightListApi(s);

    /// <summary>Several fights at once, which are over as soon as they begin.</summary>
    [Deed(trades: true)]
    private static void QuickFights(StateStack s)
    {
        var result = new ResultFightRequestApiData();
        result.SetToQuickFight("", FightType.Character);
        SharedStateDelegates.PushStateRequestResultFightApi(s, result);
        SharedStateDelegates.PushStateRequestStartFightApi(
            s, FightType.Character, Wishes.Of(Me.UserCharacterFightList.Keys), 0, isQuickFight: true, fightCount: Chance.Decide.Int(1, 4));
    }

    /// <summary>A fight from its start to its result, reported as the screens do it. What is pushed last runs first.</summary>
    internal static void Fight(StateStack s, FightType type, IEnumerable<long>? ids)
    {
        var (id, result) = (Wishes.Of(ids), new ResultFightRequestApiData());
        if (type == FightType.Rank) result.SetRetire("", type);
        else result.SetToExtraFight(Chance.Decide.Int(0, 4) > 0);
        if (type == FightType.Rank && Chance.Decide.Int(0, 4) > 0) result.SwitchToWin();
        result.clearMissionIds = [.. Enumerable.Range(1, 12).Select(mission => (long)mission).Where(_ => Chance.Decide.Int(0, 3) == 0)];
        // The home screen asks for these lists after such fights.
        if (type is FightType.Training or FightType.Challenge) SharedStateDelegates.PushStateRequestGetExtraFightListApi(s);
        SharedStateDelegates.PushStateRequestResultFightApi(s, result);
        SharedStateDelegates.PushStateRequestStartFightApi(s, type, id, Wishes.Of(Me.UserDeckList?.Select(deck => deck.DeckId)));
    }
}
