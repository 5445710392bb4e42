namespace Client.Scenes.Fight.AI;

/// <summary>Tries attacks of a column on the first unit of the hate-order list.</summary>
public abstract class AttackingState : ActingState
{
    public int SaveNo;

    protected AIFightContext Fight => Context.OriginalFightContext;
    protected UnitContext? Target => TemporaryData.HateOrderTargetUnitList.FirstOrDefault();

    /// <summary>Null where a unit is missing.</summary>
    protected static AttackUnitsData? Attack(UnitContext? offence, UnitContext? booster, UnitContext target, bool boosted) =>
        offence == null || boosted && booster == null ? null : new(offence.UniqueId, boosted ? booster!.UniqueId : 0, target.UniqueId, 0);

    /// <summary>A column's cheaper attack that hits, with or without its booster; otherwise one that is at least possible, marked as a miss.</summary>
    protected ResultSimulationAttack? Try(UnitContext front, UnitContext? rear, UnitContext target)
    {
        var canBoost = rear?.IsStanding == true && !front.BoostRefused;
        var plain = RecursionNode.RecursionSimulationAttack(Fight, Attack(front, null, target, boosted: false)!);
        var boosted = canBoost ? RecursionNode.RecursionSimulationAttack(Fight, Attack(front, rear, target, boosted: true)!) : null;
        if (boosted is { IsCleard: true }) return plain.IsCleard && plain.GetTotalCost() <= boosted.GetTotalCost() ? plain : boosted;
        if (plain.IsCleard) return plain;
        return boosted?.AttackUnitsData.IsAttackable(Fight) == true ? boosted : plain.AttackUnitsData.IsAttackable(Fight) ? plain : null;
    }
}

/// <summary>Saves a column's attack on the target, even if it is possible but doesn't hit.</summary>
public sealed class SimulationAttack : AttackingState
{
    public AttackColumn AttackColumn;

    protected override void Act()
    {
        if (Target is { } target && Units((UnitPlace)AttackColumn) is [{ } front, var rear])
            TemporaryData.SetSimulationAttackData(Try(front, rear, target), SaveNo);
    }
}

/// <summary>Saves an attack that puts out the enemy's last light. The hate-order list wouldn't offer it to units that ignore interceptors.</summary>
public sealed class SimulationLastBlow : AttackingState
{
    private static readonly AttackColumn[] Columns = [AttackColumn.LeftRearguard, AttackColumn.RightRearguard, AttackColumn.Spearhed];

    protected override void Act()
    {
        if (Context.OppoContext.SpearheadUnit is not { } lead) return;
        foreach (var column in Columns)
            if (Units((UnitPlace)column) is [{ IsAttackable: true } front, var rear] && front.Critical >= Context.OppoContext.Lights
                && UnitContext.CanAim(front, lead) && Try(front, rear, lead) is { IsCleard: true } blow)
            {
                TemporaryData.SetSimulationAttackData(blow, SaveNo);
                return;
            }
    }
}

/// <summary>Saves the cheapest way for both side columns to hit the target, one after the other.</summary>
public sealed class SimulationRearguardDoubleAttack : AttackingState
{
    public AttackColumn FirstAttackColumn;
    /// <summary>Old graphs set it; nothing reads it.</summary>
    public int TargetSHPowerUpHypothesis;

    protected override void Act()
    {
        if (Target is not { } target) return;
        var (first, second) =
            (Units((UnitPlace)FirstAttackColumn), Units(FirstAttackColumn == AttackColumn.LeftRearguard ? UnitPlace.MyRightCircles : UnitPlace.MyLeftCircles));
        ResultSimulationAttack? best = null;
        foreach (var (one, other) in (ReadOnlySpan<(bool, bool)>)[(false, false), (false, true), (true, false), (true, true)])
        {
            if (Attack(first[0], first[1], target, one) is not { } before || Attack(second[0], second[1], target, other) is not { } after) continue;
            var result = RecursionNode.RecursionSimulationAttack(Fight, before, after);
            if (result.IsCleard && !(best?.GetTotalCost() <= result.GetTotalCost())) best = result;
        }
        TemporaryData.SetSimulationAttackData(best, SaveNo);
    }
}

public sealed class ClearSimulationAttackData : ActingState { protected override void Act() => TemporaryData.ClearSimulationAttackData(); }

/// <summary>The cheaper of two saved attacks that hit; at equal cost the weaker column's, which keeps the stronger one for more.</summary>
public sealed class BranchCompareSimulationAttack : NexaStateBehaviour
{
    public int SaveNoA, SaveNoB;
    public State? StateA, StateB, StateC;

    public override bool MovesItself => true;

    public override void OnLate()
    {
        var (a, b) = (Hitting(SaveNoA), Hitting(SaveNoB));
        var (way, state) = (a, b) switch
        {
            (null, null) => ("StateC", StateC),
            (_, null) => ("StateA", StateA),
            (null, _) => ("StateB", StateB),
            _ when (a.GetTotalCost(), Power(a)).CompareTo((b.GetTotalCost(), Power(b))) > 0 => ("StateB", StateB),
            _ => ("StateA", StateA),
        };
        Go(state);
        Log.AddLineText(way + "へ遷移");
        Log.AddBehaviorFooterText();
    }

    private ResultSimulationAttack? Hitting(int saveNo) => TemporaryData.GetResultAttackSimulation(saveNo) is { IsCleard: true } result ? result : null;

    private int Power(ResultSimulationAttack result)
    {
        var offence = Context.OriginalFightContext.UniqueIdToUnit(result.AttackUnitsData.OffenceUniqueId);
        var behind = offence?.IsFrontPlaced == true ? Context.GetMyUnitForCircle(FightUtil.SwapCircleId(offence.CircleId)) : null;
        return (offence?.TotalPower ?? 0) + (behind?.CpuBoost ?? 0);
    }
}

public sealed class BranchCheckCountIsAttackHitHateTarget : NexaStateBehaviour
{
    public int SaveNoOfLeftAttack, SaveNoOfRightAttack;
    public State? HitCountZeroState, HitCountOneState, HitCountTwoState;

    public override bool MovesItself => true;

    public override void OnLate()
    {
        var hits = new[] { SaveNoOfLeftAttack, SaveNoOfRightAttack }.Count(saveNo => TemporaryData.GetResultAttackSimulation(saveNo)?.IsCleard == true);
        Go(hits switch { 0 => HitCountZeroState, 1 => HitCountOneState, _ => HitCountTwoState });
    }
}
