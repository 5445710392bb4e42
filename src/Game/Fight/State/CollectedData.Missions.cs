namespace Client.Scenes.Fight;

/// <summary>The missions of a fight. Each has a condition, which names a check, and up to three numbers for it.</summary>
public sealed partial class CollectedData
{
    private delegate bool CheckMissionDelegate(CollectedData data, FightContext context, PlayerContext player, int p1, int p2, int p3);

    private static readonly Dictionary<int, CheckMissionDelegate> CheckMissionDelegates = new()
    {
        [1] = (d, _, _, grade, count, _) => At(d._rideCounts, grade) >= count,
        [2] = Winning((d, _, _, grade, _, _) => At(d._rideCounts, grade) == 0),
        [3] = (d, _, _, name, _, _) => Array.Exists(d._rideUnitIds, id => GameData.UnitIdToCardNameId(id) == name),
        [4] = (d, _, _, count, _, _) => d._callCount >= count,
        [5] = (d, _, _, duration, count, _) => At(d._standCounts, duration) >= count,
        [6] = (d, _, _, place, count, _) => At(d._standCountsWithAbility, place) >= count,
        [7] = (d, _, _, duration, place, count) => At(duration == 0 ? d._attackCountsInFight : d._attackCountsInCurrentTurn, place) >= count,
        [8] = (d, _, _, count, _, _) => d._counterChargeCount >= count,
        [9] = (d, _, _, count, _, _) => d._counterBlastCount >= count,
        [10] = Winning((d, _, _, _, _, _) => d._counterBlastCount == 0),
        [11] = (d, _, _, count, _, _) => d._soulCountMax >= count,
        [13] = (d, _, _, count, _, _) => d._soulBlastCount >= count,
        [14] = Winning((d, _, _, _, _, _) => d._soulBlastCount == 0),
        [15] = (d, _, _, trigger, count, _) => At(d._getDamageTriggerTimes, trigger) + At(d._getDriveTriggerTimes, trigger) >= count,
        [16] = Winning((d, _, _, damage, _, _) => d._finishDamage == damage),
        [17] = (d, _, _, count, _, _) => d._boostTimes == count,
        [18] = Winning((d, _, _, name, _, _) => d.LastAttackerIs(name)),
        [19] = Winning((d, _, _, name, _, _) => d._lastBoosterId == 0 && d.LastAttackerIs(name)),
        [20] = Winning((d, _, _, power, _, _) => d._lastShAttackerBasePower == power),
        [21] = (d, _, _, count, _, _) => d._sentinelTimes >= count,
        [22] = (d, _, _, name, count, _) => d._abilityCounter.GetCount(name) >= count,
        [23] = (d, _, _, count, _, _) => d._bindOppoHandTimes >= count,
        [301] = Winning((_, _, player, clan, _, _) => clan == 0 || player.Settings?.ClanId == clan),
        [302] = Winning((_, _, player, damage, _, _) => player.Damage <= damage),
        [303] = Winning((_, context, _, turn, _, _) => context.TurnCount <= turn),
    };

    /// <summary>Raised when a mission is achieved, during the fight or at its end.</summary>
    public event Action<long>? OnMissionAchieved;

    /// <summary>Called after every check timing and at the end. What has been achieved stays achieved.</summary>
    public void CheckMissions(FightContext context, PlayerContext player)
    {
        for (var i = 0; i < AchievedMissions.Length && i < context.Missions.Length; i++)
        {
            var mission = context.Missions[i];
            if (AchievedMissions[i] || mission.Id <= 0) continue;
            if (GameData.MissionTable?[mission.Id] is not { } record) mission.Id = 0;
            else if (CheckMissionDelegates.TryGetValue(record.Condition, out var check)
                && check(this, context, player, Parameter(record.SubCondition, 0), Parameter(record.SubCondition, 1), Parameter(record.SubCondition, 2)))
            {
                AchievedMissions[i] = true;
                if (DebugOptions.GetFightCollectedLog) Log.Info($"Mission {mission.Id} is reached: {GameData.GetMissionCondition(mission.Id)}");
                OnMissionAchieved?.Invoke(mission.Id);
            }
        }
    }

    private bool LastAttackerIs(int name) => _lastAttackerId != 0 && GameData.UnitIdToCardNameId(_lastAttackerId) == name;

    /// <summary>During the fight nobody has won yet: these can pass only at its end.</summary>
    private static CheckMissionDelegate Winning(CheckMissionDelegate check) =>
        (data, context, player, p1, p2, p3) => MissionUtil.IsWinning(context, player.PreemptiveId) && check(data, context, player, p1, p2, p3);

    /// <summary>Null compares false with everything: a number that names no counter fails its check.</summary>
    private static int? At(int[] counts, int index) => index >= 0 && index < counts.Length ? counts[index] : null;
    private static int Parameter(long[] values, int index) => index < values.Length ? (int)values[index] : 0;
}
