using Plinth.Media.Middleware;

namespace Client.Scenes.Fight;

/// <summary>An arrow runs from the attacker to the unit that the finger aims at, until the finger lets go.</summary>
public sealed partial class SceneFight
{
    private const float DimmedFigure = 0.6f;
    private static readonly Vector3 AboveTouch = new(0, 60, 0);

    private FightTargetSelector? Selector => Model!.MainLayerContext?.FightTargetSelector;

    /// <summary>Runs from the booster to the attacker while the booster is pulled.</summary>
    public SceneObject? BoostArrow;

    [Asks]
    public StateStackResult SqStateBattle_CardDrag(StateStack s)
    {
        var unit = SelectedCard?.Unit;
        if (unit == null || Gesture == null || Context.HasTimedOut) return StopAiming(s);
        var (offence, booster) = (Attack.GetOffenceUnit()!, Attack.GetBoosterUnit());
        var from = FightUtil.ToCircle(offence);
        if (s.Began) BeginAiming(s, unit, offence, booster);

        var place = FindAimedPlace(unit, offence, unit != offence, out var isNeutral);
        var card = place is { } at ? GetFieldCardAtNativePosition(Flat(FightUtil.WorldToNativePoint(at, Model!.MainCamera!))) : null;
        var target = AimAt(card, offence);
        if (isNeutral || place == null) Model!.ResetInstantMessage();
        FightArrow.Lay(s.Extra as SceneObject, from, target == null ? place : FightUtil.ToCircle(target)?.CardSlot?.Position);
        GameHelper.SetActive(BoostArrow, place != null);
        if (!Gesture.Done) return StateStackResult.Yield;
        return target == null ? StopAiming(s) : Declare(s, target);
    }

    private void BeginAiming(StateStack s, UnitContext unit, UnitContext offence, UnitContext? booster)
    {
        s.Extra = FightArrow.New(Model!, "ArrowForTarget");
        SetTransparentSubstancesForPlayer_(unit.Player!, DimmedFigure, offence, unit);
        ShowTotal(offence.Player!, offence, booster);
        if (booster == null) return;
        BoostArrow = FightArrow.New(Model!, "BoostArrow");
        FightArrow.Lay(BoostArrow, FightUtil.ToCircle(booster), FightUtil.ToCircle(offence)?.CardSlot?.Position);
    }

    private static void ShowTotal(PlayerContext player, params UnitContext?[] units)
    {
        var power = player.UIContext?.BattlePower;
        power?.Setup(player, units);
        GameHelper.SetActive(power, units.Length > 0);
    }

    /// <summary>Both totals include what abilities will add, even before the finger lets go.</summary>
    private void Foresee(UnitContext offence, UnitContext? target)
    {
        var forecast = target == null ? default : AttackForecast.Of(Context, offence, Attack.GetBoosterUnit(), target);
        offence.Player!.UIContext?.BattlePower?.Expect(forecast.Offence, forecast.Chance);
        offence.Player.Oppo!.UIContext?.BattlePower?.Expect(forecast.Defence, 0);
    }

    /// <summary>Null: the finger aims at nothing.</summary>
    private Vector3? FindAimedPlace(UnitContext unit, UnitContext offence, bool boosts, out bool isNeutral)
    {
        var (camera, touch, finger) = (Model!.MainCamera!, Gesture!.TargetP0, Gesture.TargetP1);
        var way = Flat(finger - touch);
        var depth = FightUtil.NativeToContourWorldPoint(Gesture.P1, camera, 0).Z;
        isNeutral = unit.IsOwnerUnit && FingerAim.IsNeutral(depth);
        GameHelper.SetActive(Selector, false);
        if (isNeutral) return null;
        if (!unit.IsOwnerUnit || FingerAim.IsFar(depth))
        {
            var above = Director.TargetToNativeScreenPosition(finger + Vector3.UnitY * FingerAim.AboveFinger(boosts));
            return FingerAim.Place(FightUtil.NativeToContourWorldPoint(above, camera, 0), boosts);
        }

        var reachesBack = offence.CanAimRear || offence.CanAimRearOpposite;
        var place = FingerAim.Sling(unit.CircleId, AimedCard?.CircleId ?? CircleId.None, way, reachesBack);
        Selector?.Show(touch - Director.TargetScreenSize / 2 + AboveTouch, FingerAim.Turned(unit.CircleId), FingerAim.Angle(way), reachesBack, place?.Z == FingerAim.BackRow);
        return place;
    }

