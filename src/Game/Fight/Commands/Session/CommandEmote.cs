namespace Client.Scenes.Fight;

/// <summary>A fighter says something.</summary>
public sealed class CommandEmote : CommandBase
{
    /// <summary>Can be said only once.</summary>
    private const int FinalTurn = 5;

    public int PreemptiveId = -1;
    public long EmoteId;

    public CommandEmote() { }
    public CommandEmote(int preemptiveId, long emoteId) => (PreemptiveId, EmoteId) = (preemptiveId, emoteId);

    public override CommandId Id => CommandId.Emote;

    protected override void Fields(IForm f)
    {
        f.Int("PreemptiveId", ref PreemptiveId);
        f.Long("EmoteId", ref EmoteId);
    }

    public override void Redo(IFightContext context, ModelFight? model)
    {
        var player = context.PreemptiveIdToPlayer(PreemptiveId);
        if (player == null) return;
        player.Emotion?.RequestEmotion(EmoteId);
        player.IncEmoteCount();
        if (EmoteId == FinalTurn) player.UseFinalTurn();
    }

    /// <summary>Takes effect only as a message beside the stream.</summary>
    protected override void Execute(ModelFight model, FightContext context) { }

    public override string ToString() => $"{base.ToString()}, preemptiveId:{PreemptiveId}, emoteId:{EmoteId}";
}
