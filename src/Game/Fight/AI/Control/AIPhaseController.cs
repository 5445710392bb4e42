namespace Client.Scenes.Fight.AI;

/// <summary>Decides a side's mulligan, rides, main phases, attacks and triggers.</summary>
public sealed partial class AIPhaseController : AIController
{
    /// <summary>Of the phase run that began last; one for all controllers, since only one runs at a time.</summary>
    public static PhaseType PhaseType { get; private set; } = PhaseType.None;

    public void PushStateMulliganPhaseAI(StateStack stack, FightContext context, int myIndex, Action<ICommand> callback) => NotBuilt.Answer();
    public void PushStateRidePhaseAI(StateStack stack, FightContext context, int myIndex, Action<ICommand[]> callback) => NotBuilt.Answer();
    public void PushStateMainPhaseAI(StateStack stack, FightContext context, int myIndex, Action<ICommand[]> callback) => NotBuilt.Answer();
    public void PushStateBattlePhaseAI(StateStack stack, FightContext context, int myIndex) => NotBuilt.Answer();
    public void PushStateTriggerPhaseAI(StateStack stack, FightContext context, int myIndex, TriggerPhaseType type) => NotBuilt.Answer();
}

/// <summary>What a trigger asks for. One graph answers both.</summary>
public enum TriggerPhaseType
{
    None = 0, StandTrigger = 1, PowerBuff = 2,
}
