namespace Client.Scenes.Fight.AI;

/// <summary>How much the computer wants a card somewhere, and in which order it looks at candidates.</summary>
public static class AIHelper
{
    private delegate int Score(UnitContext unit, CircleId circle, AIContext context);

    /// <summary>One saves the last light, and another can pay for it. Only further ones may be called.</summary>
    private const int KeptSentinels = 2;

    /// <summary>The highest first; equal ones keep their order.</summary>
    private static readonly Dictionary<UnitSorting, Score> Scores = new()
    {
        [UnitSorting.HighPower] = (unit, _, _) => unit.TotalPower,
        [UnitSorting.LowPower] = (unit, _, _) => -unit.TotalPower,
        [UnitSorting.Grade2] = First(unit => GetCorrectionGrade(unit) == 2),
        [UnitSorting.Grade3] = First(unit => GetCorrectionGrade(unit) == 3),
        [UnitSorting.HighGrade] = (unit, _, _) => GetCorrectionGrade(unit),
        [UnitSorting.LowGrade] = (unit, _, _) => -GetCorrectionGrade(unit),
        [UnitSorting.CircleSH] = First(unit => unit.CircleId == CircleId.S),
        [UnitSorting.CircleR1] = First(unit => unit.CircleId == CircleId.R1),
        [UnitSorting.CircleR2] = First(unit => unit.CircleId == CircleId.R2),
        [UnitSorting.CircleR3] = First(unit => unit.CircleId == CircleId.R3),
        [UnitSorting.CircleR4] = First(unit => unit.CircleId == CircleId.R4),
        [UnitSorting.CircleR5] = First(unit => unit.CircleId == CircleId.R5),
        [UnitSorting.InterceptActivate] = First(unit => unit.IsFrontPlaced && unit.HasInterceptSkill),
        [UnitSorting.Sentinel] = First(unit => unit.IsSentinel),
        [UnitSorting.NotSentinel] = First(unit => !unit.IsSentinel),
        [UnitSorting.FrontPlaced] = First(unit => unit.IsFrontPlaced),
        [UnitSorting.RearPlaced] = First(unit => !unit.IsFrontPlaced),
        [UnitSorting.CpuRide] = (unit, _, context) => CalcForecastRidePoint(unit, context),
        [UnitSorting.CpuRideInverse] = (unit, _, context) => -CalcForecastRidePoint(unit, context),
        [UnitSorting.Resting] = First(unit => unit.IsResting),
        [UnitSorting.Standing] = First(unit => unit.IsStanding),
        [UnitSorting.BoostActivate] = First(unit => !unit.IsFrontPlaced && unit.HasBoostSkill),
        [UnitSorting.HasInterceptSkill] = First(unit => unit.HasInterceptSkill),
        [UnitSorting.HasBoostSkill] = First(unit => unit.HasBoostSkill),
        [UnitSorting.CpuCall] = CalcForecastCpuCall,
        [UnitSorting.CpuCallInverse] = (unit, circle, context) => -CalcForecastCpuCall(unit, circle, context),
        [UnitSorting.HasNotInterceptSkill] = First(unit => !unit.HasInterceptSkill),
        [UnitSorting.StandTrigger] = First(unit => unit.TriggerId == (byte)TriggerId.Stand),
    };

    /// <summary>A new list. The first key decides; each later one only breaks ties. Empty places are left out.</summary>
    public static List<UnitContext> SortingUnits(IEnumerable<UnitContext?>? units, CircleId circle, AIContext context, UnitSorting[] keys)
    {
        List<UnitContext> candidates = [.. (units ?? []).OfType<UnitContext>()];
        if (candidates.Count < 2 || keys.Length == 0) return candidates;
        var sorted = candidates.OrderByDescending(By(keys[0]));
        foreach (var key in keys.AsSpan(1)) sorted = sorted.ThenByDescending(By(key));
        return [.. sorted];

        Func<UnitContext, int> By(UnitSorting key)
        {
            var score = Scores[key];
            return unit => score(unit, circle, context);
        }
    }

    public static int CalcForecastRidePoint(UnitContext unit, AIContext context) =>
        unit.CpuRide + CorrectPointCalculator.GetAddPoint(unit.RidePointCorrectionId, unit, CircleId.S, context);

    /// <summary>Without a circle only the power counts.</summary>
    public static int CalcForecastCpuCall(UnitContext unit, CircleId circle, AIContext context) =>
        circle == CircleId.None ? unit.TotalPower
        : FightUtil.IsFrontCircle(circle) ? unit.CpuCall + CorrectPointCalculator.GetAddPoint(unit.CallPowerCorrectionId, unit, circle, context)
        : unit.CpuBoost + CorrectPointCalculator.GetAddPoint(unit.BoostPowerCorrectionId, unit, circle, context);

    /// <summary>The grade that the computer assumes for a card in the current phase.</summary>
    public static int GetCorrectionGrade(UnitContext unit)
    {
        var rows = GameData.PhaseAICorrectionGradeTable?.Records;
        for (var i = 0; i < rows?.Count; i++)
            if (rows[i].Id == unit.Id && rows[i].PhaseType == (int)AIPhaseController.PhaseType) return rows[i].CorrectionGrade;
        return unit.Grade;
    }

    public static bool CanCall(AIContext context, UnitContext unit) => GetCorrectionGrade(unit) <= context.GetValue(ContextValueForInt.MySHGrade)
        && (!unit.IsSentinel || context.MyContext.HandUnits.Count(card => card.IsSentinel) > KeptSentinels)
        && !(context.MyContext.RunsOut
            && Array.Exists(unit.GetAbilityIds(), id => new AbilityContext(unit, id, 0) is { IsMust: true, Trigger.Type: TriggerType.Appear } arrival
                && Bargain.TakesCards(arrival)));

    private static Score First(Func<UnitContext, bool> trait) => (unit, _, _) => trait(unit) ? 1 : 0;
}
