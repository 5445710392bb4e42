namespace Client.Scenes.Fight;

/// <summary>The ability being invoked, and all that a cancel needs.</summary>
public sealed partial class AbilityManager
{
    private AbilityContext? _invokatingAbility;

    public AbilityContext? InvokatingAbility { get => _invokatingAbility; set => _invokatingAbility = value; }
    public bool IsExistsInvokingAbility => AbilityContext.IsValid(_invokatingAbility);
    public long InvokationAbilityId => _invokatingAbility?.Id ?? 0;

    /// <summary>Executed here and not sent yet: the ability can still be cancelled.</summary>
    public List<ICommand> PoolCommands { get; } = [];
    /// <summary>The whole fight as it was before the invocation.</summary>
    public byte[]? SaveData { get; private set; }
    public bool ExistsSaveData => SaveData != null;

    public void SetUpInvocatingAbility(AbilityContext ability) => _invokatingAbility = ability;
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

    public void AddRefValue(int value, int uniqueId) => NotBuilt.Answer();
    public int GetRefValue(int uniqueId) => NotBuilt.Answer(0);
    public void RemoveRefValue(int uniqueId) => NotBuilt.Answer();
}
