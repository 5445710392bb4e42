namespace Sixfold.Engine;

/// <summary>
/// What hosts and scripts feed in. Positions are in the 640×1136 area. However fast it comes, each touch and key changes once a frame at most.
/// </summary>
public static partial class Input
{
    private static readonly List<Touch> Present = [], Coming = [];
    private static readonly List<(string Key, bool Down)> Strokes = [];
    private static readonly List<(string Key, string Text)> Writing = [], Written = [];
    private static readonly Dictionary<string, bool> Changes = [];
    private static readonly HashSet<string> Down = [], Answered = [];
    private static Vector2 _wheel;

    static Input() => World.Resetting += () =>
    {
        Present.Clear();
        Coming.Clear();
        Strokes.Clear();
        Writing.Clear();
        Written.Clear();
        Changes.Clear();
        Down.Clear();
        Answered.Clear();
        (MultiTouch, Wheel, _wheel, Hover, TypingAt, Composing) = (false, default, default, null, null, "");
    };

    public static void Feed(Touch touch) => Coming.Add(touch);
    public static void FeedText(string text) => Writing.Add(("", text));

    public static void FeedKey(string key, bool down)
    {
        Strokes.Add((key, down));
        if (down) Writing.Add((key, ""));
    }

    public static void FeedWheel(Vector2 way) => _wheel += way;

    internal static void Answer(string key) => Answered.Add(key);

    /// <summary>The mouse moved, pressed or not; null = it left the window.</summary>
    public static void FeedHover(Vector2? place) => Hover = place;

    private static void TakeKeys()
    {
        // Two fingers on a touchpad never move quite straight: only the way that they mean counts.
        Wheel = MathF.Abs(_wheel.X) > MathF.Abs(_wheel.Y) ? new(_wheel.X, 0) : new(0, _wheel.Y);
        _wheel = default;
        Written.Clear();
        Written.AddRange(Writing);
        Writing.Clear();
        Changes.Clear();
        Strokes.RemoveAll(static s =>
        {
            if (Changes.ContainsKey(s.Key)) return false;
            if (s.Down ? Down.Add(s.Key) : Down.Remove(s.Key)) Changes.Add(s.Key, s.Down);
            return true;
        });
        Answered.IntersectWith(Down);
    }

    private static void TakeTouches()
    {
        Present.RemoveAll(static t => t.Phase >= TouchPhase.Ended);
        for (var i = 0; i < Present.Count; i++) Present[i] = Next(Present[i]);
        for (var i = 0; i < Coming.Count; i++)
        {
            var t = Coming[i];
            if (Present.Exists(p => p.Id == t.Id)) continue;
            Coming.RemoveAt(i--);
            if (t.Phase == TouchPhase.Began && Present.Count < (MultiTouch ? MostTouches : 1)) Present.Add(t);
        }
    }

    /// <summary>Several moves in a frame become one; the end waits for a frame of its own, so that the last move isn't missed.</summary>
    private static Touch Next(Touch now)
    {
        var next = now with { Phase = TouchPhase.Stationary };
        for (int at; (at = Coming.FindIndex(c => c.Id == now.Id)) >= 0;)
        {
            var t = Coming[at];
            // The system lost the end of this touch.
            if (t.Phase == TouchPhase.Began) return now with { Phase = TouchPhase.Cancelled };
            if (t.Phase >= TouchPhase.Ended && next.Phase == TouchPhase.Moved) break;
            Coming.RemoveAt(at);
            if (t.Phase >= TouchPhase.Ended) return t;
            if (t.Position != now.Position) next = t with { Phase = TouchPhase.Moved };
        }

        return next;
    }
}
