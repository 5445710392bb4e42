namespace Client.Scenes.Fight;

/// <summary>Shows library cards, to everybody or only to the ability's player. Cards in a hand are shown to everybody, and stay there.</summary>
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

    public override IEnumerator ExecuteCoroutine(ModelFight model, FightContext context, StateStack state)
    {
        if (context.PreemptiveIdToPlayer(PreemptiveId) is not { } player) yield break;
        var isAlly = GetIsAllyPlaying(context);
        var held = TargetsIn(ZoneId.Hand, context, TargetIds);
        if (IsPublish && held.Length > 0)
        {
            model.RequestPublish(PublishReason.Default, held);
            foreach (var unit in held) Add1UnitLog(model.LogManager, player, "FIGHT-LOG-PUBLISH", unit, 0);
            yield return PublishEnds(model);
        }

        var shown = new List<CardNodes>();
        for (var i = 0; i < TargetIds.Length; i++)
        {
            if (ValidUnit(context, TargetIds[i]) is not { ZoneId: ZoneId.Library, Player: { } owner } unit || owner.ContainsDisplaying(unit)) continue;
            var card = model.UniqueIdToCard(unit.UniqueId, createIfMissing: false);
            if (card == null) continue;
            card.Flip = IsPublish ? 0 : 1;
            owner.AddDisplayCard(card);
            owner.AddDisplayingUnit(unit);
            card.AddTweener<CardTweenDisplay>().Setup(unit, i, TargetIds.Length, shouldOpen: isAlly || IsPublish);
            shown.Add(card);
            Add1UnitLog(model.LogManager, player, TagId == LogTag.Publish ? "FIGHT-LOG-PUBLISH" : "FIGHT-LOG-PEEK", player.IsOwner || IsPublish ? unit : UnitContext.Default, 0);
        }

        yield return null;
        yield return Arrival(shown);
        yield return Pause(context, isAlly ? Math.Min(TargetIds.Length * 0.08f, 0.15f) : 0.15f);
    }

    public override string ToString() => $"{base.ToString()}, target:{ArrayToString(TargetIds)}source:{SourceId}, Publish?:{IsPublish}";
}
