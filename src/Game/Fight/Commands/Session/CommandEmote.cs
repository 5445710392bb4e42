namespace Client.Scenes.Fight;

/// <summary>A fighter says something.</summary>
public sealed class CommandEmote : CommandBase
{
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

    public override void Redo(IFightContext context, ModelFight? model) => NotBuilt.Answer();

    public override string ToString() => $"{base.ToString()}, preemptiveId:{PreemptiveId}, emoteId:{EmoteId}";
}
