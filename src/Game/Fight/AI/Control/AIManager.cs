namespace Client.Scenes.Fight.AI;

/// <summary>Loads the computer's graphs, gives each player a mind, and runs the graphs of abilities on request. One for each fight.</summary>
public sealed partial class AIManager : Component
{
    [Scene] public Transform? RootPhaseAI, RootAbilityAI, RootPartsAI;
    [Scene] public ObjectPool ObjectPool = null!;

    /// <summary>Steps the graphs that are playing, within what is left of this frame's budget. True if one of them may go on in this frame.</summary>
    public static bool Think() => NotBuilt.Answer(false);

    public void PushStateLoadPhaseAI(StateStack stack, FightContext context) => NotBuilt.Answer();
    public void PushStateLoadDefaultAbilityAI(StateStack stack) => NotBuilt.Answer();
    public void PushStateLoadAbilityAI(StateStack stack, FightContext context) => NotBuilt.Answer();

    public AIResult PushStateShouldInvokeAbilityAI(StateStack stack, AbilityContext ability, FightContext context) => NotBuilt.Answer(new AIResult());
    public AIResult PushStateAbilityTargetAI(StateStack stack, AbilityContext ability, FightContext context) => NotBuilt.Answer(new AIResult());
    public AIResult PushCostAbilityTargetAI(StateStack stack, AbilityContext ability, FightContext context) => NotBuilt.Answer(new AIResult());
}
