namespace Client.Scenes.Fight;

/// <summary>Binds units to the unit whose ability does it.</summary>
public sealed class CommandBind : CommandBase
{
    public int[] TargetIds = [];
    public int SourceId;
    public bool FaceDown;
    public int UnbindType;

    public CommandBind() { }
    public CommandBind(int targetId, int sourceId, bool faceDown, int unbindType) : this([targetId], sourceId, faceDown, unbindType) { }
    public CommandBind(int[] targetIds, int sourceId, bool faceDown, int unbindType) =>
        (TargetIds, SourceId, FaceDown, UnbindType) = (targetIds, sourceId, faceDown, unbindType);

    public override CommandId Id => CommandId.Bind;

    protected override void Fields(IForm f)
    {
        f.Ints("TargetIds", ref TargetIds);
        f.Int("SourceId", ref SourceId);
        f.Bool("FaceDown", ref FaceDown);
        f.Int("UnbindType", ref UnbindType);
    }

    public override IEnumerator ExecuteCoroutine(ModelFight model, FightContext context, StateStack state) => NotBuilt.Answer(End());

    public override string ToString() => $"{base.ToString()}, targets:{ArrayToString(TargetIds)}, source:{SourceId}";
}
