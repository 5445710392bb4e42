namespace Client.Scenes.Fight;

/// <summary>A player's redraw of the opening hand. It travels as a room property, not in the stream.</summary>
public sealed class CommandMulligan : CommandBase
{
    public int PreemptiveId = -1;
    public int[] SelectedIds = [];
    public int[] ReplacedIds = [];
    public int[] ShuffledIds = [];

    public CommandMulligan() { }
    public CommandMulligan(int preemptiveId, int[] selectedIds, int[] replacedIds, int[] shuffledIds) =>
        (PreemptiveId, SelectedIds, ReplacedIds, ShuffledIds) = (preemptiveId, selectedIds, replacedIds, shuffledIds);

    public override CommandId Id => CommandId.Mulligan;

    protected override void Fields(IForm f)
    {
        f.Int("PreemptiveId", ref PreemptiveId);
        f.Ints("SelectedIds", ref SelectedIds);
        f.Ints("ReplacedIds", ref ReplacedIds);
        f.Ints("ShuffledIds", ref ShuffledIds);
    }

    public override IEnumerator ExecuteCoroutine(ModelFight model, FightContext context, StateStack state) => NotBuilt.Answer(End());
    public override void Redo(IFightContext context, ModelFight? model) => NotBuilt.Answer();
    public override void Undo(IFightContext context, ModelFight? model) => NotBuilt.Answer();

    public override string ToString() => $"{base.ToString()}, preemptiveId:{PreemptiveId}\n  selected:[{Ids(SelectedIds)} ]\n  replaced:[{Ids(ReplacedIds)} ]\n  shuffled:[{Ids(ShuffledIds)} ]";

    private static string Ids(int[] ids) => string.Concat(ids.Select(id => $" {id:D2}"));
}
