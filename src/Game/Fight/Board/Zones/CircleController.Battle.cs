namespace Client.Scenes.Fight;

/// <summary>In a battle the units that may take part stand up as figures; their cards are toned down meanwhile.</summary>
public sealed partial class CircleController
{
    private static readonly Color Refused = new(0.4f, 0.4f, 0.4f);

    public Substance? Substance { get; private set; }

    /// <summary>Neither makes nor removes a figure.</summary>
    public void SetSubstance(Substance? substance)
    {
        Card?.SetLeft(substance != null);
        Substance = substance;
    }

    private void UpdateSubstance()
    {
        if (!Is3D) return;
        if (!WantsSubstance())
        {
            if (Substance != null) RemoveSubstance();
            return;
        }

        if (Substance?.Unit?.UniqueId == Unit!.UniqueId) return;
        RemoveSubstance();
        var substance = _model!.NewSubstance(Unit, is3D: true);
        if (substance == null) return;
        GameHelper.SetParentAndResetSRT(substance.Transform, UnitSlot);
        substance.Transform.LocalScale = new(1.1f);
        GameHelper.SetActive(UnitSlot, true);
        SetSubstance(substance);
    }

    private void RemoveSubstance()
    {
        if (Substance != null) Substance.StepBack(_model!);
        SetSubstance(null);
    }

    private bool WantsSubstance() =>
        _context!.TurnProgress is >= TurnProgressId.BattlePhase_Playable and <= TurnProgressId.CloseStep_End && Unit is { } unit && Card!.Flip == 0 && Near(2)
        && (_context.TurnProgress == TurnProgressId.BattlePhase_Playable ? IsTurnCircle ? MayFight(unit) : MayBeAimedAt(unit) : Fights(unit));

    private bool MayFight(UnitContext unit) => unit.IsAttackable || unit.IsBoostable && FrontUnit(unit) != null;

    /// <summary>The unit that could attack with this one's help.</summary>
    private UnitContext? FrontUnit(UnitContext unit) =>
        _player!.GetOppositeUnit(unit) is { IsAttackable: true } front && UnitContext.IsValid(front) ? front : null;

    private bool MayBeAimedAt(UnitContext unit)
    {
        foreach (var attacker in _context!.TurnPlayer.FieldUnits)
            if (UnitContext.IsValid(attacker) && attacker.IsAttackable && UnitContext.CanAim(attacker, unit)) return true;
        return false;
    }

    private bool Fights(UnitContext unit)
    {
        var attack = _context!.AttackContext;
        return unit.UniqueId == attack.OffenceId || unit.UniqueId == attack.DefenceId || unit.UniqueId == attack.BoosterId;
    }

    /// <summary>The card is no longer on its way here.</summary>
    private bool Near(float squared) => Card!.IsDrawn && Vector3.DistanceSquared(Card.Transform.Position, Transform.Position) <= squared;

    private void UpdateBoostIcon()
    {
        if (_boostIcon == null || FightUtil.IsFrontCircle(Id)) return;
        var front = _context!.TurnProgress == TurnProgressId.BattlePhase_Playable
            && Unit is { IsTurnUnit: true, IsOwnerUnit: true, IsBoostable: true } unit && Card!.Is3DUI && Substance != null
            ? FrontUnit(unit)
            : null;
        GameHelper.SetActive(_boostIcon, front != null);
        if (front != null) _boostIcon.Color = front.BoostRefused ? Refused : Color.White;
    }

    /// <summary>Shows players who plan an attack which units are in its way. In the battle their figures have the same sign.</summary>
    private void UpdateGuard() =>
        GameHelper.SetActive(_guard, Is3D && _context!.InMainProgress && Unit is { } unit && Substance.CanIntercept(unit) && Card!.Flip == 0 && Near(1));

    private void UpdatePower()
    {
        if (UnitPowerUI == null) return;
        GameHelper.SetActive(UnitPowerUI, Unit is { } unit && Card!.Flip == 0 && UnitPowerUI.Unit?.UniqueId == unit.UniqueId && Near(1));
    }
}
