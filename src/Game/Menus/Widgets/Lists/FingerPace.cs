namespace Client.Scenes.Menus;

/// <summary>How fast a finger moves along a line. One frame says too little, and the last one often nothing: the last few are taken together.</summary>
internal sealed class FingerPace
{
    private const double Span = 0.08;
    private readonly (double Time, float Place)[] _seen = new (double, float)[8];
    private int _count;

    public void Begin(float place)
    {
        _count = 0;
        Note(place);
    }

    public void Note(float place) => _seen[_count++ % _seen.Length] = (Clock.SinceStart, place);

    /// <summary>Pixels per second.</summary>
    public float Now
    {
        get
        {
            var last = _seen[(_count + _seen.Length - 1) % _seen.Length];
            var first = last;
            for (var i = Math.Max(0, _count - _seen.Length); i < _count; i++)
                if (_seen[i % _seen.Length] is var s && s.Time >= last.Time - Span && s.Time < first.Time) first = s;
            return last.Time > first.Time ? (float)((last.Place - first.Place) / (last.Time - first.Time)) : 0;
        }
    }
}
