namespace Client.Scenes.Fight;

/// <summary>One side's statistics of a fight: commands feed them, missions and the result read them. Only the current turn's counters are ever reset.</summary>
public sealed partial class CollectedData : IFormed
{
    private const int GradeMax = 4, TriggerMax = 5, DurationMax = 3, PlaceMax = 3, LocationMax = 9;

    // By grade.
    private readonly int[] _rideCounts = new int[GradeMax];
    private long[] _rideUnitIds = [];
    private int _callCount;
    // In the fight, in battles, in this turn.
    private readonly int[] _standCounts = new int[DurationMax];
    // Anywhere, on the lead circle, on the others.
    private readonly int[] _standCountsWithAbility = new int[PlaceMax], _attackCountsInFight = new int[PlaceMax], _attackCountsInCurrentTurn = new int[PlaceMax];
    private int _counterChargeCount, _counterBlastCount, _soulCountMax, _soulChargeCount, _soulBlastCount;
    // All, then by TriggerId.
    private readonly int[] _getDriveTriggerTimes = new int[TriggerMax], _getDamageTriggerTimes = new int[TriggerMax];
    private int _boostTimes, _sentinelTimes;
    private long _lastAttackerId, _lastBoosterId;
    private int _lastShAttackerBasePower;
    private readonly IntTable _abilityCounter = new();
    // By MissionUtil.ToLocation.
    private readonly int[] _superiorCallCounts = new int[LocationMax], _superiorRideCounts = new int[LocationMax];
    private int _sCallCountOfSameName, _drawByTriggerOrAbility, _standByTriggerOrAbility;
    private int _retireOppoRgByAbility, _retireOppoRgByAttack, _retireAllyRgByAbility, _retireAllyRgOfAbilityByEndP;
    private int _bounceAllyRgByAbility, _returnAllyRgByAbility, _sendToDamageByAbility;
    private int _lockCount, _paralyzeCount, _bindOppoHandTimes, _bindOppoUnitCount;
    private int[] _turnAttackCounter = [], _attackTotalPowers = [], _beforeShAttackPowers = [];
    // By turn, from the first.
    private int[] _givenDamages = [];
    private bool _gutsHeal;

    /// <summary>The attacker's power when the attack was made; 0 after the battle.</summary>
    public int PowerWhenBeforeAttack { get; set; }

    public CollectedData Copy()
    {
        var (copy, bytes) = (new CollectedData(), new byte[256]);
        ByteWriter.Write(ref bytes, 0, Fields);
        copy.Fields(new ByteReader(bytes));
        return copy;
    }

    /// <summary>The odd keys are those of stored fights.</summary>
    public void Fields(IForm f)
    {
        ResultFields(f);
        f.Slots("_rideCounts", _rideCounts);
        f.Longs("_rideUnitIds", ref _rideUnitIds);
        f.Int("_callCount", ref _callCount);
        f.Slots("_standCounts", _standCounts);
        f.Slots("_standCountsWithAbility", _standCountsWithAbility);
        f.Slots("_attackCountsInFight", _attackCountsInFight);
        f.Slots("_attackCountsInCurrentTurn", _attackCountsInCurrentTurn);
        f.Int("_counterChargeCount", ref _counterChargeCount);
        f.Int("_counterBlastCount", ref _counterBlastCount);
        f.Int("_soulCountMax", ref _soulCountMax);
        f.Int("_soulBlastCount", ref _soulBlastCount);
        f.Slots("_getDriveTriggerTimes", _getDriveTriggerTimes);
        f.Slots("_getDamageTriggerTimes", _getDamageTriggerTimes);
        f.Int("_boostTimes", ref _boostTimes);
        f.Long("_lastAttackerId", ref _lastAttackerId);
        f.Long("_lastBoosterId", ref _lastBoosterId);
        f.Int("_lastShAttackerBasePower", ref _lastShAttackerBasePower);
        f.Int("_sentinelTimes", ref _sentinelTimes);
        _abilityCounter.Fields(f);
        f.Int("_bindOppoHandTimes", ref _bindOppoHandTimes);
        f.Slots("_superiorCallCounts", _superiorCallCounts);
        f.Int("_drawByTriggerOrAbility", ref _drawByTriggerOrAbility);
        f.Int("_standByTriggerOrAbility", ref _standByTriggerOrAbility);
        f.Int("_retireOppoRgByAbility", ref _retireOppoRgByAbility);
        f.Int("_bounceAllyRgByAbility", ref _bounceAllyRgByAbility);
        f.Int("_retireAllyRgByAbility", ref _retireAllyRgByAbility);
        f.Int("_soulChargeCount", ref _soulChargeCount);
        f.Int("_returnAllyRgByAbility", ref _returnAllyRgByAbility);
        f.Int("_sendToDamageByAbility", ref _sendToDamageByAbility);
        f.Int("_retireAllyRgOfAbilityByEndP", ref _retireAllyRgOfAbilityByEndP);
        f.Ints("_turnAttackCounter", ref _turnAttackCounter);
        f.Int("_sCallCountOfSameName", ref _sCallCountOfSameName);
        f.Int("_lockCount", ref _lockCount);
        f.Int("_bindOppoUnitCount", ref _bindOppoUnitCount);
        f.Int("_paralyzeCount", ref _paralyzeCount);
        f.Ints("_attackTotalPowers", ref _attackTotalPowers);
        f.Ints("_beforeShAttackPowers", ref _beforeShAttackPowers);
        f.Ints("_givenDamages", ref _givenDamages);
        f.Bool("_gutsHeal", ref _gutsHeal);
        f.Int("_retireOppoRgByAttack", ref _retireOppoRgByAttack);
        f.Slots("_superiorRideCounts", _superiorRideCounts);
        PowerWhenBeforeAttack = f.Int("PowerWhenBeforeAttack", PowerWhenBeforeAttack);
    }
}
