namespace Client.Scenes.Fight;

/// <summary>The details of a tapped unit, until the next tap outside them. An ability that is chosen there is left to the state below.</summary>
public sealed partial class SceneFight
{
    private const int SoulViewClosed = 1, SoulViewChose = 2;

    /// <summary>The lead unit, with its soul.</summary>
    [Asks]
    public StateStackResult SqState_UnitInfoS(StateStack s)
    {
        var soul = Model!.GetLayer<SceneLayerBase>("Fight_Soul");
        // In battle the text must not cover possible targets; the heart beside the board shows the soul.
        if (soul == null || Context.InBattleProgress) return Become(s, SqState_UnitInfoR);
        switch (s.Phase)
        {
            case 0:
                s.Phase = 9;
                if (SelectedCard == null || Model.DisconnectedFromRooms) return StateStackResult.Continue;
                s.Phase = 1;
                ShowUnit(SelectedCard, UnitInfoMode.Soul);
                Model.EnqueueOverlay(new(soul, SelectedCard.Player, OverlayId.None));
                return StateStackResult.Continue;
            // While somebody talks this state stands still, and misses that the view was closed for the talk.
            case 1 when soul.ExitCode is not (SoulViewClosed or SoulViewChose) && Model.OverlayController?.Holds(soul) == true:
                return StateStackResult.Yield;
            case 1:
                s.Phase = 9;
                if (soul.ExitCode == SoulViewChose) LetGo();
                return StateStackResult.Continue;
            default:
                return CloseUnitInfo(s);
        }
    }

    [Asks]
    public StateStackResult SqState_UnitInfoR(StateStack s)
    {
        if (s.Phase == 0)
        {
            s.Phase = 1;
            ShowUnit(SelectedCard, Context.InBattleProgress ? UnitInfoMode.Battle : UnitInfoMode.Default);
            return StateStackResult.Yield;
        }

        // The next turn has closed the details.
        if (BrowsingCard == null) return Leave(s);
        if (Context.HasTimedOut) return CloseUnitInfo(s);
        if (IsMenuButtonClicked(MenuButtonId.AbilityActivate))
        {
            Model!.ResetMenuButtonId();
            Context.ActivateAbility(Model.UnitInfo?.ActivatedAbility);
            LetGo();
            return Leave(s);
        }

        if (IsOnButton && IsOnPanel) return StateStackResult.Yield;
        // Whatever the finger has slid over since, it means the card on which it came down.
        var pulled = IsDragging ? BoardTouch.AnyCard(GetProxyAtNativePosition(new(Gesture!.P0.X, Gesture.P0.Y))) : null;
        if (IsTurnCard(pulled) && (pulled!.OnCircle || IsInOpenHand(pulled))) (SelectedCard, DragEnabled, _finger.LooksThrough) = (pulled, true, false);
        else pulled = null;
        if (!Tapped && pulled == null) return StateStackResult.Yield;
        var next = Tapped ? GetCardNodesAtNativePosition() : null;
        CloseUnitInfo(s);
        if (!IsInOpenHand(next)) return StateStackResult.Yield;
        // From one card to the next: the hand opens for it.
        if (next!.Player!.HandsLayoutMode != HandsLayoutMode.Seq) next.Player.ToggleHandsLayoutMode();
        (SelectedCard, BrowsingCard) = (next, next);
        return StateStackResult.Yield;
    }

    private void ShowUnit(CardNodes? card, UnitInfoMode mode)
    {
        Context.DeactivateAbility();
        Model!.ResetInstantMessage();
        Model.BrowseCard(card, mode);
    }

    private StateStackResult CloseUnitInfo(StateStack s)
    {
        BrowsingCard = null;
        if (!Context.HasTimedOut) Model!.ResetInstantMessage();
        Unfold();
        s.Pull();
        return StateStackResult.Yield;
    }

    private void Unfold()
    {
        if (_folded?.HandsLayoutMode == HandsLayoutMode.Arc) _folded.ToggleHandsLayoutMode();
        _folded = null;
    }
}
