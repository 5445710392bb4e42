namespace Client.Scenes.Fight;

/// <summary>Questions that the fight asks before it offers something.</summary>
public sealed partial class PlayerContext
{
    private readonly int[] _publicTriggerCounts = new int[5], _hiddenTriggerCounts = new int[5];

    /// <summary>Ability groups whose long ride was shown in this fight.</summary>
    public List<long> AnimationRiddenIds { get; } = [];
    public int AnimationRiddenCount => AnimationRiddenIds.Count;

    public bool RideEnable => HandUnits.Exists(unit => UnitContext.IsValid(unit) && IsSelectableHandUnit(this, unit));
    public bool AttackEnable => Array.Exists(FieldUnits, unit => UnitContext.IsValid(unit) && unit.IsAttackable);
    public bool HasIntercept => GetFieldUnitAt(CircleId.R1)?.HasInterceptSkill == true || GetFieldUnitAt(CircleId.R2)?.HasInterceptSkill == true;
    /// <summary>The next grade is in the hand: to keep the present lead would give something away.</summary>
    public bool HasBetterLead => HandUnits.Exists(unit => unit.Grade == SpearheadUnit?.Grade + 1);
    public bool CanAttackToSpearhead => SpearheadUnit != null && !HasIntercept;
    public bool CanAimAtSpearhead => CanAttackToSpearhead;
    public bool CanHealTriggerExecute => Damage > 0 && Damage >= (Oppo?.Damage ?? 0);
    /// <summary>How much damage this side can still take.</summary>
    public int Lights => MaxDamage - Damage;
    /// <summary>A player without a card left in the deck loses: people are warned, and the computer takes care.</summary>
    public bool RunsOut => LibraryUnitCount <= FightDefines.FewCards;
    public bool IsLoser => LibraryUnitCount < 1 || Damage >= MaxDamage;

    /// <summary>Assumes the worst reveals: a trigger doesn't go back under the deck, and a draw trigger takes one more card along.</summary>
    public bool MayRunOutBy(int reveals)
    {
        int[] taken = [.. LibraryUnits.Select(card => (TriggerId)card.TriggerId switch { TriggerId.None => 0, TriggerId.Draw => 2, _ => 1 })
            .OrderDescending().Take(reveals)];
        // The last card that is turned up is missing for that moment, whatever it is.
        return taken.Length > 0 && taken.Sum() + (taken[^1] == 0 ? 1 : 0) >= LibraryUnitCount;
    }

    /// <summary>Counts triggers and sentinels that everybody has seen, and the others. Nothing keeps the counts up to date: callers count first.</summary>
    public void CountTriggerAndSentinel()
    {
        Array.Clear(_publicTriggerCounts);
        Array.Clear(_hiddenTriggerCounts);
        foreach (var unit in Units)
            if (unit.IsSentinel || unit.HasTrigger) (unit.OnPublicZone ? _publicTriggerCounts : _hiddenTriggerCounts)[unit.IsSentinel ? 0 : unit.TriggerId]++;
    }

    public int GetPublicTriggerCount(int triggerId) => triggerId == 0 ? 0 : _publicTriggerCounts[triggerId];
    public int GetHiddenTriggerCount(int triggerId) => triggerId == 0 ? 0 : _hiddenTriggerCounts[triggerId];
    public int GetTotalTriggerCount(int triggerId) => GetPublicTriggerCount(triggerId) + GetHiddenTriggerCount(triggerId);
    public int GetPublicSentinelCount() => _publicTriggerCounts[0];
    public int GetHiddenSentinelCount() => _hiddenTriggerCounts[0];
    public int GetTotalSentinelCount() => GetPublicSentinelCount() + GetHiddenSentinelCount();

    public void AddAnimationRideUnit(UnitContext unit) => AnimationRiddenIds.Add(unit.AbilityGroupId);
    public bool ShouldAnimationRide(UnitContext? unit) => UnitContext.IsValid(unit) && !AnimationRiddenIds.Contains(unit.AbilityGroupId);
}
