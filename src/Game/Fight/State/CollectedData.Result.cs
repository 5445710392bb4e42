namespace Client.Scenes.Fight;

/// <summary>What is reported to the server and the result screen.</summary>
public sealed partial class CollectedData
{
    private bool _applied;
    private FightType _fightType;
    private string _fightSessionId = "";
    private int _finishDamage, _turnCount, _judgement;
    private JudgeReason _judgeReason;
    private int[] _achievedShpIds = [];
    private long[] _achievedMissionIds = [];
    private bool[] _achievedMissions = new bool[3];

    public bool Applied => _applied;
    public FightType FightType { get => _fightType; set => _fightType = value; }
    public string FightSessionId { get => _fightSessionId; set => _fightSessionId = value; }
    public int Damage => _finishDamage;
    public int TurnCount { get => _turnCount; set => _turnCount = value; }
    /// <summary>1 won, -1 lost, 0 a draw.</summary>
    public int Judgement { get => _judgement; set => _judgement = value; }
    public JudgeReason JudgeReason { get => _judgeReason; set => _judgeReason = value; }
    public int TimeOutContinuous { get; set; }
    /// <summary>The achievements, which earn points.</summary>
    public int[] AchievedShpIds { get => _achievedShpIds; set => _achievedShpIds = value; }
    public long[] AchievedMissionIds { get => _achievedMissionIds; set => _achievedMissionIds = value; }
    /// <summary>By place in the fight's list of missions.</summary>
    public bool[] AchievedMissions => _achievedMissions;

    public bool IsWinner => _judgement > 0;
    public bool IsLoser => _judgement < 0;
    public bool IsRetire => IsLoser && _judgeReason == JudgeReason.GiveUp;
    public bool IsTimeOut => IsLoser && _judgeReason == JudgeReason.TimeOut;

    public long[] RideUnitIds => _rideUnitIds;
    public int[] AttackPowers => _attackTotalPowers;
    public int[] ShAttackPowersNoBoost => _beforeShAttackPowers;
    public int[] DriveCheckTriggers => _getDriveTriggerTimes;
    public int[] DamageCheckTriggers => _getDamageTriggerTimes;
    public int RetireOppoCount => _retireOppoRgByAbility + _retireOppoRgByAttack;
    public int GivenOppoDamage => _givenDamages.Sum();

    /// <summary>33 counters in the order that the server expects.</summary>
    public long[] Times =>
    [
        _superiorCallCounts[1], _superiorCallCounts[2], _superiorCallCounts[3], _superiorCallCounts[6], _superiorCallCounts[4], _superiorCallCounts[7], _superiorCallCounts[8], _sCallCountOfSameName,
        _drawByTriggerOrAbility, _standByTriggerOrAbility, _retireOppoRgByAbility, RetireOppoCount, _bounceAllyRgByAbility, _retireAllyRgByAbility, _returnAllyRgByAbility,
        _soulChargeCount, _soulBlastCount, _counterChargeCount, _counterBlastCount, _sendToDamageByAbility, _retireAllyRgOfAbilityByEndP, _lockCount, _bindOppoUnitCount, _paralyzeCount, _sentinelTimes,
        .. Enumerable.Range(2, 6).Select(attacks => (long)_turnAttackCounter.Count(count => count >= attacks)),
        GivenOppoDamage, TimeOutContinuous,
    ];

    /// <summary>Sums the fight up, once.</summary>
    public void Apply(FightContext context, PlayerContext player)
    {
        if (_applied) return;
        _applied = true;
        (_fightType, _fightSessionId) = (context.FightType, player.Settings?.SessionId ?? "");
        (_finishDamage, _turnCount, TimeOutContinuous) = (player.Damage, context.TurnCount, player.TimeOutContinuous);
        (_judgement, _judgeReason) = (player.PreemptiveId == 0 ? Math.Sign(context.Judgement) : -Math.Sign(context.Judgement), context.JudgeReason);
        _achievedShpIds = [.. Achievements(player).Where(row => row.Achieved).Select(row => row.Id)];
        CheckMissions(context, player);
        _achievedMissionIds = [.. _achievedMissionIds, .. context.Missions.Where((_, i) => i < _achievedMissions.Length && _achievedMissions[i])
            .Select(mission => mission.Id)];
    }

    private (int Id, bool Achieved)[] Achievements(PlayerContext player)
    {
        var outcome = _fightType == FightType.Rank ? 11 : 14;
        var strongest = _attackTotalPowers.DefaultIfEmpty().Max();
        return
        [
            (outcome, IsWinner), (outcome + 1, IsLoser), (outcome + 2, _judgement == 0),
            (21, IsWinner && player.MaxDamage == player.Damage + 1),
            (31, IsWinner && _getDriveTriggerTimes[0] + _getDamageTriggerTimes[0] == 0),
            (41, IsWinner && _boostTimes == 0),
            (51, IsWinner && player.Damage == 0),
            (61, strongest >= 20000), (62, strongest >= 25000),
            (71, _givenDamages.DefaultIfEmpty().Max() >= 4),
            (81, _gutsHeal), (91, _sentinelTimes > 0),
            (101, RetireOppoCount >= 3), (102, RetireOppoCount >= 5), (103, RetireOppoCount >= 7),
            (111, _soulBlastCount > 0), (121, _counterBlastCount > 0), (131, _soulChargeCount > 0), (141, _counterChargeCount > 0),
            (151, _superiorRideCounts.Sum() > 0), (161, _superiorCallCounts.Sum() > 0),
        ];
    }

    private void ResultFields(IForm f)
    {
        f.Bool("Applied", ref _applied);
        f.Enum("FightType", ref _fightType);
        f.Text("FightSessionId", ref _fightSessionId);
        f.Int("_finishDamage", ref _finishDamage);
        f.Int("TurnCount", ref _turnCount);
        f.Int("Judgement", ref _judgement);
        f.Enum("JudgeReason", ref _judgeReason);
        f.Ints("AchievedShpIds", ref _achievedShpIds);
        f.Longs("AchievedMissionIds", ref _achievedMissionIds);
        f.Slots("AchievedMissions", ref _achievedMissions);
    }
}
