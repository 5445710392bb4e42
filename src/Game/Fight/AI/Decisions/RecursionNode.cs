namespace Client.Scenes.Fight.AI;

/// <summary>Tries consecutive attacks, on the thinker's own copy of the fight until a cost must be paid, then on another copy.</summary>
public sealed class RecursionNode
{
    private bool _isCopied;

    public IFightContext FightContext { get; set; } = null!;
    /// <summary>Still to be tried.</summary>
    public AttackUnitsData[] AttackUnitsDatas { get; set; } = [];
    public AttackUnitsData? CurrentAttackUnitsData { get; private set; }
    public ResultSimulationAttack Result { get; set; } = new(new(0, 0, 0, 0));

    /// <summary>Whether all these attacks hit, one after another. What one costs is missing for the next.</summary>
    public static ResultSimulationAttack RecursionSimulationAttack(AIFightContext fight, params AttackUnitsData[] attacks)
    {
        var node = new RecursionNode { FightContext = fight, AttackUnitsDatas = attacks, Result = new(attacks[0]) };
        while (node.SetNextAttackUnitsData() is { } attack)
            if (!attack.IsAttackHit((AIFightContext)node.FightContext, node)) return node.Result;
        node.Result.IsCleard = true;
        return node.Result;
    }

    /// <summary>Null when none is left; the last one then remains the current one.</summary>
    public AttackUnitsData? SetNextAttackUnitsData()
    {
        if (AttackUnitsDatas.Length == 0) return null;
        (CurrentAttackUnitsData, AttackUnitsDatas) = (AttackUnitsDatas[0], AttackUnitsDatas[1..]);
        return CurrentAttackUnitsData;
    }

    /// <summary>Chooses and pays an ability's costs here, and counts them.</summary>
    public void Pay(AbilityContext ability)
    {
        if (ability.Costs.Length == 0) return;
        if (!_isCopied) FightContext = new AIFightContext((AIFightContext)FightContext);
        _isCopied = true;
        FightContext.AbilityManager!.SetUp(FightContext);
        ability.SetOwner(FightContext.UniqueIdToUnit(ability.OwnerId));
        foreach (var cost in ability.Costs) ability.OnCostTargetSelect(CardSelectorManager.Create(cost, ability, FightContext)?.AutoResolverFunc() ?? []);
        foreach (var cost in ability.Costs)
        {
            CommandManager.RedoAndCostAllocationCommands(this, AbilityManager.CreateIssuer(cost.Execution, ability, FightContext, isCost: true)?.Issue());
            foreach (var unit in AbilityUtil.ToValidUnits(cost.Execution.UniqueIds, FightContext)) Take(unit, cost.ExecutionType);
        }
    }

    /// <summary>The commands count what is paid, but on a copy they don't take it away.</summary>
    private static void Take(UnitContext unit, ExecutionType type)
    {
        if (type == ExecutionType.CounterBlast) unit.Player!.SetUnitAsCost(unit, true);
        else if (type is ExecutionType.SoulBlast or ExecutionType.Discard or ExecutionType.Drop or ExecutionType.Retire or ExecutionType.SendToSoul)
            unit.Player!.RemoveUnitFromZone(unit);
    }
}
