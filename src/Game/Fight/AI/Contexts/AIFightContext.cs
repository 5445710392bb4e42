namespace Client.Scenes.Fight.AI;

/// <summary>
/// A fight to think on: commands, selectors and abilities take it for the real one, which nothing done here affects.
/// The current attack is copied, too, so that thinking can't change its course.
/// </summary>
public sealed class AIFightContext : IFightContext
{
    public AIFightContext(FightContext fight, AbilityManager? abilityManager, int myIndex) : this(fight, fight.Players, abilityManager, myIndex) { }

    /// <summary>To try something on a copy of a copy.</summary>
    public AIFightContext(AIFightContext other) : this(other, other.AbilityManager) { }
    public AIFightContext(AIFightContext other, AbilityManager? abilityManager) : this(other, other.Players, abilityManager, other.MyIndex) { }

    private AIFightContext(IFightContext from, PlayerContext[] players, AbilityManager? abilityManager, int myIndex)
    {
        (AbilityManager, MyIndex, TurnCount, InitiativeIndex) = (abilityManager, myIndex, from.TurnCount, from.InitiativeIndex);
        (FightPhase, TurnProgress, CheckProgress, AbilityProgress) = (from.FightPhase, from.TurnProgress, from.CheckProgress, from.AbilityProgress);
        Players = [players[0].Copy(), players[1].Copy()];
        MyContext.RestoreOppo(OppoContext);
        OppoContext.RestoreOppo(MyContext);
        AttackContext = from.AttackContext.CopyTo(this);
    }

    public AbilityManager? AbilityManager { get; }
    public PlayerContext[] Players { get; }
    public AttackContext AttackContext { get; }
    public bool HasTimedOut => false;
    public int TurnCount { get; }
    public int InitiativeIndex { get; }
    public FightPhase FightPhase { get; private set; }
    public TurnProgressId TurnProgress { get; private set; }
    public CheckProgressId CheckProgress { get; private set; }
    public AbilityProgressId AbilityProgress { get; private set; }

    /// <summary>The player who is thinking.</summary>
    public int MyIndex { get; }
    public int OppoIndex => MyIndex ^ 1;
    public PlayerContext MyContext => Players[MyIndex];
    public PlayerContext OppoContext => Players[OppoIndex];
    public PlayerContext TurnPlayer => Players[InitiativeIndex];
    public PlayerContext NonTurnPlayer => Players[InitiativeIndex ^ 1];

    public PlayerContext? PreemptiveIdToPlayer(int preemptiveId) =>
        MyContext.PreemptiveId == preemptiveId ? MyContext : OppoContext.PreemptiveId == preemptiveId ? OppoContext : null;
    public PlayerContext? UniqueIdToPlayer(int uniqueId) => uniqueId <= 0 ? null : PreemptiveIdToPlayer(uniqueId & 1);
    public UnitContext? UniqueIdToUnit(int uniqueId) => UniqueIdToPlayer(uniqueId)?.FindUnitWithUniqueId(uniqueId);

    public void SetFightPhase(FightPhase phase) => FightPhase = phase;
    public void SetTurnProgress(TurnProgressId progress) => TurnProgress = progress;
    public void SetCheckProgress(CheckProgressId progress) => CheckProgress = progress;
    public void SetAbilityProgress(AbilityProgressId progress) => AbilityProgress = progress;
    public void SetTimeOut(bool value) { }
}
