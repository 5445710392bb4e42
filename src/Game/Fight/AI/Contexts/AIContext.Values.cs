namespace Client.Scenes.Fight.AI;

/// <summary>The numbers that graphs compare.</summary>
public sealed partial class AIContext
{
    private static readonly CircleId[] Fronts = [CircleId.R1, CircleId.R2];

    private static readonly Dictionary<ContextValueForInt, Func<AIContext, int>> Values = new()
    {
        [ContextValueForInt.MyHand] = c => c.MyContext.HandUnitCount,
        [ContextValueForInt.MyDrop] = c => c.MyContext.DropUnitCount,
        [ContextValueForInt.MySoul] = c => c.MyContext.SoulUnitCount,
        [ContextValueForInt.MyDamage] = c => c.MyContext.Damage,
        [ContextValueForInt.MyCounterB] = c => CountDamage(c.MyContext, usedAsCost: true),
        [ContextValueForInt.MyDamageFaceUp] = c => CountDamage(c.MyContext, usedAsCost: false),
        [ContextValueForInt.MyDamageLeft] = c => c.MyContext.MaxDamage - c.MyContext.Damage,
        [ContextValueForInt.MySHGrade] = c => c.MyContext.SpearheadUnit?.Grade ?? 0,
        [ContextValueForInt.MyOneMoreThanSHGrade] = c => c.GetValue(ContextValueForInt.MySHGrade) + 1,
        [ContextValueForInt.MyCenterTotalPower] = c => Power(c.MyContext, CircleId.S, CircleId.R3),
        [ContextValueForInt.MySHPower] = c => Power(c.MyContext, CircleId.S),
        [ContextValueForInt.MyCenterRearPower] = c => Power(c.MyContext, CircleId.R3),
        [ContextValueForInt.MyLeftTotalPower] = c => Power(c.MyContext, CircleId.R1, CircleId.R4),
        [ContextValueForInt.MyLeftFrontPower] = c => Power(c.MyContext, CircleId.R1),
        [ContextValueForInt.MyLeftRearPower] = c => Power(c.MyContext, CircleId.R4),
        [ContextValueForInt.MyRightTotalPower] = c => Power(c.MyContext, CircleId.R2, CircleId.R5),
        [ContextValueForInt.MyRightFrontPower] = c => Power(c.MyContext, CircleId.R2),
        [ContextValueForInt.MyRightRearPower] = c => Power(c.MyContext, CircleId.R5),
        [ContextValueForInt.OppoCenterTotalPower] = c => Power(c.OppoContext, CircleId.S, CircleId.R3),
        [ContextValueForInt.OppoSHPower] = c => Power(c.OppoContext, CircleId.S),
        [ContextValueForInt.OppoCenterRearPower] = c => Power(c.OppoContext, CircleId.R3),
        [ContextValueForInt.OppoLeftTotalPower] = c => Power(c.OppoContext, CircleId.R1, CircleId.R4),
        [ContextValueForInt.OppoLeftFrontPower] = c => Power(c.OppoContext, CircleId.R1),
        [ContextValueForInt.OppoLeftRearPower] = c => Power(c.OppoContext, CircleId.R4),
        [ContextValueForInt.OppoRightTotalPower] = c => Power(c.OppoContext, CircleId.R2, CircleId.R5),
        [ContextValueForInt.OppoRightFrontPower] = c => Power(c.OppoContext, CircleId.R2),
        [ContextValueForInt.OppoRightRearPower] = c => Power(c.OppoContext, CircleId.R5),
        [ContextValueForInt.TurnCount] = c => c.TurnCount,
        [ContextValueForInt.TotalTurnCount] = c => 2 * c.TurnCount - (c.IsMyFirstAttacker ? 1 : 0),
        [ContextValueForInt.MyLibrary] = c => c.MyContext.LibraryUnitCount,
        [ContextValueForInt.MyFrontRear] = c => Count(c.MyContext, _ => true, Fronts),
        [ContextValueForInt.MyFrontIntercept] = c => Count(c.MyContext, unit => unit.HasInterceptSkill, Fronts),
        [ContextValueForInt.OppoFrontRear] = c => Count(c.OppoContext, _ => true, Fronts),
        [ContextValueForInt.OppoFrontIntercept] = c => Count(c.OppoContext, unit => unit.HasInterceptSkill, Fronts),
        [ContextValueForInt.MyStandRearguard] = c => Count(c.MyContext, unit => unit.IsStanding, CircleId.R1, CircleId.R2, CircleId.R3, CircleId.R4, CircleId.R5),
    };

    public int GetValue(ContextValueForInt key) => Values.TryGetValue(key, out var value) ? value(this) : 0;
    public long GetValue(ContextValueForLong key) => 0;

    private static int Power(PlayerContext player, params ReadOnlySpan<CircleId> circles)
    {
        var sum = 0;
        foreach (var circle in circles) sum += player.GetFieldUnitAt(circle)?.TotalPower ?? 0;
        return sum;
    }

    private static int Count(PlayerContext player, Func<UnitContext, bool> counts, params ReadOnlySpan<CircleId> circles)
    {
        var sum = 0;
        foreach (var circle in circles) sum += player.GetFieldUnitAt(circle) is { } unit && counts(unit) ? 1 : 0;
        return sum;
    }

    private static int CountDamage(PlayerContext player, bool usedAsCost) =>
        player.DamagedUnits.Count(unit => UnitContext.IsValid(unit) && unit.UsedAsCost == usedAsCost);
}
