using Plinth.Media.Middleware;

namespace Client.Scenes.Fight;

/// <summary>From the loading card through the versus screen to the first turn. Each stage ends at a barrier that both players must reach.</summary>
public sealed partial class SceneFight
{
    /// <summary>Written into a stack's error when a barrier took too long.</summary>
    private const int WaitedTooLong = 2;

    /// <summary>Off where nobody is watching: no pictures, sounds, versus or end screen.</summary>
    public bool Shown = true;

    private IEnumerator CoStateInit(StateStack s)
    {
        var own = s.Top;
        PublishRole();
        SystemUI.ShowLoadingAtRandom();
        SystemUI.SetProcessingIndicatorActive(true);
        SystemUI.SetLoadingEnabled(true);
        CueManager.TakeSnapshot();
        MusicManager.RequestStop(CueingType.Cliff, 0.25f);
        yield return null;

        SharedStateDelegates.PushStateAssetLoader(s, Model!.Bundles);
        yield return null;
        AIManager.PushStateLoadPhaseAI(s, Context);
        yield return null;
        AIManager.PushStateLoadDefaultAbilityAI(s);
        yield return null;
        SharedStateDelegates.PushStateLoadAbilityChildTables(s);
        yield return null;
        if (Shown)
            foreach (var load in Loads) yield return load(this);

        // A resumed fight asks its opponent later, and has time for that.
        if (Context.Settings!.SavedFilePath == "" || Context.IsSinglePlayer)
            s.Push(CoStateSyncing(s, own, FightSyncId.EndOfLoading, HasWaitedTooLong, setIndicator: false));
        yield return null;
        SystemUI.SetLoadingEnabled(false);
        SystemUI.SetProcessingIndicatorActive(false);
        if (own.Error == 0 && Context.IsMultiPlayer && Context.IsPlayerRole && Context.Settings.SavedFilePath == "" && !HasSameSetup())
            own.Error = WaitedTooLong;
        if (own.Error != 0)
        {
            // The loading card stays until the player has read why: there is no board to show behind it.
            GiveUpStart(s, own.Error == WaitedTooLong && !Context.Settings!.Reboot);
            yield break;
        }

        SystemUI.HideLoading();
        WatchForAbsence();
        LoadingFinished = true;
    }

    private IEnumerator CoStateStart(StateStack s, bool willVs)
    {
        var own = s.Top;
        if (willVs && Shown)
        {
            Open(s, "Fight_Start", InFocus<LayerStart>());
            yield return null;
        }

        foreach (var player in Context.Players) PlaceLeadUnit(player);
        ShowMainLayer();
        s.Push(CoStateSyncing(s, own, FightSyncId.EndOfVs, HasWaitedTooLong, setIndicator: true));
        yield return null;
        if (own.Error != 0) GiveUpStart(s, own.Error == WaitedTooLong);
    }

    /// <summary>Also the way back into a fight after the clients have agreed on its state: an interrupted check or ability is finished first.</summary>
    public StateStackResult SqStateStartAsPlayer(StateStack s)
    {
        WaitState.Init(SqStateWaitAsPlayer);
        s.Swap(SqStateTurn);
        if (Context.IsSinglePlayer || Context.P1.IsTurnFighter)
        {
            if (Context.InInvokeAbility || Context.InCheckTiming) s.Push(SqStateCheck);
            if (Context.InInvokeAbility) s.Push(SqStateAbility);
        }

        Model!.SetCommEnable(true);
        return StateStackResult.Yield;
    }

    public StateStackResult SqStateStartAsSpectator(StateStack s)
    {
        if (!Model!.CommManager.InRoom) return StateStackResult.Yield;
        var reached = FightUtil.GetRoomSyncId(Context, FightSyncId.Default);
        WaitState.Init(SqStateWaitAsSpectator);
        s.Swap(SqStateSpectator);
        if (reached >= FightSyncId.EndOfStandUp)
        {
            s.Push(CoStateSyncAsSpectator(s));
        }
        else
        {
            s.Push(SqStateSpectatorBeforeStandUp);
            s.Push(CoStateStart(s, willVs: reached < FightSyncId.EndOfVs));
        }

        Model.SetCommEnable(true);
        return StateStackResult.Yield;
    }

