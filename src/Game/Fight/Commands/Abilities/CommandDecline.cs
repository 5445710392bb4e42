namespace Client.Scenes.Fight;

/// <summary>Waiting abilities that their player doesn't want. The declining client has already taken them off its list: this informs the other one.</summary>
public sealed class CommandDecline : CommandBase
{
    public int[] OwnerIds = [], Numbers = [];
    public long[] AbilityIds = [];

    public CommandDecline() { }
    public CommandDecline(AbilityContext[] abilities) =>
        (OwnerIds, Numbers, AbilityIds) = ([.. abilities.Select(a => a.OwnerId)], [.. abilities.Select(a => a.Number)], [.. abilities.Select(a => a.Id)]);

    public override CommandId Id => CommandId.Decline;

    protected override void Fields(IForm f)
    {
        f.Ints("OwnerIds", ref OwnerIds);
        f.Ints("Numbers", ref Numbers);
        f.Longs("AbilityIds", ref AbilityIds);
    }

    protected override void Execute(ModelFight model, FightContext context)
    {
        var declined = OwnerIds.Zip(Numbers, AbilityIds).ToHashSet();
        context.AbilityManager?.Actives.List.RemoveAll(a => declined.Contains((a.OwnerId, a.Number, a.Id)));
    }
}
