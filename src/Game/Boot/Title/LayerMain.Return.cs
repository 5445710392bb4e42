using Client.Scenes.Adventure;
using Client.Scenes.Fight;
using Client.Scenes.FightResult;
using Client.Scenes.Menus;
using Nexa;
using Server.Common;

namespace Client.Scenes.Title;

/// <summary>What to do with an interrupted fight: drop it, or ask the player.</summary>
public enum UnfinishedFight { Dropped, Asked }

/// <summary>The way back into a fight or a story that the program's end has interrupted. A player who declines goes home.</summary>
public sealed partial class LayerMain
{
    private const int No = 0, Yes = 1;

    private IEnumerator CoReturn(StateStack s)
    {
        if (ModelAdventure.HasInterruptedData) ModelAdventure.SetStoryDataForInterruptedData();
        // The closing scene of the first chapter has already been counted.
        if (ModelAdventure.HasInterruptedData && ModelAdventure.MainStoryData is { Series: 1, Chapter: 0 }) ModelAdventure.ResetInterruptedData();
        yield return CoShowEnd(s, isAlone: false);
        var fight = FightUtil.LoadSettings(SaveDataFormat.Encrypted);
        yield return fight != null ? CoStateRestoreFight(s, fight) : CoStateRestoreStory(s);
        if (GameData.Joined) yield return CoStateRestoreJoinRoom(s);
        s.Error = 0;
    }

    /// <summary>
    /// Reports a fight that was over when the program ended, and leads to the result that the player hasn't seen yet. In a recent fight the opponent
    /// may still be there to agree: its end is shown. Once the room is gone, a player who had won would read that they lost.
    /// </summary>
    private static IEnumerator CoShowEnd(StateStack s, bool isAlone)
    {
        if (FightUtil.LoadSettings(SaveDataFormat.Encrypted) is { } fight
            && (isAlone || fight.IsSinglePlayer || Director.CurrentTime - fight.StartTime > LongestFight))
            yield return CoReportEnd(s, fight);
        if (KeptResult.Load() is not { } result) yield break;
        MenuStateDelegates.PushStateMenuScenesTransition(s, MenuScenes.FightResult, new(result));
        yield return null;
    }

    private static IEnumerator CoReportEnd(StateStack s, SettingData settings)
    {
        var fight = new FightContext { AbilityManager = new() };
        var open = gv.Instance?.FightSessionId;
        if (settings.P1 is not { } player) yield break;
        // A fight whose result the server knows isn't open any more. If the answer was lost, the server repeats it.
        if (FightUtil.IsExtraFight(settings.FightType) && (open == "" || open == player.SessionId)) yield return CoReportExtraFight(s, settings);
        if (player.SessionId != open || !IsLostWhenLeft(settings.FightType) || !IsOver(settings, fight)) yield break;
        fight.Resume(settings);
        var data = fight.P1.CollectedData;
        data.Apply(fight, fight.P1);
        var result = new ResultFightRequestApiData();
        result.SetCollectedData(player.SessionId, settings, data);
        SharedStateDelegates.PushStateRequestResultFightApi(s, result);
        yield return null;
        if (s.Error == 0 && GameData.Answer<ResultFightResponse>() is { } answer) KeptResult.Keep(settings, data, answer);
    }

    /// <summary>Lessons and challenges are saved only once they have been won.</summary>
    private static IEnumerator CoReportExtraFight(StateStack s, SettingData settings)
    {
        var result = new ResultFightRequestApiData();
        result.SetToExtraFight(isWin: true);
        result.fightSessionId = settings.P1!.SessionId;
        SharedStateDelegates.PushStateRequestResultFightApi(s, result);
        yield return null;
        if (s.Error != 0 || GameData.Answer<ResultFightResponse>() is not { } answer) yield break;
        FightUtil.DeleteFightDataFiles();
        GameData.SetShowRewardInExtraFight(answer.IsFirstClear);
        GameData.SetUnseenReward(SceneFight.MenuOf(settings));
    }

    /// <summary>Reads the saved fight. True if it was decided, so that there is nothing to give up any more.</summary>
    private static bool IsOver(SettingData settings, FightContext fight) =>
        settings.FightType is not (FightType.Friend or FightType.Debug) && FightUtil.LoadContext(fight, SaveDataFormat.Encrypted) && fight.HasJudged;

    /// <summary>Whether a fight is worth continuing. Short ones are dropped, and a ranked one can only continue as long as the server knows it.</summary>
    internal static UnfinishedFight Judge(FightType type, string savedSession, string? openSession) => type switch
    {
        FightType.Tutorial or FightType.Training or FightType.Challenge => UnfinishedFight.Dropped,
        FightType.Rank or FightType.Shop when string.IsNullOrEmpty(openSession) || openSession != savedSession => UnfinishedFight.Dropped,
        _ => UnfinishedFight.Asked,
    };

