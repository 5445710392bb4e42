using Plinth.Media.Middleware;

namespace Client.Scenes.Fight;

/// <summary>Resumes a stored fight: reads it, then rebuilds the board from it.</summary>
public sealed partial class SceneFight
{
    private const int Rebuilding = 1, Versus = 8, Restored = 9;

    /// <summary>Of all stored fights, only the first lesson opens with the versus screen, which brings its own music.</summary>
    private bool OpensWithVersus => Shown && Context.IsTutorialFight && ToFightStep(Context.Settings!.FightId) == 1;

    /// <summary>The setup to resume with. Null if the fight can't be read.</summary>
    private SettingData? RestoreSavedFight()
    {
        var settings = ModelFight.GetSettingData()!;
        var path = settings.SavedFilePath;
        if (GameData.IsContextDataPath(path) ? !RestoreContext(settings) : !GameData.IsSaveDataPath(path) || !Model!.Load(path, settings.Unsaved)) return null;
        if (!AllUnits.All(UnitContext.IsValid))
        {
            Log.Warn($"{path} holds cards that this game doesn't know");
            return null;
        }

        foreach (var player in Context.Players) player.SetHandsLayoutMode(HandsLayoutMode.Arc, withEmotion: false);
        Context.SetCollectedData(Context.P1.CollectedData);
        return ModelFight.GetSettingData();
    }

    /// <summary>An interrupted fight contains only its state: the setup is the one at hand.</summary>
    private bool RestoreContext(SettingData settings)
    {
        if (!FightUtil.LoadContext(Context, SaveDataFormat.Encrypted)) return false;
        Context.Resume(settings);
        Context.SetAutoMode(settings.AutoMode != 0);
        return true;
    }

    /// <summary>The exit informs the player, deletes the broken file and leads back.</summary>
    private void LeaveUnreadableFight(SettingData settings)
    {
        Context.SetSettingData(settings);
        // The exit restores all sounds to the last snapshot.
        CueManager.TakeSnapshot();
        Context.ResetErrorCode(FightErrorCode.UnreadableSave, "FIGHT-INVALID_SAVE_DATA_FORMAT");
        MainState.Init(CoStateExit(MainState));
    }

    private StateStackResult SqStateRestore(StateStack s)
    {
        switch (s.Phase)
        {
            case 0:
                s.Phase = Rebuilding;
                if (!Shown) break;
                s.Push(CoStateLoadVfx());
                s.Push(CoStateLoadCards());
                break;
            case Rebuilding:
                s.Phase = Context.IsTutorialFight || Context.IsExtraFight ? Versus : Restored;
                RebuildBoard();
                break;
            case Versus:
                s.Phase = Restored;
                if (!OpensWithVersus) break;
                s.Push(SqStateRequestBgm);
                Open(s, "Fight_Start", InFocus<LayerStart>());
                break;
            default:
                ShowMainLayer();
                s.Pull();
                break;
        }

        return StateStackResult.Yield;
    }

    private void RebuildBoard()
    {
        var model = Model!;
        foreach (var player in Context.Players) player.RemoveAllFieldObjects();
        foreach (var player in Context.Players) player.SetHandsLayoutMode(player.HandsLayoutMode, withEmotion: true);
        foreach (var player in Context.Players) player.ForceLayoutHands(0.12f, 0);
        foreach (var player in Context.Players) player.SyncFieldObjects();
        if (Context.StandUpFinished)
        {
            Context.TurnPlayer.StartAndPauseCountDown();
            Context.NonTurnPlayer.StartAndPauseCountDown();
        }
        else if (Context.InMulliganProgress)
        {
            foreach (var player in Context.Players) player.StartAndResumeCountDown();
        }

        // The leads are turned face up in the stand-up's first step. A fight taken over from a waiting opponent is past it, and doesn't play it again.
        var areLeadsUp = Context.TurnProgress > TurnProgressId.StandUp_Start;
        if (areLeadsUp) model.ShowZonePanel();
        else model.HideZonePanel();
        foreach (var player in Context.Players)
            if (player.GetCircleCardAt(CircleId.S) is var lead && lead != null) lead.Flip = !areLeadsUp || lead.Unit?.IsFaceDown == true ? 1 : 0;

        RestoreAbilities();
        model.ResetPhaseInfo();
        model.SegmentedTimer?.RequestReset();
        foreach (var player in Context.Players) player.UIContext?.BattlePower?.Reset();
        model.ResetInstantMessage();
        model.ResetInterfaceInfo();
        if (!Context.IsTutorialFight && !Context.IsTrainingFight)
        {
            model.CameraControl?.SetToPerspective(GameOptions.CameraProjection);
            model.ResetCameraAngleByPhase(0);
        }

        foreach (var player in Context.Players) player.Emotion?.SetExpression(UIEmotion.Expression.Normal);
    }

    private void RestoreAbilities()
    {
        AbilityManager.SetUp(Context);
        if (AbilityManager.InvokatingAbility is { } invoked && AbilityContext.IsValid(invoked)) Model!.RequestAbilityInfo(invoked);
        else Model!.HideAbilityInfo();
        Model.ResetActivatable();
        Context.TurnPlayer.SetActivatableCards();
        if (!Context.InInvokeAbility) Model.HideAbilityInfo();
    }
}
