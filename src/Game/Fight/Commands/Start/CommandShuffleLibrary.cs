namespace Client.Scenes.Fight;

/// <summary>Shuffles with the player's own generator: every client reaches the same order.</summary>
public sealed class CommandShuffleLibrary : CommandBase
{
    public int PreemptiveId = -1;
    public int Count;

    public CommandShuffleLibrary() { }
    public CommandShuffleLibrary(int preemptiveId, int count) => (PreemptiveId, Count) = (preemptiveId, count);

    public override CommandId Id => CommandId.ShuffleLibrary;

    protected override void Fields(IForm f)
    {
        f.Int("PreemptiveId", ref PreemptiveId);
        f.Int("Count", ref Count);
    }

    public override IEnumerator ExecuteCoroutine(ModelFight model, FightContext context, StateStack state)
    {
        if (context.PreemptiveIdToPlayer(PreemptiveId) is not { } player) yield break;
        player.ShuffleLibrary(Count);
        yield return FightUtil.AnimePlayShuffleLibrary(model, player);
    }

    public override string ToString() => $"{base.ToString()}, preemptiveId:{PreemptiveId}, count:{Count}";
}
