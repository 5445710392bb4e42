using Plinth.Media.Middleware;

namespace Client.Scenes.Fight;

/// <summary>Moves damage cards to the drop zone.</summary>
public sealed class CommandHeal : CommandBase
{
    public enum HealReason
    {
        None = 0, DriveCheckTrigger = 1, DamageCheckTrigger = 2, Ability = 3,
    }

    public int[] TargetIds = [];
    public HealReason Reason;

    public CommandHeal() { }
    public CommandHeal(int targetId, HealReason reason) : this([targetId], reason) { }
    public CommandHeal(int[] targetIds, HealReason reason) => (TargetIds, Reason) = (targetIds, reason);

    public override CommandId Id => CommandId.Heal;

    protected override void Fields(IForm f)
    {
        f.Ints("TargetIds", ref TargetIds);
        f.Enum("Reason", ref Reason);
    }

    public override IEnumerator ExecuteCoroutine(ModelFight model, FightContext context, StateStack state)
    {
        var units = TargetsIn(ZoneId.Damage, context, TargetIds);
        if (units.Length == 0) yield break;
        var (first, angle) = (units[0].Player!, model.CameraAngle);
        var cards = Array.ConvertAll(units, unit => model.UniqueIdToCard(unit.UniqueId, createIfMissing: false));
        if (context.WillExecActing) yield return ShowZone(model, first, cards[0]);

        for (var i = 0; i < units.Length; i++)
        {
            var player = units[i].Player!;
            if (Reason == HealReason.DamageCheckTrigger) player.CollectedData.IncGutsHeal(player.MaxDamage, player.Damage);
            player.RemoveDamageUnit(units[i]);
            player.RemoveDamageCard(cards[i]);
            player.DecDamage();
            if (cards[i] != null) Send(model, cards[i]!);
        }

        yield return Arrival(cards);
        model.SetCameraAngle(angle, 0.18f);
        first.ForceLayoutDamage(0.12f, 0);
        for (var i = 0; i < units.Length; i++)
        {
            var player = units[i].Player!;
            DropWithInduction(units[i], ZoneId.Damage, player, context, 0);
            Add1UnitLog(model.LogManager, player, "FIGHT-LOG-HEAL", units[i], 0);
            if (cards[i] != null) player.SetDropCard(cards[i], shouldDelete: true);
        }

        yield return CameraRests(model);
    }

    private IEnumerator ShowZone(ModelFight model, PlayerContext player, CardNodes? card)
    {
        if (player.Damage == player.MaxDamage - 1) model.SetCameraAngle(player.IsOwner ? CameraAngleType.DamageP1 : CameraAngleType.DamageP2, 0.25f);
        else model.SetCameraAngle(player.IsOwner ? CameraAngleType.Heal_S_P1 : CameraAngleType.Heal_S_P2, 0.12f);
        yield return CameraRests(model);
        ShowCardVFX(model, "heal_zone", card);
        SoundManager.PlayFight("trigger_heal");
    }

    private static void Send(ModelFight model, CardNodes card)
    {
        var tween = card.AddTweener<CardTweenSendToDrop>();
        var effect = ShowCardVFX(model, "heal_card", card);
        if (effect == null) return;
        GameHelper.SetParentAndResetSRT(effect.Transform, card.Transform);
        tween.Delay = 1;
    }

    public override string ToString() => $"{base.ToString()}, target:{ArrayToString(TargetIds)}, reason:{Reason}";
}