    private void PlaceLeadUnit(PlayerContext player)
    {
        var unit = player.TakeUnitFromLibrary();
        var card = Model!.NewCard(unit);
        if (card == null) return;
        if (player.UIContext?.SpearheadCircle?.CardSlot is var slot && slot != null && card.Object != null)
        {
            card.Transform.SetParent(slot, false);
            (card.Transform.LocalPosition, card.Transform.LocalRotation, card.Transform.LocalScale) = (Vector3.Zero, Quaternion.Identity, Vector3.One);
            card.Transform.AnchoredPosition = Vector3.Zero;
        }

        card.Flip = 1;
        player.SetUnitToCircle(CircleId.S, unit);
        player.SetCardToCircle(CircleId.S, card);
    }

    private void ShowMainLayer()
    {
        if (Model!.LoadedLayers.GetValueOrDefault("Fight_Main") is var main && main != null) GameHelper.SetActive(main, true);
    }

    /// <summary>Publishes what the other players in the room need to know about this one, and who moves first unless that is known already.</summary>
    private void PublishRole()
    {
        if (Context.IsSinglePlayer) return;
        var (rooms, own) = (Model!.CommManager, Context.P1);
        rooms.SetPlayerCustomProperty(FightDefines.PlayerPropRole, Context.PlayerRole);
        if (!Context.IsPlayerRole) return;
        rooms.SetPlayerCustomProperty(FightDefines.PlayerPropPreemptive, own.PreemptiveId);
        PublishSetup();
        // A returning client passes no barrier again, but an opponent who starts over would wait for it there.
        if (Context.Settings!.SavedFilePath != "")
            rooms.SetPlayerCustomProperty(FightDefines.PlayerPropSync, Context.StandUpFinished ? FightSyncId.EndOfStandUp : FightSyncId.EndOfVs);
        if (DebugHelper.IsDebugBuild) rooms.SetPlayerCustomProperty(FightDefines.PlayerPropUserName, own.Settings!.UserName);
        if (own.PreemptiveId != 0 || rooms.GetRoomCustomProperty(FightDefines.RoomPropInitiative, -1) >= 0) return;
        rooms.SetRoomCustomProperty(FightDefines.RoomPropInitiative, own.PreemptiveId, masterOnly: false);
        if (DebugHelper.IsDebugBuild) rooms.SetRoomCustomProperty(FightDefines.RoomPropTurnFighterName, own.Settings!.UserName, masterOnly: false);
    }

    private static bool HasWaitedTooLong(StateValue value)
    {
        value.Timer += Director.DeltaTime;
        if (value.Timer < GameData.GetFightSyncingSeconds()) return false;
        value.Error = WaitedTooLong;
        return true;
    }

    private void GiveUpStart(StateStack s, bool noMatch)
    {
        if (noMatch) Context.ResetErrorCode(FightErrorCode.InvalidMatch, "FIGHT-INVALID_MATCH");
        else Context.ResetErrorCode(FightErrorCode.JoinRoomFailure, "FIGHT-ROOM_NOT_FOUND");
        s.Push(CoStateExit(s));
    }

    /// <summary>In a fight without a time limit nobody waits for ever for an opponent who has left.</summary>
    private void WatchForAbsence()
    {
        var watch = Object.Get<ObservableDisconnectWaitTrigger>();
        if (watch == null) watch = Object.Add<ObservableDisconnectWaitTrigger>();
        watch.DisconnectWaitAsObservable(Model!, GameData.GetFightWaitSecondsWhenNoTimeLimit(),
            () => Context.SetErrorCode(FightErrorCode.OpponentDidNotReturn, "FIGHT-OPPONENT_DID_NOT_RETURN"));
    }
}
