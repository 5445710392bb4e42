using Client.Scenes.Adventure;
using Client.Scenes.FightResult;
using Client.Scenes.Menus;
using Client.Scenes.Parcels;
using Server.Common;

namespace Client.Scenes.Fight;

/// <summary>Each kind of fight has its own way out. Kinds that aren't listed lead to the result, the default of a new <see cref="ExitData"/>.</summary>
public sealed partial class SceneFight
{
    private const string DebugMenu = "DebugMenu";

    private void ExitByType(ExitData exit)
    {
        switch (Context.Settings!.FightType)
        {
            case FightType.Friend: ExitFriendFight(exit); break;
            case FightType.Story: ExitStoryFight(); break;
            case FightType.SeasonQualifying or FightType.SeasonFinalGame: ExitSeasonFight(exit); break;
            case FightType.Tutorial: ExitTutorialFight(exit); break;
            case FightType.Training or FightType.Challenge: ExitExtraFight(exit); break;
            case FightType.Debug: ExitDebugFight(exit); break;
        }
    }

    private void ExitFriendFight(ExitData exit)
    {
        var leaves = Context.IsSpectatorRole && Context.P1.ExitRoomRequested;
        if (leaves)
        {
            exit.GoTo("Home");
            GameData.ResetRetryFightParcel();
        }
        else
        {
            exit.GoTo("FightReception", new(new RetryFightParcel(FightType.Friend, Context.Settings!.P1!.DeckId, isChangeDeck: false)));
        }

        FightUtil.DeleteFightDataFiles();
        GameData.SetIsEntry(Context.IsPlayerRole);
        if (leaves || Context.HasErrorOccurred)
        {
            GameData.ResetJoinRoomName();
            return;
        }

        GameData.SetJoinRoomName(Context.Settings!.NextRoomName);
        if (_isNextTableEmpty)
        {
            GameData.ResetJoinRoomName();
            GoHome(exit);
        }

        if (!Context.IsPlayerRole) return;
        Context.CollectedData!.Apply(Context, Context.P1);
        ReportResult(result => result.SetToFriendFight(Context.Settings.FightId, Context.CollectedData));
    }

    private void ExitStoryFight()
    {
        if (ModelAdventure.HasInterruptedData && !Context.IsWinner) ModelAdventure.ResetInterruptedData();
    }

    private void ExitSeasonFight(ExitData exit) => exit.Parcel = Model!.Parcel;

    private void ExitTutorialFight(ExitData exit)
    {
        var story = ModelAdventure.MainStoryData;
        if (story == null)
        {
            // A saved fight from the workshop belongs to no story.
            exit.NextScene = DebugMenu;
        }
        else if (story.Episode == TutorialManager.TutorialFightCount)
        {
            (exit.NextScene, exit.Waiting) = ("Adventure", true);
        }
        else
        {
            // A guest has no story on the server.
            if (GameData.IsLoggedIn) InBackground("StartStory", stack => SharedStateDelegates.PushStateRequestStartStoryApi(stack, story.StoryId));
            exit.GoTo(GameData.HasTutorialStoryFinished ? "Story" : "TutorialStory");
        }

        ModelFightResult.SetFightSettingData(Context.Settings);
    }

    private void ExitExtraFight(ExitData exit) => exit.GoTo("Home", MenuOf(Context.Settings!));

    /// <summary>Leads to the list that the lesson or challenge is from, which shows the reward.</summary>
    internal static Parcel MenuOf(SettingData fight) =>
        new(FightUtil.IsChallengeFight(fight.FightType) ? new ChallengeParcel(fight.ExtraId) : new TrainingParcel(fight.ExtraId));

    /// <summary>A victory is saved until the server knows of it: if it can't be reached, the next start reports it.</summary>
    private void ReportExtraFight()
    {
        var settings = Context.Settings!;
        settings.P1!.SessionId = gv.Instance?.FightSessionId ?? "";
        if (Context.IsWinner) FightUtil.SaveSettings(settings, SaveDataFormat.Encrypted);
        var result = new ResultFightRequestApiData();
        result.SetToExtraFight(Context.IsWinner);
        InBackground("ResultFight", stack => stack.Push(CoReport(stack)));

        IEnumerator CoReport(StateStack s)
        {
            SharedStateDelegates.PushStateRequestResultFightApi(s, result);
            yield return null;
            if (s.Error == 0) FightUtil.DeleteFightDataFiles();
        }
    }

    /// <summary>Back to where it was started: home's fight tab, or the workshop.</summary>
    private static void ExitDebugFight(ExitData exit)
    {
        // The title leads back into a fight that was interrupted.
        if (Director.PrevScene is "Home" or "Title") exit.GoTo("Home", new(new FightTopParcel((RankFightParcel?)null)));
        else exit.NextScene = DebugMenu;
    }

    private static void ReportResult(Action<ResultFightRequestApiData> fill)
    {
        var result = new ResultFightRequestApiData();
        fill(result);
        InBackground("ResultFight", stack => SharedStateDelegates.PushStateRequestResultFightApi(stack, result));
    }

    /// <summary>The next scene doesn't wait for it.</summary>
    private static void InBackground(string key, Action<StateStack> push)
    {
        var stack = ApiReceiver.TakeStateStack();
        push(stack);
        ApiReceiver.AddRequest(key, stack);
    }
}
