namespace Client.Scenes.Fight;

/// <summary>The battle phase around its attacks.</summary>
public sealed partial class SceneFight
{
    public StateStackResult SqStateBattlePhase(StateStack s) => NotBuilt.Answer(Context.FightPhase == FightPhase.Battle ? Issue(s, new CommandEndOfPhase(FightPhase.Battle, FightPhase.End)) : Leave(s));
    public StateStackResult SqStateBattle_Attack(StateStack s) => NotBuilt.Answer(Leave(s));
    public StateStackResult SqStateBattle_DamageCheck(StateStack s) => NotBuilt.Answer(IssueLast(s, Go(CheckProgressId.InductionCheck_Start)));
}