    /// <summary>The unit that would be attacked if the finger let go now.</summary>
    private UnitContext? AimAt(CardNodes? card, UnitContext offence)
    {
        if (card != null && card == AimedCard) return card.Unit;
        if (AimedCard != null) FightUtil.ResetCircleCursor(FightUtil.ToCircle(AimedCard.Unit), Model!);
        var isTarget = card != null && UnitContext.CanAim(offence, card.Unit);
        AimedCard = isTarget ? card : null;
        Selector?.SetAimed(isTarget);
        ShowTotal(offence.Player!.Oppo!, isTarget ? [card!.Unit] : []);
        Foresee(offence, AimedCard?.Unit);
        if (!isTarget)
        {
            if (card?.Unit != null) InstantMessageHelper.TryRequestWhenCanNotAttack(Model!, offence, card.Unit);
            return null;
        }

        SoundManager.PlayFight("target");
        FightUtil.SetCircleCursor(FightUtil.ToCircle(card!.Unit), Model!);
        Model!.ResetInstantMessage();
        if (FallsShortAlone(offence)) Model.Explain(InterfaceInfo.Told_Together);
        return card.Unit;
    }

    private StateStackResult Declare(StateStack s, UnitContext target)
    {
        var player = Context.TurnPlayer;
        Attack.SetDefenceUnit(target);
        // From now on it's too late to strike together.
        Model!.StopExplaining(InterfaceInfo.Told_Together);
        if (IsAlone(Attack.GetOffenceUnit()!)) Model.Explain(InterfaceInfo.Told_TogetherNext);
        EndAiming(s, keepsTotals: !AimsEarly);
        SelectedCard = null;
        if (AimsEarly)
        {
            EndEarly(s, target);
            return StateStackResult.Yield;
        }

        player.PauseCountDown(true);
        s.Swap(SqStateBattle_Idle);
        s.Push(SqStateBattle_Attack);
        return Issue(s, new CommandSyncTime(player), Go(TurnProgressId.Battle_Start));
    }

    /// <summary>The unit attacks without a booster, although one behind it could help.</summary>
    private bool IsAlone(UnitContext offence) => Attack.GetBoosterUnit() == null && FightUtil.HelperOf(offence) != null;

    private bool FallsShortAlone(UnitContext offence)
    {
        var (own, other) = (offence.Player!.UIContext?.BattlePower, offence.Player.Oppo!.UIContext?.BattlePower);
        return IsAlone(offence) && own?.Power + own?.Chance < other?.Power;
    }

    private StateStackResult StopAiming(StateStack s)
    {
        EndAiming(s);
        if (AimsEarly) EndEarly(s, null);
        else s.Swap(SqStateBattle_Idle);
        return StateStackResult.Yield;
    }

    private void EndAiming(StateStack s, bool keepsTotals = false)
    {
        if (AimedCard != null) FightUtil.ResetCircleCursor(FightUtil.ToCircle(AimedCard.Unit), Model!);
        AimedCard = null;
        Model!.DelObject(s.Extra as SceneObject);
        Model.DelObject(BoostArrow);
        (s.Extra, BoostArrow) = (null, null);
        GameHelper.SetActive(Selector, false);
        if (!keepsTotals) FightUtil.HideBattlePower(Context);
        else foreach (var player in Context.Players) player.UIContext?.BattlePower?.Promise();
        SetTransparentSubstancesForPlayer_(Context.TurnPlayer, 1);
    }

    private static Vector2 Flat(Vector3 point) => new(point.X, point.Y);

    /// <summary>Fades a side's figures, except those of the given units. A unit without a figure has its card dimmed instead.</summary>
    private static void SetTransparentSubstancesForPlayer_(PlayerContext player, float alpha, params UnitContext[] excludes)
    {
        foreach (var unit in player.FieldUnits)
        {
            if (!UnitContext.IsValid(unit) || excludes.Contains(unit)) continue;
            var circle = FightUtil.ToCircle(unit);
            if (circle == null) continue;
            if (circle.Substance != null) circle.Substance.SetColor(new(1, 1, 1, alpha));
            else circle.Card?.SetToneDown(alpha < 1);
        }
    }
}
