using Plinth.Media.Middleware;

namespace Client.Scenes.Fight;

/// <summary>
/// Who pulls an attack in the main phase aims as in battle, and is asked whether that may begin. The attack is kept until then: it is declared as if it were
/// let go at that moment, if it still may be.
/// </summary>
public sealed partial class SceneFight
{
    /// <summary>What the fight knew of the last attack before somebody aimed in the main phase. The other client still knows it.</summary>
    private AttackContext? _lastAttack;

    private bool AimsEarly => Context.FightPhase == FightPhase.Main;

    /// <summary>Pulled towards the enemy. Who can't attack now, or is taught, is only asked for the battle.</summary>
    private StateStackResult PullEarly(StateStack s, CardNodes card)
    {
        if (Context.IsTutorialFight || FightUtil.IsFirstFighterAndFirstTurn(Context) || card.Unit is not { } unit || WhyNotPulled(unit) != null)
        {
            AskForBattle(s);
            return StateStackResult.Yield;
        }

        _lastAttack = Attack.CopyTo(Context);
        (DraggingCard, SelectedCard, BrowsingCard) = (null, card, null);
        return Aim(s, unit);
    }

    /// <summary>
    /// Reads attacks that are pulled too early: while the battle phase begins, or another attack still runs. They come next, if they still can.
    /// </summary>
    private void ReadAttackAhead()
    {
        if (Gesture == null || !MayAnnounce) return;
        if (Context.TurnProgress is < TurnProgressId.MainPhase_End or > TurnProgressId.Battle_End) return;
        if (IsAsking && !(Gesture.Done && AwaitsDeed)) return;
        Begin(Context.TurnPlayer, _battleTouch ??= new(this));
        if (!Gesture.Done) return;
        if (!AwaitsDeed && BrowsingCard == null) SelectedCard = null;
        var target = BoardTouch.FieldCard(GetMeant(Gesture.P1))?.Unit;
        if (_finger.Held?.Unit is not { ZoneId: ZoneId.Field } unit || target is not { IsTurnUnit: false }) return;
        if (!KeepEarly(unit, target) || AwaitsDeed) return;
        SoundManager.PlayFight("over_circle");
        var whom = target.IsSpearhead ? GameData.GetLocalizedText("FIGHT-IM_ATTACKSNEXT_LEAD") : target.Name;
        Model!.RequestInstantMessage(InstantMessageId.AttacksNext, false, AttackerOf(unit).Name, whom);
    }

    /// <summary>A unit was carried across the board and let go over this one.</summary>
    private bool KeepEarly(UnitContext unit, UnitContext? target)
    {
        if (Context.IsTutorialFight || WhyNotPulled(unit) != null) return false;
        var offence = AttackerOf(unit);
        if (!UnitContext.CanAim(offence, target) && !MayComeFree(target)) return false;
        AnnounceAttack(offence, unit.IsRearPlaced ? unit : null, target!);
        return true;
    }

    private void AnnounceAttack(UnitContext offence, UnitContext? booster, UnitContext target) =>
        _finger.Announce(new EarlyAttack(offence.UniqueId, FightUtil.ToUniqueId(booster), target.UniqueId, Lacks(offence, booster, target)));

    /// <summary>Who is tapped while his attack still waits makes none.</summary>
    private bool TakesBack(UnitContext? tapped)
    {
        if (tapped == null || !_finger.TakeBackAttack(tapped.UniqueId)) return false;
        Model!.RequestInstantMessage(InstantMessageId.AttackWaits, false, tapped.Name);
        return true;
    }

    /// <summary>Who is pulled from the back row sends the unit in front of it.</summary>
    private static UnitContext AttackerOf(UnitContext pulled) => pulled.IsRearPlaced ? pulled.Player!.GetOppositeUnit(pulled)! : pulled;

    /// <summary>A guard is being attacked: without it the way may be open.</summary>
    private bool MayComeFree(UnitContext? target) =>
        target is { IsTurnUnit: false, IsFrontPlaced: true } && Context.InBattleProgress
        && Attack.GetDefenceUnit() is { HasInterceptSkill: true, IsFrontPlaced: true, IsSpearhead: false };

    /// <summary>The finger lets go in the main phase.</summary>
    /// <param name="s">Where it aimed.</param>
    /// <param name="target">Null: at nobody.</param>
    private void EndEarly(StateStack s, UnitContext? target)
    {
        if (target != null) AnnounceAttack(Attack.GetOffenceUnit()!, Attack.GetBoosterUnit(), target);
        Attack.Restore(_lastAttack!);
        if (Context.HasTimedOut || Gesture == null || Gesture.TargetP1.Y - Gesture.TargetP0.Y <= Forward) s.Swap(SqStateMain_Idle);
        else AskForBattle(s);
    }

    /// <summary>Null: there is none, or it may not be any more.</summary>
    private StateStackResult? DeclareEarly(StateStack s)
    {
        if (_finger.NextAttack() is not { } early) return null;
        Model!.TryHideInstantMessage(InstantMessageId.AttacksNext);
        var (offence, booster, defence) = (Context.UniqueIdToUnit(early.Offence), Context.UniqueIdToUnit(early.Booster), Context.UniqueIdToUnit(early.Defence));
        if (!UnitContext.IsValid(offence) || !offence.IsAttackable) return null;
        if (!UnitContext.CanAim(offence, defence))
        {
            if (defence?.ZoneId != ZoneId.Field) Model!.RequestInstantMessage(InstantMessageId.TargetGone, false);
            else InstantMessageHelper.TryRequestWhenCanNotAttack(Model!, offence, defence);
            return null;
        }

        if (booster != FightUtil.HelperOf(offence)) booster = null;
        if (IsRegretted(early, offence, booster, defence!))
        {
            Model.RequestInstantMessage(InstantMessageId.WouldMissNow, false, offence.Name);
            return null;
        }

        Attack.Initialize();
        Attack.SetOffenceUnit(offence);
        Attack.SetBoosterUnit(booster);
        return Declare(s, defence!);
    }

    /// <summary>The attack before has changed what this one can do. A lead's cards may still help it.</summary>
    private bool IsRegretted(EarlyAttack early, UnitContext offence, UnitContext? booster, UnitContext defence)
    {
        var lacks = Lacks(offence, booster, defence);
        if (lacks <= 0 || offence.IsSpearhead) return false;
        var forecast = AttackForecast.Of(Context, offence, booster, defence);
        return early.IsRegretted(lacks, forecast.Offence + forecast.Chance - forecast.Defence);
    }

    /// <summary>The power that is missing for a hit, before abilities.</summary>
    private static int Lacks(UnitContext offence, UnitContext? booster, UnitContext target) =>
        FightUtil.GetDefencePower(target) - FightUtil.GetOffencePower(offence, booster);
}
