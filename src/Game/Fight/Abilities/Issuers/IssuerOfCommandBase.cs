namespace Client.Scenes.Fight;

/// <summary>
/// What the rows of <see cref="AbilityManager.TypeOfIssuer"/> read: the execution's values, the cards chosen for it, and whose ability it is.
/// </summary>
internal class IssuerOfCommandBase(Func<IssuerOfCommandBase, IEnumerable<ICommand>> commands, params IssuerOfCommandBase.ValueType[] values) : IIssuerOfCommand
{
    /// <summary>What a value of an execution means.</summary>
    internal enum ValueType
    {
        None = 0, PlayerType = 1, Expiration = 2, NumberOfPower = 3, MinCount = 4, MaxCount = 5, ShouldRest = 6, FaceDown = 7, ShouldPublish = 8, TriggerId = 9, ShouldRandom = 10,
        GrantAbilityNumber = 11,
    }

    /// <summary>The meaning of the execution's values, in their order.</summary>
    public ValueType[] UseValueTypes => values;

    public ExecutionContext Execution { get; private set; } = null!;
    public AbilityContext Ability { get; private set; } = null!;
    public IFightContext Context { get; private set; } = null!;
    public bool IsCost { get; private set; }

    public int[] Targets => Execution.UniqueIds;
    public int SourceId => Ability.OwnerId;
    public PlayerContext Master => Ability.Master!;
    public int Count => Value(ValueType.MaxCount);
    public int Power => Value(ValueType.NumberOfPower);
    public Expiration Expiration => AbilityUtil.GetExpiration(Value(ValueType.Expiration));
    /// <summary>Applied again at every check, so it isn't announced.</summary>
    public bool IsSilent => Expiration == Expiration.Continuous;

    public void SetUp(ExecutionContext execution, AbilityContext ability, IFightContext context, bool isCost) =>
        (Execution, Ability, Context, IsCost) = (execution, ability, context, isCost);

    public ICommand[] Issue() => [.. commands(this)];
    public virtual ICommand[] Issue(ICommand[] prevs) => [.. prevs, .. Issue()];

    public bool Is(ValueType type) => AbilityUtil.IntValueToFlag(Value(type));

    /// <summary>Past the end the default applies, unlike in conditions and filters.</summary>
    public int Value(ValueType type, int missing = 0)
    {
        var index = Array.IndexOf(values, type);
        return index >= 0 && index < Execution.Values.Length ? Execution.Values[index] : missing;
    }

    /// <summary>0 = both, otherwise a bit for each side: 1 = the master's, 2 = the other.</summary>
    public int Side => Value(ValueType.PlayerType, missing: 1);

    /// <summary>The master first.</summary>
    public IEnumerable<PlayerContext> Sides()
    {
        if (Side == 0 || (Side & 1) != 0) yield return Master;
        if (Side == 0 || (Side & 2) != 0) yield return Master.Oppo!;
    }
}

/// <summary>Everything that an ability's costs put into the soul goes there at the same time.</summary>
internal sealed class IssuerOfCommandSendToSoul() : IssuerOfCommandBase(issuer => issuer.Targets.Length == 0 ? [] : [Command(issuer, issuer.Targets)])
{
    public override ICommand[] Issue(ICommand[] prevs)
    {
        if (!prevs.OfType<CommandSendToSoul>().Any()) return base.Issue(prevs);
        return [.. prevs.Select(command => command is CommandSendToSoul soul ? Command(this, [.. soul.GetTargetIds(), .. Targets]) : command)];
    }

    private static CommandSendToSoul Command(IssuerOfCommandBase issuer, int[] ids) =>
        new(ids, issuer.IsCost ? CommandSendToSoul.LogTagId.Cost : CommandSendToSoul.LogTagId.FromZone, issuer.SourceId);
}
