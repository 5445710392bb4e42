namespace Sixfold.Engine;

/// <summary>One thing under a point.</summary>
public readonly record struct Hit(Graphic Graphic, Vector3 World)
{
    public SceneObject Object => Graphic.Object;
}

/// <summary>Finds what lies under a point of the screen, as the eye sees it.</summary>
internal static class HitTest
{
    public static SceneObject? Top(Vector2 point)
    {
        foreach (var hit in At(point)) return hit.Object;
        return null;
    }

    /// <summary>Topmost first.</summary>
    public static IEnumerable<Hit> At(Vector2 point)
    {
        foreach (var g in Order())
            if (g.Touchable && g.Running && Group.Catches(g.Object) && Covers(g.Transform, null, point, out var world) && Unmasked(g.Object, null, point))
                yield return new(g, world);
    }

    /// <summary>Where a spot of an object's rectangle is on the screen; 0,0 = its lower left corner.</summary>
    public static Vector2 Place(SceneObject o, Vector2 spot)
    {
        var box = o.Transform.Box;
        return Flat(null, o.Transform.ToWorld(new(box.Min + box.Size * spot, 0)));
    }

    private static IEnumerable<Graphic> Order() => World.FindAll<Graphic>().AsEnumerable().Reverse();

    private static bool Unmasked(SceneObject o, Camera? camera, Vector2 point)
    {
        for (var at = o.Transform.Parent; at != null; at = at.Parent)
            if (at.Object.Get<Mask>()?.Running == true && !Covers(at, camera, point, out _)) return false;
        return true;
    }

    /// <summary>Judges the four corners on the screen: a turned or flat rectangle needs no inverse.</summary>
    private static bool Covers(Transform t, Camera? camera, Vector2 point, out Vector3 world)
    {
        var box = t.Box;
        var m = t.Matrix;
        var a = Vector3.Transform(new(box.X, box.Y, 0), m);
        var b = Vector3.Transform(new(box.X, box.Top, 0), m);
        var c = Vector3.Transform(new(box.Right, box.Top, 0), m);
        var d = Vector3.Transform(new(box.Right, box.Y, 0), m);
        world = default;
        Vector2 p = Flat(camera, a), q = Flat(camera, b), r = Flat(camera, c), s = Flat(camera, d);
        var (low, high) = (0, 0);
        foreach (var side in (ReadOnlySpan<int>)[Side(p, q, point), Side(q, r, point), Side(r, s, point), Side(s, p, point)])
            (low, high) = (Math.Min(low, side), Math.Max(high, side));
        if (high - low != 1) return false;
        world = a;
        return true;
    }

    private static int Side(Vector2 from, Vector2 to, Vector2 p) => MathF.Sign((to.X - from.X) * (p.Y - from.Y) - (to.Y - from.Y) * (p.X - from.X));

    private static Vector2 Flat(Camera? camera, Vector3 world)
    {
        var place = camera == null ? world * 100 + new Vector3(Screen.Size / 2, 0) : camera.ToScreen(world);
        return new(place.X, place.Y);
    }
}
