namespace Client.Scenes.Fight;

/// <summary>Loads pictures and effects of cards before they are shown. Always part of another command.</summary>
public sealed class CommandLoadCards : CommandBase
{
    public long[] UnitIds = [];

    public CommandLoadCards() { }
    public CommandLoadCards(long[] unitIds) => UnitIds = unitIds;

    public override CommandId Id => CommandId.LoadCards;

    protected override void Fields(IForm f) => f.Longs("UnitIds", ref UnitIds);

    public override IEnumerator ExecuteCoroutine(ModelFight model, FightContext context, StateStack state) => NotBuilt.Answer(End());

    public override string ToString() => $"{base.ToString()}, units:{ArrayToString(UnitIds)}";
}
