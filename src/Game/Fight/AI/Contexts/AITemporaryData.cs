namespace Client.Scenes.Fight.AI;

/// <summary>What the nodes of one run pass to each other.</summary>
public sealed class AITemporaryData
{
    public List<UnitContext> SaveTargetAbilityUnitContext { get; set; } = [];
    /// <summary>The opponent's units, in the order in which to attack them.</summary>
    public List<UnitContext> HateOrderTargetUnitList { get; } = [];
    /// <summary>By the numbers under which graphs save them.</summary>
    public Dictionary<int, ResultSimulationAttack?> ResultAttackSimulations { get; } = [];

    public ResultSimulationAttack? GetResultAttackSimulation(int saveNo) => ResultAttackSimulations.GetValueOrDefault(saveNo);
    public void SetSimulationAttackData(ResultSimulationAttack? result, int saveNo) => ResultAttackSimulations[saveNo] = result;
    public void ClearSimulationAttackData() => ResultAttackSimulations.Clear();

    public void Reset()
    {
        SaveTargetAbilityUnitContext.Clear();
        HateOrderTargetUnitList.Clear();
        ClearSimulationAttackData();
    }
}
