using Plinth.Media.Middleware;

namespace Client.Scenes.Fight;

/// <summary>
/// An attack can be pulled as early as the main phase: the player aims as in battle, and is asked whether the battle may begin. The attack is kept until
/// then, and declared as if it were let go at that moment, if it is still allowed.
/// </summary>
public sealed partial class SceneFight
{
    /// <summary>The last attack, as it was before the player aimed in the main phase. The other client still has it.</summary>
    private AttackContext? _lastAttack;

    private bool AimsEarly => Context.FightPhase == FightPhase.Main;

    /// <summary>A unit is pulled towards the enemy. If it can't attack now, or in a lesson, the player is only asked whether to begin the battle.</summary>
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
    /// Reads attacks that are pulled too early: while the battle phase begins, or another attack is still running. They come next, if still possible.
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

    /// <summary>The unit was carried across the board and let go over the target.</summary>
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

    /// <summary>A tap on a unit whose attack is still waiting takes the attack back.</summary>
    private bool TakesBack(UnitContext? tapped)
    {
        if (tapped == null || !_finger.TakeBackAttack(tapped.UniqueId)) return false;
        Model!.RequestInstantMessage(InstantMessageId.AttackWaits, false, tapped.Name);
        return true;
    }

    /// <summary>A unit that is pulled from the back row sends the one in front of it.</summary>
    private static UnitContext AttackerOf(UnitContext pulled) => pulled.IsRearPlaced ? pulled.Player!.GetOppositeUnit(pulled)! : pulled;

    /// <summary>A guard is being attacked: once it has fallen, the way may be free.</summary>
    private bool MayComeFree(UnitContext? target) =>
        target is { IsTurnUnit: false, IsFrontPlaced: true } && Context.InBattleProgress
        && Attack.GetDefenceUnit() is { HasInterceptSkill: true, IsFrontPlaced: true, IsSpearhead: false };

    /// <summary>The finger lets go in the main phase.</summary>
    /// <param name="s">The stack that aimed.</param>
    /// <param name="target">Null: the finger aimed at nobody.</param>
    private void EndEarly(StateStack s, UnitContext? target)
    {
        if (target != null) AnnounceAttack(Attack.GetOffenceUnit()!, Attack.GetBoosterUnit(), target);
        Attack.Restore(_lastAttack!);
        if (Context.HasTimedOut || Gesture == null || Gesture.TargetP1.Y - Gesture.TargetP0.Y <= Forward) s.Swap(SqStateMain_Idle);
        else AskForBattle(s);
    }

    /// <summary>Null: no attack is waiting, or it is no longer possible.</summary>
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

    /// <summary>Earlier attacks have changed what this one can do. A lead unit always attacks: the cards that it turns up may still help.</summary>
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
