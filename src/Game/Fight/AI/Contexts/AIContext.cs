namespace Client.Scenes.Fight.AI;

/// <summary>What a run knows: its copy of the fight, seen from its own side, and the candidates for an ability's choice.</summary>
public sealed partial class AIContext
{
    public AIFightContext OriginalFightContext { get; private set; } = null!;
    public AbilityContext? AbilityContext { get; private set; }
    public AITargetContext? TargetContext { get; private set; }

    public int MyIndex => OriginalFightContext.MyIndex;
    public int OppoIndex => OriginalFightContext.OppoIndex;
    public PlayerContext MyContext => OriginalFightContext.MyContext;
    public PlayerContext OppoContext => OriginalFightContext.OppoContext;
    public int TurnCount => OriginalFightContext.TurnCount;
    public bool IsMyFirstAttacker => MyContext.IsFirstAttacker;

    public void Setup(FightContext fight, AbilityManager abilityManager, int myIndex) => OriginalFightContext = new(fight, abilityManager, myIndex);

    public void Setup(AIFightContext fight, AbilityContext? ability, AITargetContext? target) =>
        (OriginalFightContext, AbilityContext, TargetContext) = (fight, ability, target);
}
