namespace Client.Scenes.Fight.AI;

/// <summary>What a run of a graph has decided. Units are given by their unique ids, which are the same in the copy and the fight.</summary>
public sealed partial class AIResult
{
    /// <summary>A parts graph's verdict; it survives <see cref="Clear"/>.</summary>
    public bool IsSuccucessedPartsAI { get; set; }
    /// <summary>Mulligan: the cards to keep. Ride, call, move: the units. Triggers: who gets the effect.</summary>
    public List<int> UnitUniqueIds { get; set; } = [];
    public CircleId TargetCircleId { get; set; }
    public MainPhaseAction MainPhaseAction { get; set; }
    /// <summary>Belongs to the copy, not to the fight.</summary>
    public AbilityContext? InvokeActivatedAbilityContext { get; set; }
    /// <summary>Null = no further attack.</summary>
    public ResultSimulationAttack? ResultSimulationAttack { get; set; }
    public bool ShouldInvokeAbility { get; set; }
    [AllowNull] public IssuerOfCommandData CommandTargetContext { get => field ??= new(); set; }
    public int AbilityOption { get; set; }

    public void Clear()
    {
        UnitUniqueIds.Clear();
        (TargetCircleId, MainPhaseAction, ResultSimulationAttack, ShouldInvokeAbility, AbilityOption) = (CircleId.None, MainPhaseAction.None, null, false, 0);
        CommandTargetContext = null;
    }

    /// <summary>Only the first action of a run counts.</summary>
    public void FixMainPhaseAction(MainPhaseAction action)
    {
        if (MainPhaseAction == MainPhaseAction.None) MainPhaseAction = action;
    }

    public void SetCallCircleIdAndUnitId(int unitUniqueId, CircleId circleId) => (UnitUniqueIds, TargetCircleId) = ([unitUniqueId], circleId);
    public void SetResultAttackSimulation(ResultSimulationAttack? result) => ResultSimulationAttack = result;
    public void SetInvokeActivatedAbilityContext(AbilityContext? ability) => InvokeActivatedAbilityContext = ability;
    public void SetCommandTargetContext(IssuerOfCommandData data) => CommandTargetContext = data;
}