    private IEnumerator CoStateRestoreFight(StateStack s, SettingData fight)
    {
        var (type, session, hasStory) = (fight.FightType, gv.Instance?.FightSessionId, ModelAdventure.HasInterruptedData);
        // The opponent never arrived, and the server may not know it yet.
        var isInvalidMatch = type != FightType.Debug && fight is { IsSinglePlayer: false, RoomName: "" };
        if (isInvalidMatch || Judge(type, fight.P1?.SessionId ?? "", session) == UnfinishedFight.Dropped)
        {
            if (type is FightType.Rank or FightType.Shop && !string.IsNullOrEmpty(session))
                SharedStateDelegates.PushStateRequestCheckFightDisconnectApi(s, isInvalidMatch);
            yield return null;
            ForgetFight();
            yield break;
        }

        var context = new FightContext { AbilityManager = new() };
        var isOver = IsOver(fight, context);
        if (!isOver && WhyLost(fight) is { } why)
        {
            yield return CoGiveUp(s, type, session, context.TurnCount);
            ForgetFight();
            SystemUI.Ask(s, why);
            yield return null;
            yield break;
        }

        var answer = isOver ? Yes : No;
        if (!isOver) SystemUI.Ask(s, hasStory ? "UNFINISHED_STORY_EXISTS" : "FIGHT-EXISTS_UNFINISHED_FIGHT", chosen => answer = chosen);
        yield return null;
        if (answer == No)
        {
            yield return CoGiveUp(s, type, session, context.TurnCount);
            ForgetFight();
            SystemUI.Ask(s, hasStory ? "UNFINISHED_STORY_DELETED" : "FIGHT-INVALIDATE_UNFINISHED_FIGHT");
            yield return null;
            yield break;
        }

        if (!fight.IsSinglePlayer && fight.RoomName != "")
        {
            yield return CoEnterRoom(s, fight.RoomName, fight);
            if (!Director.CommManager!.InRoom)
            {
                if (IsRoomGone && isOver)
                {
                    yield return CoShowEnd(s, isAlone: true);
                    yield break;
                }

                // If only the connection failed, the fight may still be there next time.
                if (IsRoomGone)
                {
                    FightUtil.DeleteFightDataFiles();
                    GameData.ResetJoinRoomName();
                }

                SystemUI.Ask(s, IsRoomGone && type is FightType.Rank or FightType.Shop ? "FIGHT-ENDED_WITHOUT_YOU" : "FIGHT-ROOM_NOT_FOUND");
                yield return null;
                if (IsRoomGone) yield return CoGiveUp(s, type, session, context.TurnCount);
                yield break;
            }
        }

        fight.Reboot = true;
        if (GameData.GetFightContextDataPath(SaveDataFormat.Encrypted) is var saved && FileHelper.ExistsFileAt(saved)) fight.SavedFilePath = saved;
        ModelFight.SetSettingData(fight);
        SharedStateDelegates.PushStateTransition(s, "Fight", 0);
        yield return null;
    }

    /// <summary>The dialog for a fight that has been lost in the meantime; null: it can still continue.</summary>
    internal static string? WhyLost(SettingData fight) =>
        SceneFight.HasComputerWon(fight) ? "FIGHT-AWAY_TOO_LONG"
        : fight.FightType is FightType.Rank or FightType.Shop && IsToldAsLost(fight) ? "FIGHT-ENDED_WITHOUT_YOU"
        : null;

    /// <summary>Going back to the title doesn't repeat the launch request, so its answer may be about an older fight.</summary>
    private static bool IsToldAsLost(SettingData fight) =>
        GameData.Answer<LaunchResponse>() is { IsFightLost: true } launch && launch.FightSessionId == fight.P1?.SessionId;

    private static IEnumerator CoStateRestoreStory(StateStack s)
    {
        if (!ModelAdventure.HasInterruptedData) yield break;
        var answer = No;
        SystemUI.Ask(s, "UNFINISHED_STORY_EXISTS", chosen => answer = chosen);
        yield return null;
        if (answer != No && World.Has(MenuDefines.GetMenuSceneNames(MenuScenes.Adventure)))
        {
            GoTo(s, MenuScenes.Adventure);
            SharedStateDelegates.PushStateRequestSyncHomeApi(s, false);
            yield return null;
        }

        ModelAdventure.ResetInterruptedData();
        SystemUI.Ask(s, "UNFINISHED_STORY_DELETED");
        yield return null;
    }

    private static void ForgetFight()
    {
        ModelAdventure.ResetInterruptedData();
        FightUtil.DeleteFightDataFiles();
        GameData.ResetJoinRoomName();
    }

    /// <summary>Reports the defeat: it costs as much as in the fight, so nobody gains by closing the window.</summary>
    private static IEnumerator CoGiveUp(StateStack s, FightType type, string? session, int turn)
    {
        if (!IsLostWhenLeft(type) || string.IsNullOrEmpty(session)) yield break;
        var result = new ResultFightRequestApiData { turnCount = turn };
        result.SetRetire(session, type);
        SharedStateDelegates.PushStateRequestResultFightApi(s, result);
        yield return null;
    }

    /// <summary>Fights that cost points, stamina or tickets. An episode can be closed for nothing: nobody tells the player that it would be lost.</summary>
    private static bool IsLostWhenLeft(FightType type) =>
        type is FightType.Rank or FightType.Shop or FightType.Character or FightType.ClanEvent or FightType.ElementalEvent;
}
