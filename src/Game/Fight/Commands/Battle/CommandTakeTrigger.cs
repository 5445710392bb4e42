namespace Client.Scenes.Fight;

/// <summary>Reveals the top card of a library in a drive check or a damage check.</summary>
public sealed partial class CommandTakeTrigger : CommandBase
{
    private const float Glimpse = 0.2f;

    public int PreemptiveId = -1;
    public bool IsDriveTrigger = true;
    public TriggerId TriggerId;
    public int DriveTimes;

    public CommandTakeTrigger() { }
    public CommandTakeTrigger(int preemptiveId, TriggerId triggerId, int driveTimes) =>
        (PreemptiveId, TriggerId, DriveTimes) = (preemptiveId, triggerId, driveTimes);
    public CommandTakeTrigger(int preemptiveId, TriggerId triggerId) => (PreemptiveId, TriggerId, IsDriveTrigger) = (preemptiveId, triggerId, false);

    public override CommandId Id => CommandId.TakeTrigger;
    public bool IsDamageTrigger { get => !IsDriveTrigger; set => IsDriveTrigger = !value; }
    public bool IsHealTrigger => TriggerId == TriggerId.Heal;

    protected override void Fields(IForm f)
    {
        f.Int("PreemptiveId", ref PreemptiveId);
        f.Bool("IsDriveTrigger", ref IsDriveTrigger);
        f.Enum("TriggerId", ref TriggerId);
        f.Int("DriveTimes", ref DriveTimes);
    }

    public override IEnumerator ExecuteCoroutine(ModelFight model, FightContext context, StateStack state)
    {
        if (context.PreemptiveIdToPlayer(PreemptiveId) is not { } player) yield break;
        if (IsDriveTrigger) CountDriveCheck(context.AttackContext, player);
        else ConsumeDamage(context, player);
        // That hint is wrong here: a card turned up for damage goes elsewhere.
        if (IsDamageTrigger) model.StopExplaining(InterfaceInfo.Told_NoSign);
        // A drive check belongs to its attack: the two who fight stay in view.
        if (IsDamageTrigger) model.ResetCameraAngleByPhase(0.2f);
        if (player.TakeUnitFromLibrary() is not { } unit) yield break;

        var card = model.NewCard(unit)!;
        card.SetRaycastTarget(false);
        model.DelCard(player.SetTriggerCard(card));
        IInduction[] inductions = [new InductionDriveCheckReveal(unit, PreemptiveId)];
        if (IsDriveTrigger) yield return CoVFXPlayingFromFieldUnits(model, VFXTiming.B_TriggerCheck, inductions);
        var isDecisive = IsDamageTrigger && IsNearDefeat(player);
        if (isDecisive) card.AddTweener<CardTween6HitTakeTrigger>().IsHeal = IsHealTrigger;
        else card.AddTweener<CardTweenTakeTrigger>();
        yield return Arrival(card);
        player.SetTriggerUnit(unit);
        if (IsDriveTrigger) yield return CoVFXPlayingFromFieldUnits(model, VFXTiming.A_TriggerCheck, inductions);
        TryShowMessageWhenLibraryCardMove(player, model);

        if (unit.HasTrigger)
        {
            if (IsDriveTrigger) player.CollectedData.IncDriveTrigger(TriggerId);
            else player.CollectedData.IncDamageTrigger(TriggerId);
            // Only a heal trigger can still turn the last damage away.
            if (!isDecisive || IsHealTrigger) yield return ShowTrigger(model, player, card);
        }
        else
        {
            if (IsDriveTrigger) CalmDown(player);
            // Otherwise it would be gone before anybody could read it.
            if (context.WillExecActing) yield return Pause(context, context.IsTutorialFight ? 1.6f : 0.55f);
            // At the highest speed one large card after another would flash more than three times a second.
            else yield return SharedCoroutines.WaitForSeconds(Glimpse);
        }

        var texts = IsDriveTrigger ? DriveLogTexts : DamageLogTexts;
        Add1UnitLog(model.LogManager, player, texts[unit.HasTrigger && Enum.IsDefined(TriggerId) ? (int)TriggerId : 0], unit, -1);
        if (IsDriveTrigger) AddInductions(context, new InductionDriveCheckReveal(unit, PreemptiveId));
    }

    private void CountDriveCheck(AttackContext attack, PlayerContext player)
    {
        attack.SetDriveTimes(DriveTimes);
        attack.IncCheckCount();
        var label = DriveTimes <= 1 ? "DriveCheck" : attack.CheckCount switch { 1 => "FirstCheck", 2 => "SecondCheck", 3 => "ThirdCheck", _ => null };
        if (label != null) FightUtil.FightVoicePlay(player, label);
    }

    private static void ConsumeDamage(FightContext context, PlayerContext player)
    {
        SetEmotionExpression(player, context.IsTutorialFight && !player.IsOwner ? UIEmotion.Expression.Normal : UIEmotion.Expression.Damage);
        if (player.SpearheadUnit is not { } lead) return;
        lead.ConsumeDamage();
        if (lead.ConsumedDamage == 1) FightUtil.FightVoicePlay(player, player.Damage < 2 ? "DamageCheckFirst" : context.NonTurnPlayer.Damage < 4 ? "DamageCheckSecond" : "DamageCheckThird");
    }

    private static bool IsNearDefeat(PlayerContext player) => player.Damage >= player.MaxDamage - 1;

    public override string ToString() => $"{base.ToString()}, drive?:{IsDriveTrigger}, trigger:{TriggerId}";
}
