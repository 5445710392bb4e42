namespace Client.Scenes.Fight;

/// <summary>
/// The player's main phase: cards are called from the hand, units move within their column, abilities are used, until the next-phase button ends it.
/// </summary>
public sealed partial class SceneFight
{
    /// <summary>How far a unit in the middle column has to be pulled towards the opponent to begin the battle.</summary>
    private const float Forward = 30;

    private MainTouch? _mainTouch;

    [Asks]
    public StateStackResult SqStateMain_Idle(StateStack s)
    {
        var player = Context.TurnPlayer;
        if (s.Began)
        {
            _finger.ForgetAttacks();
            _finger.DeedLands = false;
            player.IsSelectableHandUnit = CanCallHandUnit;
            player.SetSelectableHandCards(useGlow: true);
            player.SetActivatableCards();
            Context.DeactivateAbility();
            Model!.UpdateActivatable();
            player.ResumeCountDown();
        }

        if (TryResync(s)) return StateStackResult.Continue;
        if (Context.ActivatedAbility != null)
        {
            player.PauseCountDown(true);
            return Become(s, SqStateMain_Activate);
        }

        if (Context.HasTimedOut) return Become(s, SqStateMain_Exit);
        if (MustRest(player)) return StateStackResult.Yield;
        if (TakeNext()) _finger.AnnounceEnd();
        if (_finger.TakeEnd())
        {
            var isRestrained = Array.Exists(player.FieldUnits, unit => UnitContext.IsValid(unit) && unit.IsFrontPlaced && unit.RestraintEnabled);
            s.Swap(isRestrained ? SqStateMain_SkipConfirm : SqStateMain_Exit);
            return StateStackResult.Yield;
        }

        if (IsMenuButtonClicked(MenuButtonId.ActivatableMenu))
        {
            Model!.ResetMenuButtonId();
            s.Push(SqState_ActivatableMenu);
            return StateStackResult.Continue;
        }

        if (IsMenuButtonClicked(MenuButtonId.AbilityActivate))
        {
            Model!.ResetMenuButtonId();
            Context.ActivateAbility(Model.UnitInfo?.ActivatedAbility);
            BrowsingCard = null;
            return StateStackResult.Continue;
        }

        return TryChangeMode(player) ? Become(s, SqStateMain_AI) : PlayAhead(s, _mainTouch ??= new(this)) ?? Touch(s, _mainTouch);
    }

    private sealed class MainTouch(SceneFight scene) : TouchPolicy
    {
        public override InterfaceInfo Hint => scene.HasPlayable ? InterfaceInfo.Call_Drag : InterfaceInfo.None;
        public override StateStackDelegate Flick => scene.SqStateMain_CallFlick;
        public override bool Lifts(CardNodes field) => true;
        public override bool Moves => true;

        public override StateStackResult? Drag(StateStack s, CardNodes card, Vector2 moved)
        {
            if (card.ContainsHands)
            {
                if (card.Selectable && IsPulled(card, moved))
                {
                    scene.Model!.ResetInstantMessage();
                    return scene.PickUp(s, scene.SqStateMain_CallDrag);
                }

                var isTooHigh = !card.Selectable && card.Unit!.Grade > scene.Context.TurnPlayer.SpearheadUnit?.Grade;
                if (isTooHigh && IsPulledOut(card, moved)) scene.Refuse(InstantMessageId.GradeOverCall);
                return null;
            }

            var isFlat = MathF.Abs(moved.Y) < MathF.Abs(moved.X) / 2;
            if (card.OnCircle && (isFlat || !card.IsMovable || card.IsRearCenter) && WhyItStays(card, scene.FindOwnCircle()) is { } why) scene.Refuse(why);
            else if (card.IsRearCenter && moved.Y < -Pull) scene.Refuse(InstantMessageId.BehindLeadMove);
            if (MathF.Abs(moved.Y) < MathF.Abs(Steep * moved.X)) return null;
            if (card.IsCenterColumn) return moved.Y > Forward ? scene.PullEarly(s, card) : null;
            return card.OnCircle && card.Selectable && card.IsMovable ? scene.PickUp(s, scene.SqStateMain_MoveDrag) : null;
        }

        public override StateStackResult? Land(StateStack s, CardNodes card, CircleController? circle)
        {
            if (!card.ContainsHands) return circle == null || !card.OnCircle || !card.IsTurnCard ? null : scene.LandMove(s, card, circle);
            if (!card.Selectable)
            {
                scene.Tell(InstantMessageId.GradeOverCall);
                return null;
            }

            scene.DraggingCard = card;
            return circle == null ? Become(s, scene.SqStateMain_CallFlick) : scene.DropCall(s, card, circle);
        }
    }

    /// <summary>A unit was pulled towards the opponent.</summary>
    private void AskForBattle(StateStack s)
    {
        _finger.Release();
        s.Swap(SqStateMain_SkipConfirm, value => value.Label = "FIGHT-MAIN-SKIP_GUIDANCE" + (FightUtil.IsFirstFighterAndFirstTurn(Context) ? "_FFFT" : ""));
    }

    [Asks]
    public StateStackResult SqStateMain_SkipConfirm(StateStack s) => Confirm(s, s.Label != "" ? s.Label : "FIGHT-MAIN-SKIP_RESTRAINT") switch
    {
        null => StateStackResult.Yield,
        0 => Become(s, SqStateMain_Exit),
        _ => Become(s, SqStateMain_Idle),
    };

    /// <summary>Lists all abilities that can be used. The state below picks up the choice.</summary>
    [Asks]
    public StateStackResult SqState_ActivatableMenu(StateStack s)
    {
        if (s.Phase != 0 || Model!.DisconnectedFromRooms) return Leave(s);
        s.Phase = 9;
        Model.BrowseCard(null, UnitInfoMode.Default);
        var units = new List<UnitContext>();
        Context.TurnPlayer.GetSearchUnitsToList(units);
        AbilityContext[] abilities = [.. units.SelectMany(AbilityManager.GetActivatableAbilities)];
        if (abilities.Length == 0
            || !Ask<LayerChooseAbility>("Fight_ChooseAbility", layer => layer.Setup(abilities, () => null, Context.ActivateAbility, Model.UpdateActivatable)))
            return StateStackResult.Continue;
        Model.ResetActivatable();
        return StateStackResult.Yield;
    }

    /// <summary>Uses the chosen ability; when everything that follows from it is over, the phase starts afresh.</summary>
    public StateStackResult SqStateMain_Activate(StateStack s)
    {
        if (Context.ActivatedAbility is not { IsActivated: true } ability) return Leave(s);
        BrowsingCard = null;
        _finger.DeedLands = true;
        s.Push(SqStateCheck);
        Invoke(s, ability);
        Context.TurnPlayer.SetActivatableCards();
        Context.DeactivateAbility();
        return StateStackResult.Continue;
    }
}
