namespace Client.Scenes.Fight;

/// <summary>The player's battle phase: a unit is pulled to attack, or to boost the one in front of it. For aiming see <c>SceneFight.Aim</c>.</summary>
public sealed partial class SceneFight
{
    /// <summary>Once the finger has moved this far, the details of the touched unit close.</summary>
    private const float Moved = 5, Hesitation = 1.5f;

    private BattleTouch? _battleTouch;

    [Asks]
    public StateStackResult SqStateBattle_Idle(StateStack s)
    {
        var player = Context.TurnPlayer;
        if (s.Began) player.ResumeCountDown();
        if (!Context.InBattle) Unfold();
        if (TryResync(s)) return StateStackResult.Continue;
        if (Context.HasTimedOut || !player.AttackEnable) return Become(s, SqStateBattle_Exit);
        if (MustRest(player)) return StateStackResult.Yield;
        if (TakeNext()) return Become(s, SqStateBattle_Exit);
        return TryChangeMode(player) ? Become(s, SqStateBattle_AI) : DeclareEarly(s) ?? Touch(s, _battleTouch ??= new(this));
    }

    private sealed class BattleTouch(SceneFight scene) : TouchPolicy
    {
        public override bool Lifts(CardNodes field) => true;
        public override InterfaceInfo Hint => InterfaceInfo.Battle_Pull;

        public override StateStackResult? Drag(StateStack s, CardNodes card, Vector2 moved)
        {
            if (moved.Length() < Pull || card.Unit is not { IsTurnUnit: true } unit || !card.OnCircle) return null;
            var why = scene.WhyNotPulled(unit);
            if (why != null)
            {
                if (why != InstantMessageId.None) scene.Refuse(why.Value);
                return null;
            }

            (scene.DraggingCard, scene.SelectedCard, scene.BrowsingCard) = (null, card, null);
            s.Swap(scene.SqStateBattle_CardHold);
            return StateStackResult.Yield;
        }
    }

    /// <summary>Null: it can attack or boost. A unit that is locked, or has nobody to boost, gives no message.</summary>
    private InstantMessageId? WhyNotPulled(UnitContext unit)
    {
        var front = Context.TurnPlayer.GetOppositeUnit(unit);
        var helps = UnitContext.IsValid(front) && front.IsAttackable;
        if (unit.IsAttackable || unit.IsBoostable && helps && !front!.BoostRefused) return null;
        if (unit.Locked) return InstantMessageId.None;
        if (!unit.IsRearPlaced) return unit.IsResting ? InstantMessageId.RestUnitAttack : InstantMessageId.CantAttackUnit;
        return !UnitContext.IsValid(front) ? InstantMessageId.None
            : unit.IsResting ? InstantMessageId.RestUnitBoost
            : !helps ? InstantMessageId.CantAttackFrontWhenBoost
            : front.BoostRefused ? InstantMessageId.FrontBoostRefused : InstantMessageId.Grade2UnitBoost;
    }

    /// <summary>The unit is held, but not yet pulled towards a target.</summary>
    [Asks]
    public StateStackResult SqStateBattle_CardHold(StateStack s)
    {
        var unit = SelectedCard?.Unit;
        if (Tapped) BrowsingCard = SelectedCard;
        else if (Context.HasTimedOut) BrowsingCard = null;
        if (unit == null || Tapped || Context.HasTimedOut || Gesture is not { Done: false })
        {
            s.Swap(SqStateBattle_Idle);
            return StateStackResult.Yield;
        }

        var up = MathF.Abs(Gesture.TargetP1.Y - Gesture.TargetP0.Y);
        if (up > Moved) BrowsingCard = null;
        if (up < Pull) return StateStackResult.Yield;
        return Aim(s, unit);
    }

    private StateStackResult Aim(StateStack s, UnitContext unit)
    {
        _finger.Release();
        if (unit.Player!.HandsLayoutMode == HandsLayoutMode.Seq)
        {
            _folded = unit.Player;
            _folded.ToggleHandsLayoutMode();
        }

        Attack.Initialize();
        Attack.SetOffenceUnit(AttackerOf(unit));
        Attack.SetBoosterUnit(unit.IsRearPlaced ? unit : null);
        s.Swap(SqStateBattle_CardDrag);
        return StateStackResult.Yield;
    }

    /// <summary>In a tutorial the enemy's attacks come from its script. Where it has none, the turn ends after a moment.</summary>
    [Asks]
    public StateStackResult SqStateBattle_TutorialIdle(StateStack s)
    {
        if (Context.TurnProgress == TurnProgressId.Battle_Start)
        {
            s.Swap(SqStateBattle_TutorialIdle);
            s.Push(SqStateBattle_Attack);
        }
        else if (!TakeNext() && Context.TurnPlayer.AttackEnable && WaitsForScript())
        {
            Model!.SetFieldButtonActive(true);
        }
        else
        {
            s.Swap(SqStateBattle_Exit);
        }

        return StateStackResult.Yield;

        bool WaitsForScript() => IsRunningAdditionalDisplay && !Additional!.AwaitsFight || (s.Timer += Director.DeltaTime) < Hesitation;
    }
}
