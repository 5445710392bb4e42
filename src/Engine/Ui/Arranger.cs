namespace Sixfold.Engine;

/// <summary>
/// Brings stacks, grids and fitted widgets up to date before a position or size is read.
/// Only what changed is measured again, from the deepest outwards; a changed size asks the parent, a changed width asks the children.
/// </summary>
public static class Arranger
{
    private const int TooMany = 200_000;

    private static readonly PriorityQueue<Transform, int> Waiting = new();
    private static readonly Stack<List<Transform>> Spare = new();
    private static bool _busy;
    private static Transform? _placing;

    static Arranger() => World.Resetting += () =>
    {
        Waiting.Clear();
        _busy = false;
    };

    /// <summary>How many nodes were measured since the program's start.</summary>
    public static long Measured { get; private set; }

    /// <summary>Brings all waiting layouts up to date. Cheap when none waits.</summary>
    internal static void Settle()
    {
        if (Waiting.Count > 0 && !_busy) Run();
    }

    /// <summary>Marks a container to be arranged again: its content, its children or its size may have changed.</summary>
    internal static void Mark(Transform? t)
    {
        if (t == null || t.Unsettled || (ReferenceEquals(t.Arranged, null) && ReferenceEquals(t.Fit, null))) return;
        t.Unsettled = true;
        var depth = 0;
        for (var above = t.Parent; above != null; above = above.Parent) depth++;
        Waiting.Enqueue(t, -depth);
    }

    /// <summary>A rectangle or a list of children has changed.</summary>
    internal static void Resized(Transform t)
    {
        Mark(t);
        if (!ReferenceEquals(t.Parent, _placing) || _placing == null) Mark(t.Parent);
        Spread(t);
    }

    /// <summary>The size that a child wants, whatever its parent gave it.</summary>
    internal static Vector2 Wish(Transform t)
    {
        var own = t.Own;
        var fit = t.Fit;
        return fit?.Enabled != true ? own : new(fit.Width ? fit.Wanted.X : own.X, fit.Height ? fit.Wanted.Y : own.Y);
    }

    private static void Run()
    {
        _busy = true;
        try
        {
            for (var n = 0; Waiting.TryDequeue(out var t, out _); n++)
            {
                if (n > TooMany) throw new InvalidOperationException($"{t.Path} and its neighbours never agree on their sizes");
                if (!t.Gone) Arrange(t);
                t.Unsettled = false;
            }
        }
        finally
        {
            while (Waiting.TryDequeue(out var t, out _)) t.Unsettled = false;
            (_busy, _placing) = (false, null);
        }
    }

    private static void Arrange(Transform t)
    {
        Measured++;
        var children = Spare.TryPop(out var spare) ? spare : [];
        var arranged = t.Arranged?.Enabled == true ? t.Arranged : null;
        if (arranged != null)
            for (var i = 0; i < t.Count; i++)
                if (t[i].Object.Active) children.Add(t[i]);
        if (t.Fit?.Enabled == true) Suit(t, t.Fit, arranged, children);
        if (arranged != null) Place(t, arranged, children);
        children.Clear();
        Spare.Push(children);
    }

    private static void Place(Transform t, Arranged arranged, List<Transform> children)
    {
        _placing = t;
        var room = Room(t);
        if (room != arranged.Room)
            foreach (var c in children) Mark(c);
        arranged.Room = room;
        var inner = t.Size - arranged.Margins;
        arranged.Place(children, inner, arranged.Measure(children, inner));
        _placing = null;
    }

    /// <summary>Gives a fitted widget the size that its content wants, where its parent lets it.</summary>
    private static void Suit(Transform t, Fit fit, Arranged? arranged, List<Transform> children)
    {
        var above = t.Parent?.Arranged;
        var (x, y) = above?.Enabled == true ? above.Decides : (false, false);
        var (size, room) = (t.Size, RoomOf(t));
        Vector2 wanted;
        if (arranged != null)
        {
            var width = fit.Width && !x ? room : size.X;
            wanted = arranged.Measure(children, new Vector2(width, size.Y) - arranged.Margins) + arranged.Margins;
        }
        else if (t.Object.Get<Graphic>() is Label label)
        {
            wanted.X = MathF.Min(MathF.Ceiling(label.PreferredSize.X), room);
            wanted.Y = MathF.Ceiling(label.HeightAt(fit.Width && !x ? wanted.X : size.X));
        }
        else
        {
            wanted = t.Object.Get<Graphic>()?.NativeSize ?? size;
        }

        if (fit.Wanted != wanted) Mark(t.Parent);
        fit.Wanted = wanted;
        t.Resize(fit.Width && !x ? wanted.X : size.X, fit.Height && !y ? wanted.Y : size.Y);
    }

    /// <summary>How wide the inside of a container may become.</summary>
    private static float Room(Transform t)
    {
        var fits = t.Fit?.Enabled == true && t.Fit.Width && !(t.Parent?.Arranged?.Enabled == true && t.Parent.Arranged.Decides.X);
        return (fits ? RoomOf(t) : t.Size.X) - t.Arranged!.Margins.X;
    }

    /// <summary>How wide a widget may become: as wide as the column around it.</summary>
    private static float RoomOf(Transform t) =>
        t.Parent?.Arranged?.Enabled == true ? t.Parent.Arranged.RoomFor(Room(t.Parent)) : float.PositiveInfinity;

    /// <summary>Children that are stretched between their parent's edges change with it.</summary>
    private static void Spread(Transform t)
    {
        for (var i = 0; i < t.Count; i++)
        {
            if (!t[i].Stretches) continue;
            Mark(t[i]);
            Spread(t[i]);
        }
    }
}
