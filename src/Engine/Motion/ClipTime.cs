namespace Sixfold.Engine;

/// <summary>
/// Players keep counting a clip's time up, so that loops and reversals need no state of their own. They count in doubles: windows stay open for days.
/// This finds where such a time is within the clip, and which events are between two of them.
/// </summary>
internal static class ClipTime
{
    /// <summary>The place in the clip, from 0 to its length.</summary>
    public static float Place(double time, float length, ClipWrap wrap)
    {
        if (wrap is not (ClipWrap.Loop or ClipWrap.PingPong) || length <= 0) return (float)Math.Clamp(time, 0, MathF.Max(0, length));
        var round = wrap == ClipWrap.Loop ? length : 2 * length;
        var place = (float)(time - round * Math.Floor(time / round));
        return place > length ? round - place : place;
    }

    /// <summary>
    /// The events after <paramref name="from"/>, up to and including <paramref name="to"/>, in the order in which they are met.
    /// This way none is lost or met twice between two steps. A clip that has just begun raises those exactly at its place.
    /// </summary>
    public static IReadOnlyList<ClipEvent> Passed(IReadOnlyList<ClipEvent> events, double from, double to, bool begins, float length, ClipWrap wrap) =>
        events.Count == 0 || (from == to && !begins) ? [] : Meet(events, from, to, begins, length, wrap);

    // A method of its own: what its local functions share is allocated on entry, and most clips have no events.
    private static IReadOnlyList<ClipEvent> Meet(IReadOnlyList<ClipEvent> events, double from, double to, bool begins, float length, ClipWrap wrap)
    {
        if (begins) return [.. events.Where(e => e.Time == Place(to, length, wrap))];
        var met = new List<(double Time, ClipEvent Event)>();
        var round = wrap switch
        {
            ClipWrap.Loop when length > 0 => length,
            ClipWrap.PingPong when length > 0 => 2 * length,
            _ => float.PositiveInfinity,
        };
        foreach (var e in events)
        {
            Collect(e, e.Time);
            if (wrap == ClipWrap.PingPong && e.Time > 0 && e.Time < length) Collect(e, round - e.Time);
        }

        // Where a round ends and the next begins, the end comes first.
        var order = to < from
            ? met.OrderByDescending(m => m.Time).ThenBy(m => m.Event.Time)
            : met.OrderBy(m => m.Time).ThenByDescending(m => m.Event.Time);
        return [.. order.Select(m => m.Event)];

        void Collect(ClipEvent e, float first)
        {
            var back = to < from;
            int a = Rounds(from, first, back), b = Rounds(to, first, back);
            for (var k = Math.Min(a, b); k < Math.Max(a, b); k++) met.Add((float.IsInfinity(round) ? first : first + k * (double)round, e));
        }

        // How often a moment has come by a given time; not counting that time itself if asked.
        int Rounds(double time, float first, bool before)
        {
            if (float.IsInfinity(round)) return time > first || (time == first && !before) ? 1 : 0;
            var rounds = (time - first) / round;
            return before ? (int)Math.Ceiling(rounds) : (int)Math.Floor(rounds) + 1;
        }
    }
}
