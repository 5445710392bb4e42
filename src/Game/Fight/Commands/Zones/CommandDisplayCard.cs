namespace Client.Scenes.Fight;

/// <summary>Shows library cards, to everybody or to their owner alone.</summary>
public sealed class CommandDisplayCard : CommandBase
{
    public enum LogTag
    {
        Peek = 0, Publish = 1,
    }

    public int PreemptiveId;
    public int[] TargetIds = [];
    public int SourceId;
    public bool IsPublish;
    public LogTag TagId;

    public CommandDisplayCard() { }
    public CommandDisplayCard(int preemptiveId, int[] targetIds, int sourceId, bool isPublish, LogTag tagId) =>
        (PreemptiveId, TargetIds, SourceId, IsPublish, TagId) = (preemptiveId, targetIds, sourceId, isPublish, tagId);

    public override CommandId Id => CommandId.DisplayCard;

    public bool GetIsAllyPlaying(FightContext context) => context.PreemptiveIdToPlayer(PreemptiveId)?.PreemptiveId == context.P1.PreemptiveId;

    protected override void Fields(IForm f)
    {
        f.Int("PreemptiveId", ref PreemptiveId);
        f.Ints("TargetIds", ref TargetIds);
        f.Int("SourceId", ref SourceId);
        f.Bool("IsPublish", ref IsPublish);
        f.Enum("TagId", ref TagId);
    }

    public override IEnumerator ExecuteCoroutine(ModelFight model, FightContext context, StateStack state) => NotBuilt.Answer(End());

    public override string ToString() => $"{base.ToString()}, target:{ArrayToString(TargetIds)}source:{SourceId}, Publish?:{IsPublish}";
}
