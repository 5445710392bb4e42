using Client.Scenes.Adventure;
using Client.Scenes.FightResult;
using Client.Scenes.Menus;
using Plinth.Media.Middleware;
using Sixfold.Shared.Rooms;

namespace Client.Scenes.Fight;

/// <summary>The last two routines of a fight: the end screen, and the way to the next scene.</summary>
public sealed partial class SceneFight
{
    /// <summary>Where the fight leads, and what the next scene receives.</summary>
    public sealed class ExitData
    {
        public string NextScene = "FightResult";
        public float FadeDuration;
        /// <summary>The next scene itself decides when it may be seen.</summary>
        public bool Waiting;
        public Parcel? Parcel;

        public void GoTo(string scene, Parcel? parcel = null) => (NextScene, FadeDuration, Waiting, Parcel) = (scene, 0.05f, true, parcel);
    }

    private const float FarewellSeconds = 6, ReconnectSeconds = 20;

    /// <summary>The opponent has won by waiting, and went home.</summary>
    private bool _isNextTableEmpty;

    /// <summary>Set by those who play several fights in a row: called instead of opening the next scene.</summary>
    public Action<ExitData>? Left;

    private IEnumerator CoStateEnd(StateStack s)
    {
        Reach(FightSyncId.EndOfGame);
        // The server relies on the loser's report when it hears of a victory, and a lost connection isn't restored behind the end screen.
        yield return CoTellTheRest();
        // The exit leaves the room before it decides where to go.
        _isNextTableEmpty = Model!.CommManager.GetRoomCustomProperty(FightRoom.WonByWaiting, false);
        FightStep = ToFightStep(Context.Settings!.FightId);
        // Before the end screen: players close the window there, and these fights can't be resumed.
        if (Context.IsExtraFight && GameData.IsLoggedIn) ReportExtraFight();
        if (Context.IsTutorialFight) KeepPrologue();
        if (Context.IsTutorialFight && FightStep != 3 || !Shown) yield break;
        if (!Context.IsPlayerRole) yield return SharedCoroutines.WaitForSeconds(1);
        Open(s, "Fight_End", InFocus<LayerEnd>());
        yield return null;
    }

    /// <summary>A player who drops out after the prologue's last fight needn't win it again.</summary>
    private static void KeepPrologue()
    {
        if (ModelAdventure.MainStoryData?.Episode == TutorialManager.TutorialFightCount && !GameData.HasTutorialStoryFinished)
            ModelAdventure.SetInterruptedData();
    }

    private IEnumerator CoStateExit(StateStack s)
    {
        SystemUI.SetProcessingIndicatorActive(false);
        CueManager.RestoreSnapshot();
        Model!.SetRoomsDisable();
        SharedStateDelegates.PushStateLeaveRoomsRoom(s, becomeInactive: true);
        yield return null;
        SharedStateDelegates.PushStateDisconnectFromRooms(s);
        yield return null;

        var exit = new ExitData();
        ExitByType(exit);
        if (ExitByError(s, exit) is { } told) yield return told;
        SystemUI.HideLoading();
        if (exit.NextScene == "FightResult")
        {
            Context.CollectedData!.Apply(Context, Context.P1);
            ModelFightResult.SetCollectedFightData(Context.CollectedData);
            ModelFightResult.SetFightSettingData(Context.Settings);
        }

        if (Left == null && CameFromDebugMenu && (!World.Has(exit.NextScene) || (exit.NextScene == "FightResult" && IsUnknownToServer)))
            exit = new() { NextScene = DebugMenu };
        if (Left == null) SharedStateDelegates.PushStateTransition(s, exit.NextScene, exit.FadeDuration, 0, null, exit.Parcel, exit.Waiting);
        ReleaseCardPictures();
        ModelFight.ClearSettingData();
        Left?.Invoke(exit);
    }

    /// <summary>The opponent should see the end and confirm it: through the commands on their way, or through the room after a return.</summary>
    private IEnumerator CoTellTheRest()
    {
        if (Context.IsSinglePlayer || !Context.IsPlayerRole || !Context.HasJudged) yield break;
        var (waited, talked) = (0f, 0f);
        while (waited < ReconnectSeconds && talked < FarewellSeconds
            && !(HasToldVerdict && (Model!.VerdictOf(Context.P2) >= 0 || Model.OppoRoomsPlayer == null)))
        {
            var isThere = Model!.CommManager.InRoom;
            SystemUI.SetConnectingEnabled(!isThere);
            SystemUI.SetProcessingIndicatorActive(!isThere);
            waited += Director.DeltaTime;
            if (isThere) talked += Director.DeltaTime;
            yield return null;
        }

        SystemUI.SetConnectingEnabled(false);
        SystemUI.SetProcessingIndicatorActive(false);
    }

    private void ReleaseCardPictures()
    {
        foreach (var handle in Model!.IllustHandles) Model.IllustKit?.ReleaseHandle(handle);
        Model.IllustHandles.Clear();
    }

    /// <summary>True after a restarted fight, too. The debug menu also starts fights whose own menus don't exist.</summary>
    private bool CameFromDebugMenu => Director.PrevScene is DebugMenu || Director.PrevScene == Name;

    /// <summary>A fight from the workshop has no session, and so no result that could be reported.</summary>
    private bool IsUnknownToServer => string.IsNullOrEmpty(Context.Settings!.P1?.SessionId);

    /// <summary>Special fights come in three steps; the tens digit of their id says which one this is.</summary>
    internal static int ToFightStep(long fightId) => (int)(fightId / 10 % 10);
}
