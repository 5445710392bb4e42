namespace Client.Scenes.Fight;

/// <summary>A fight as commands and abilities see it: the live one, or a thinking computer's copy.</summary>
public interface IFightContext
{
    int TurnCount { get; }
    int InitiativeIndex { get; }
    bool HasTimedOut { get; }
    FightPhase FightPhase { get; }
    TurnProgressId TurnProgress { get; }
    CheckProgressId CheckProgress { get; }
    AbilityManager? AbilityManager { get; }
    AbilityProgressId AbilityProgress { get; }
    PlayerContext TurnPlayer { get; }
    AttackContext AttackContext { get; }

    PlayerContext? PreemptiveIdToPlayer(int preemptiveId);
    PlayerContext? UniqueIdToPlayer(int uniqueId);
    UnitContext? UniqueIdToUnit(int uniqueId);
    void SetFightPhase(FightPhase phase);
    void SetTurnProgress(TurnProgressId progress);
    void SetCheckProgress(CheckProgressId progress);
    void SetAbilityProgress(AbilityProgressId progress);
    void SetTimeOut(bool value);
}
