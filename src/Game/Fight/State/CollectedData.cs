namespace Client.Scenes.Fight;

/// <summary>One side's statistics: commands feed them, missions and the result read them.</summary>
public sealed partial class CollectedData
{
    /// <summary>The attacker's power when the attack was made; 0 after the battle.</summary>
    public int PowerWhenBeforeAttack { get; set; }

    public void OnRide(UnitContext unit) => NotBuilt.Answer();
    public void IncSuperiorRide(ZoneId zoneId) => NotBuilt.Answer();
    public void IncCall() => NotBuilt.Answer();
    public void IncSuperiorCall(ZoneId zoneId, UnitContext callUnit, UnitContext?[] fieldUnits) => NotBuilt.Answer();
    public void IncCounterCharge() => NotBuilt.Answer();
    public void IncCounterBlast() => NotBuilt.Answer();
    public void IncSoulCharge() => NotBuilt.Answer();
    public void IncSoulBlast() => NotBuilt.Answer();
    public void IncBoost() => NotBuilt.Answer();
    public void OnAttack(UnitContext attacker, UnitContext? booster) => NotBuilt.Answer();
    public void AddAttackPowerWhenPrevCloseStep(int power) => NotBuilt.Answer();
    public void ClearLastAttackData() => NotBuilt.Answer();
    public void GiveDamage(int turn) => NotBuilt.Answer();
    public void AddRetireOppoRgWithAttack(int count) => NotBuilt.Answer();
    public void RetireRgWithAbility(FightPhase phase, UnitContext? source, UnitContext? target) => NotBuilt.Answer();
    public void IncSentinel() => NotBuilt.Answer();
    public void IncGutsHeal(int maxDamage, int healBeforeDamage) => NotBuilt.Answer();
    public static void IncStandCount(FightContext context, CommandStand.StandReason reason, UnitContext stand, UnitContext? source) => NotBuilt.Answer();
    public void UpdateSoulCountMax(int soulCount) => NotBuilt.Answer();
    public void IncAbilityCounter(long unitId) => NotBuilt.Answer();
    public void IncAllyRgBounceWithAbility() => NotBuilt.Answer();
    public void IncAllyRgReturnWithAbility() => NotBuilt.Answer();
    public void IncSendToDamageWithAbility() => NotBuilt.Answer();
    public void IncBindOppoHandTimes() => NotBuilt.Answer();
    public void IncBindOppoRgTimes() => NotBuilt.Answer();
    public void IncParalyze() => NotBuilt.Answer();
    public void IncDraw(CommandDraw.ReasonId reason) => NotBuilt.Answer();
    public void IncDriveTrigger(TriggerId id) => NotBuilt.Answer();
    public void IncDamageTrigger(TriggerId id) => NotBuilt.Answer();
    public void EndOfTurn() => NotBuilt.Answer();

    public void CheckMissions(FightContext context, PlayerContext player) => NotBuilt.Answer();
    /// <summary>Sums the fight up, once.</summary>
    public void Apply(FightContext context, PlayerContext player) => NotBuilt.Answer();
}
