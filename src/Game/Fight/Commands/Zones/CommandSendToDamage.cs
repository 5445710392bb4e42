namespace Client.Scenes.Fight;

/// <summary>Puts units into their owners' damage zones.</summary>
public sealed class CommandSendToDamage : CommandBase
{
    public enum LogTagId
    {
        None = 0, Given = 1, Put = 2,
    }

    public int[] TargetIds = [];
    public bool NeedsCollect;
    public bool FaceDown;
    public int SourceId;
    /// <summary>Doesn't travel: every client works it out itself.</summary>
    public LogTagId LogTag;

    public CommandSendToDamage() { }
    public CommandSendToDamage(int targetId, LogTagId logTag, bool needsCollect, bool faceDown, int sourceId) : this([targetId], logTag, needsCollect, faceDown, sourceId) { }
    public CommandSendToDamage(int[] targetIds, LogTagId logTag, bool needsCollect, bool faceDown, int sourceId) =>
        (TargetIds, LogTag, NeedsCollect, FaceDown, SourceId) = (targetIds, logTag, needsCollect, faceDown, sourceId);

    public override CommandId Id => CommandId.SendToDamage;
    public bool IsAbility => SourceId != 0;

    protected override void Fields(IForm f)
    {
        f.Ints("TargetIds", ref TargetIds);
        f.Bool("NeedsCollect", ref NeedsCollect);
        f.Bool("FaceDown", ref FaceDown);
        f.Int("SourceId", ref SourceId);
    }

    public override IEnumerator ExecuteCoroutine(ModelFight model, FightContext context, StateStack state) => NotBuilt.Answer(End());

    public override string ToString() => $"{base.ToString()}, target:{ArrayToString(TargetIds)}, logTag:{LogTag}, collect:{NeedsCollect}, facedown?:{FaceDown}, sourceId:{SourceId}";
}
