using Client.DataModel.Tables;

namespace Client.Scenes.FightResult;

/// <summary>How far a fight carries on an event's story. Gauges are fractions of the way from one level to the next.</summary>
/// <param name="Level">The level that the story has reached.</param>
/// <param name="From">The gauge before the fight.</param>
/// <param name="To">The gauge afterwards. At a new level the gauge fills up first, and then shows this.</param>
public readonly record struct StoryStep(int Level, float From, float To)
{
    /// <param name="levels">The event's levels, in any order.</param>
    /// <param name="level">Before the fight.</param>
    /// <param name="points">Before the fight.</param>
    /// <param name="gain">What the fight has given.</param>
    /// <returns>Null for an event that has no such level.</returns>
    public static StoryStep? Of(IEnumerable<ClanEventStoryLevelRecord> levels, int level, long points, long gain)
    {
        var needs = levels.ToDictionary(row => row.Level, row => row.NeedStoryPoint);
        var reached = needs.Where(need => need.Value <= points + gain).Select(need => need.Key).DefaultIfEmpty().Max();
        if (!needs.ContainsKey(reached)) return null;

        // Nothing comes after the last level: the gauge is full there.
        float Part(int at, long sum) =>
            !needs.TryGetValue(at, out var start) ? 0 : needs.TryGetValue(at + 1, out var end) ? Math.Clamp((sum - start) / (float)(end - start), 0, 1) : 1;
        return new(reached, Part(Math.Min(level, reached), points), Part(reached, points + gain));
    }
}
