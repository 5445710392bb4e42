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

    /// <summary>The cards go under the library, and as many come from its top.</summary>
    public static CommandMulligan Exchange(PlayerContext player, int[] returned)
    {
        var library = player.LibraryToUniqueIds();
        int[] rest = [.. library.Skip(returned.Length), .. returned];
        if (player.Settings?.ShouldShuffle == true)
            rest = [.. rest.Select(id => (Key: Chance.Decide.Float(), Id: id)).OrderBy(item => item.Key).Select(item => item.Id)];
        return new(player.PreemptiveId, returned, [.. library.Take(returned.Length)], rest);
    }

    public override CommandId Id => CommandId.Mulligan;

    public bool IsDone(PlayerContext player) => player.LibraryToUniqueIds().SequenceEqual(ShuffledIds);

    protected override void Fields(IForm f)
    {
        f.Int("PreemptiveId", ref PreemptiveId);
        f.Ints("SelectedIds", ref SelectedIds);
        f.Ints("ReplacedIds", ref ReplacedIds);
        f.Ints("ShuffledIds", ref ShuffledIds);
    }

    public override IEnumerator ExecuteCoroutine(ModelFight model, FightContext context, StateStack state)
    {
        if (context.PreemptiveIdToPlayer(PreemptiveId) is not { } player) yield break;
        // A request for cards that aren't in the hand, or for another number than is returned, leaves the hand as it is.
        int[] returned = [.. SelectedIds.Distinct()];
        if (returned.Length != ReplacedIds.Length || !Array.TrueForAll(returned, id => player.HandUnits.Exists(unit => unit.UniqueId == id))) returned = [];
        if (returned.Length > 0)
            yield return new CommandReturn(returned, toBottom: true, CommandReturn.LogTagId.Default, shouldPublish: false, sourceId: 0).ExecuteCoroutine(model, context, state);
        player.ForceLayoutHands(0.12f, 0);
        if (returned.Length > 0)
        {
            yield return new CommandDraw(PreemptiveId, returned.Length, CommandDraw.ReasonId.None, sourceId: 0, immediate: false).ExecuteCoroutine(model, context, state);
            yield return FightUtil.AnimePlayShuffleLibrary(model, player);
        }

        player.ReorderLibrary(ShuffledIds);
        if (player.HandsLayoutMode == HandsLayoutMode.Seq) player.ToggleHandsLayoutMode();
        yield return null;
    }

    /// <summary>Keeps the choice until both have made theirs. The first one counts.</summary>
    public override void Redo(IFightContext context, ModelFight? model)
    {
        if (context.PreemptiveIdToPlayer(PreemptiveId) is { MulliganCommand: null } player) player.RequestMulligan(this);
    }

    public override void Undo(IFightContext context, ModelFight? model) => context.PreemptiveIdToPlayer(PreemptiveId)?.RequestMulligan(null);

    public override string ToString() =>
        $"{base.ToString()}, preemptiveId:{PreemptiveId}\n  selected:[{Ids(SelectedIds)} ]\n  replaced:[{Ids(ReplacedIds)} ]\n  shuffled:[{Ids(ShuffledIds)} ]";

    private static string Ids(int[] ids) => string.Concat(ids.Select(id => $" {id:D2}"));
}
