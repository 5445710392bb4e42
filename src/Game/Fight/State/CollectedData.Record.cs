namespace Client.Scenes.Fight;

/// <summary>What commands report.</summary>
public sealed partial class CollectedData
{
    public void OnRide(UnitContext unit)
    {
        IncRide(unit.Grade);
        AddRideUnitIds(unit.Id);
    }

    private void IncRide(int grade)
    {
        if (grade < GradeMax) _rideCounts[grade]++;
    }

    private void AddRideUnitIds(long id) => _rideUnitIds = [.. _rideUnitIds, id];

    public void IncSuperiorRide(ZoneId zoneId) => _superiorRideCounts[MissionUtil.ToLocation(zoneId)]++;
    public void IncCall() => _callCount++;

    /// <param name="zoneId">Where the unit came from.</param>
    /// <param name="callUnit">The unit that was called.</param>
    /// <param name="fieldUnits">Those on the field, the called one included.</param>
    public void IncSuperiorCall(ZoneId zoneId, UnitContext callUnit, UnitContext?[] fieldUnits)
    {
        _superiorCallCounts[MissionUtil.ToLocation(zoneId)]++;
        if (Array.Exists(fieldUnits, unit => UnitContext.IsValid(unit) && unit.UniqueId != callUnit.UniqueId && unit.CardNameId == callUnit.CardNameId))
            _sCallCountOfSameName++;
    }

    public void IncCounterCharge() => _counterChargeCount++;
    public void IncCounterBlast() => _counterBlastCount++;
    public void IncSoulCharge() => _soulChargeCount++;
    public void IncSoulBlast() => _soulBlastCount++;
    public void UpdateSoulCountMax(int soulCount) => _soulCountMax = Math.Max(_soulCountMax, soulCount);

    public void IncBoost() => _boostTimes++;
    public void IncSentinel() => _sentinelTimes++;

    public void OnAttack(UnitContext attacker, UnitContext? booster)
    {
        SetLastAttackData(attacker, booster);
        IncAttack(attacker.CircleId);
        if (FightUtil.IsSpearheadCircle(attacker.CircleId)) AddShAttackPower(attacker);
    }

    private void SetLastAttackData(UnitContext attacker, UnitContext? booster)
    {
        (_lastAttackerId, PowerWhenBeforeAttack) = (attacker.Id, attacker.TotalPower);
        if (FightUtil.IsSpearheadCircle(attacker.CircleId)) _lastShAttackerBasePower = attacker.Power;
        if (UnitContext.IsValid(booster)) _lastBoosterId = booster.Id;
    }

    private void IncAttack(CircleId circle)
    {
        foreach (var counts in (ReadOnlySpan<int[]>)[_attackCountsInFight, _attackCountsInCurrentTurn])
        {
            counts[0]++;
            counts[FightUtil.IsSpearheadCircle(circle) ? 1 : 2]++;
        }
    }

    private void AddShAttackPower(UnitContext attacker) => _beforeShAttackPowers = [.. _beforeShAttackPowers, attacker.TotalPower];

    public void AddAttackPowerWhenPrevCloseStep(int power) => _attackTotalPowers = [.. _attackTotalPowers, power];
    public void ClearLastAttackData() => (PowerWhenBeforeAttack, _lastShAttackerBasePower, _lastAttackerId, _lastBoosterId) = (0, 0, 0, 0);

    public void GiveDamage(int turn)
    {
        if (_givenDamages.Length < turn) Array.Resize(ref _givenDamages, turn);
        _givenDamages[turn - 1]++;
    }

    public void IncGutsHeal(int maxDamage, int healBeforeDamage) => _gutsHeal |= maxDamage - healBeforeDamage == 1;

    public void AddRetireOppoRgWithAttack(int count) => _retireOppoRgByAttack += count;

    public void RetireRgWithAbility(FightPhase phase, UnitContext? source, UnitContext? target)
    {
        if (!UnitContext.IsValid(source) || !UnitContext.IsValid(target)) return;
        if (target.Player?.PreemptiveId != source.AbilityPlayer?.PreemptiveId) _retireOppoRgByAbility++;
        else
        {
            _retireAllyRgByAbility++;
            if (phase == FightPhase.End) _retireAllyRgOfAbilityByEndP++;
        }
    }

    /// <summary>Counts for the player who stood the unit up.</summary>
    public static void IncStandCount(FightContext context, CommandStand.StandReason reason, UnitContext stand, UnitContext? source) =>
        (UnitContext.IsValid(source) ? source.AbilityPlayer : stand.Player)?.CollectedData.IncStandCount(reason, stand.CircleId, context.InBattle);

    public void IncAbilityCounter(long unitId) => _abilityCounter.IncValues(GameData.UnitIdToCardNameId(unitId));
    public void IncAllyRgBounceWithAbility() => _bounceAllyRgByAbility++;
    public void IncAllyRgReturnWithAbility() => _returnAllyRgByAbility++;
    public void IncSendToDamageWithAbility() => _sendToDamageByAbility++;
    public void IncBindOppoHandTimes() => _bindOppoHandTimes++;
    public void IncBindOppoRgTimes() => _bindOppoUnitCount++;
    public void IncParalyze() => _paralyzeCount++;

    public void IncDraw(CommandDraw.ReasonId reason)
    {
        if (reason != CommandDraw.ReasonId.None) _drawByTriggerOrAbility++;
    }

    public void IncDriveTrigger(TriggerId id) => IncTrigger(_getDriveTriggerTimes, id);
    public void IncDamageTrigger(TriggerId id) => IncTrigger(_getDamageTriggerTimes, id);

    public void EndOfTurn()
    {
        _turnAttackCounter = [.. _turnAttackCounter, _attackCountsInCurrentTurn[0]];
        Array.Clear(_attackCountsInCurrentTurn);
        _standCounts[2] = 0;
    }

    private void IncStandCount(CommandStand.StandReason reason, CircleId circleId, bool inBattle)
    {
        _standCounts[0]++;
        _standCounts[2]++;
        if (inBattle) _standCounts[1]++;
        var byAbility = reason is CommandStand.StandReason.AbilityCost or CommandStand.StandReason.AbilityEffect;
        if (byAbility || reason == CommandStand.StandReason.Trigger) _standByTriggerOrAbility++;
        if (!byAbility) return;
        _standCountsWithAbility[0]++;
        _standCountsWithAbility[FightUtil.IsSpearheadCircle(circleId) ? 1 : 2]++;
    }

    private static void IncTrigger(int[] times, TriggerId id)
    {
        times[0]++;
        times[(int)id]++;
    }
}
