namespace Client.Scenes.Fight;

/// <summary>The ability being invoked, and everything needed to cancel it.</summary>
public sealed partial class AbilityManager
{
    private AbilityContext? _invokatingAbility;

    public AbilityContext? InvokatingAbility { get => _invokatingAbility; set => _invokatingAbility = value; }
    public bool IsExistsInvokingAbility => AbilityContext.IsValid(_invokatingAbility);
    public long InvokationAbilityId => _invokatingAbility?.Id ?? 0;

    /// <summary>Executed here, but not sent yet: the ability can still be cancelled.</summary>
    public List<ICommand> PoolCommands { get; } = [];
    /// <summary>The whole fight as it was before the invocation.</summary>
    public byte[]? SaveData { get; private set; }
    public bool ExistsSaveData => SaveData != null;

    public void SetUpInvocatingAbility(AbilityContext ability)
    {
        _invokatingAbility = ability;
        if (ability.ShouldUseExternalReference) ability.SetReferenceValue(GetRefValue(ability.OwnerId));
    }

    public void RemoveInvocatingAbility() => _invokatingAbility = null;

    public void AddPoolCommands(ICommand[] commands) => PoolCommands.AddRange(commands);
    public void ClearPoolCommands() => PoolCommands.Clear();
    public ICommand[] GetPoolCommands() => [.. PoolCommands];

    public void CreateSaveData(FightContext context)
    {
        var bytes = new byte[16];
        context.Serialize(ref bytes, 0);
        SaveData = bytes;
    }

    public byte[]? GetSaveData() => SaveData;
    public void RemoveSaveData() => SaveData = null;

    /// <summary>
    /// Ends a cancelled invocation after the fight has been restored from <see cref="SaveData"/>. All objects are new then, so the
    /// ability only identifies its equal. One of several keeps waiting, with the events that triggered it; a single one counts as declined.
    /// </summary>
    public void Withdraw(AbilityContext ability)
    {
        if (ContainMultipleTpNAutos(ability)) Actives.List.Find(ability.Equals)!.Restart();
        else RemoveForActives(ability);
        RemoveSaveData();
        ClearPoolCommands();
        RemoveInvocatingAbility();
    }
}
