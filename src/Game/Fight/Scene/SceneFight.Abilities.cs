namespace Client.Scenes.Fight;

/// <summary>Abilities that answer by themselves, and the one being invoked.</summary>
public sealed partial class SceneFight
{
    /// <summary>Begins an ability's way through costs and effects.</summary>
    private StateStackResult Invoke(StateStack s, AbilityContext ability)
    {
        Context.SetAbilityProgress(AbilityProgressId.Invoke_Start);
        AbilityManager.SetUpInvocatingAbility(ability);
        s.Push(SqStateAbility);
        return StateStackResult.Continue;
    }

    public StateStackResult SqStateCheck_AutoAbility(StateStack s) => NotBuilt.Answer(Context.InAutoAbility ? Issue(s, new CommandEndOfAutoAbilities(), new CommandResetContinuous()) : Leave(s));

    public StateStackResult SqStateAbility(StateStack s)
    {
        Context.ResetAbilityProgress();
        return NotBuilt.Answer(Leave(s));
    }
}
