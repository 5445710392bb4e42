using Plinth.Media.Middleware;

namespace Client.Scenes.Fight;

/// <summary>Draws from the top of a library. What the hand can't hold is dropped.</summary>
public sealed class CommandDraw : CommandBase
{
    public enum ReasonId
    {
        None = 0, Trigger = 1, AbilityCost = 2, AbilityEffect = 3,
    }

    public int PreemptiveId = -1;
    public int Count;
    public ReasonId Reason;
    public int SourceId;
    public bool JudgeImmediate;

    public CommandDraw() { }
    public CommandDraw(int preemptiveId, int count, ReasonId reason, int sourceId, bool immediate) =>
        (PreemptiveId, Count, Reason, SourceId, JudgeImmediate) = (preemptiveId, count, reason, sourceId, immediate);

    public override CommandId Id => CommandId.Draw;
    public bool IsAbility => SourceId != 0;

    protected override void Fields(IForm f)
    {
        f.Int("PreemptiveId", ref PreemptiveId);
        f.Int("Count", ref Count);
        f.Enum("Reason", ref Reason);
        f.Int("SourceId", ref SourceId);
        f.Bool("JudgeImmediate", ref JudgeImmediate);
    }

    public override IEnumerator ExecuteCoroutine(ModelFight model, FightContext context, StateStack state)
    {
        if (context.PreemptiveIdToPlayer(PreemptiveId) is not { } player) yield break;
        player.HandCards.ForEach(card => card.Deselect());
        model.SelectCard(null);
        model.BrowseCard(null, UnitInfoMode.Default);

        var held = player.HandUnitCount;
        var toHand = Math.Min(Count, Math.Max(0, FightDefines.MaxHand - held));
        var pastHand = Count - toHand;
        MakeRoomInHand(player, held + toHand);

        var drawn = new List<CardNodes>();
        while (drawn.Count < toHand && Take(model, player) is var card && card != null)
        {
            yield return Fly(model, player, card, held + drawn.Count, held + toHand, toHand);
            drawn.Add(card);
            Collect(context, player);
            Add1UnitLog(model.LogManager, player, "FIGHT-LOG-DRAW", LogUnit(card.Unit!, player.IsOwner), 0);
        }

        TryShowMessageWhenLibraryCardMove(player, model);
        yield return Arrival([.. drawn, .. player.HandCards]);
        foreach (var card in drawn)
        {
            player.AddHandUnit(card.Unit!);
            PutIntoHand(player, card);
        }

        var dropped = 0;
        if (pastHand > 0) Tell(model, player, InstantMessageId.DropWithHandOver);
        while (dropped < pastHand && Take(model, player) is var card && card != null)
        {
            var tween = card.AddTweener<CardTweenDraw>();
            (tween.Index, tween.Count, tween.DrawCount, tween.IsHandOver) = (held + toHand, held + toHand, pastHand, true);
            if (dropped++ == 0)
            {
                yield return SharedCoroutines.WaitForSeconds(0.1f / player.TimeScale);
                if (player.LibraryUnitCount >= 4) FightUtil.FightVoicePlay(player, "HandOver");
            }

            yield return Arrival(card);
            var unit = card.Unit!;
            DropPastHand(unit, card, ZoneId.Library, model);
            Add1UnitLog(model.LogManager, player, "FIGHT-LOG-DROP_CARD", LogUnit(unit, player.IsOwner), 0);
        }

        AddInductions(context, new InductionWhenDraw(context.FightPhase, PreemptiveId, drawn.Count + dropped));
        if (JudgeImmediate && player.PeekUnitFromLibrary() == null) context.SetJudgement(PreemptiveId == 0 ? -1 : 1, JudgeReason.LibraryOut);
        else if (pastHand < 1) WarnOfFullHand(model, player, held, held + toHand);
    }

    private static CardNodes? Take(ModelFight model, PlayerContext player) =>
        player.TakeUnitFromLibrary() is { } unit ? model.UniqueIdToCard(unit.UniqueId, createIfMissing: true) : null;

    /// <summary>The opening hand comes in one swing, later cards one by one.</summary>
    private IEnumerator Fly(ModelFight model, PlayerContext player, CardNodes card, int index, int count, int drawCount)
    {
        if (model.Context.InDealProgress || model.Context.InMulliganProgress)
        {
            var deal = card.AddTweener<CardTweenDeal>();
            (deal.Index, deal.Count, deal.Delay) = (index, count, (index - count + drawCount) * 0.12f);
            return End();
        }

        var tween = card.AddTweener<CardTweenDraw>();
        (tween.Index, tween.Count, tween.DrawCount) = (index, count, drawCount);
        tween.ShouldOpen |= player.ShouldShowHand;
        tween.CbDrawRRR = () => Celebrate(model, player, card);
        return Arrival(card);
    }

    private static void Celebrate(ModelFight model, PlayerContext player, CardNodes card)
    {
        if (model.Context.WillSkipActing) return;
        SoundManager.PlayFight("draw_rrr");
        var glint = VFXHelper.FireGlint(model, "draw_rrr");
        if (glint == null) return;
        GameHelper.SetParentAndResetSRT(glint.Transform, card.Transform);
        (glint.Transform.LocalAngles, glint.Transform.LocalScale) = (new(90, 0, 0), new(120));
        glint.Transform.SetParent(player.UIContext?.Root2D, keep: true);
    }

    /// <summary>Draws that the opponent's abilities cause don't count for this player.</summary>
    private void Collect(FightContext context, PlayerContext player)
    {
        if (ValidUnit(context, SourceId) is not { } source || source.AbilityPlayer == player) player.CollectedData.IncDraw(Reason);
    }

    private static void WarnOfFullHand(ModelFight model, PlayerContext player, int before, int after)
    {
        if (before < FightDefines.MaxHand && after == FightDefines.MaxHand) FightUtil.FightVoicePlay(player, "HandAlmostOver");
        InstantMessageHelper.TryRequestWhenHandMax(model, player);
    }

    public override string ToString() => $"{base.ToString()}, preemptiveId:{PreemptiveId}, count:{Count}, sourceId:{SourceId}, immediate:{JudgeImmediate}";
}
