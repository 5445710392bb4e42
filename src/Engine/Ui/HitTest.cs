namespace Sixfold.Engine;

/// <summary>One thing under a point.</summary>
public readonly record struct Hit(Graphic Graphic)
{
    public SceneObject Object => Graphic.Object;
}

/// <summary>Finds what is under a point on the screen, as the eye sees it: the drawing order backwards.</summary>
internal static class HitTest
{
    public static SceneObject? Top(Vector2 point)
    {
        var all = DrawList.All();
        for (var i = all.Length - 1; i >= 0; i--)
            if (Covers(all[i], point)) return Group.Open(all[i].Graphic.Object) ? all[i].Graphic.Object : null;
        return null;
    }

    /// <summary>Topmost first.</summary>
    public static List<Hit> At(Vector2 point)
    {
        var hits = new List<Hit>();
        var all = DrawList.All();
        for (var i = all.Length - 1; i >= 0; i--)
        {
            if (!Covers(all[i], point)) continue;
            if (!Group.Open(all[i].Graphic.Object)) break;
            hits.Add(new(all[i].Graphic));
        }

        return hits;
    }

    /// <summary>Where a point of an object's rectangle is on the screen; 0,0 = its lower left corner.</summary>
    public static Vector2 Place(SceneObject o, Vector2 spot)
    {
        var box = o.Transform.Box;
        var place = DrawList.CameraOf(o).ToScreen(o.Transform.ToWorld(new(box.Min + box.Size * spot, 0)));
        return new(place.X, place.Y);
    }

    private static bool Covers(in Drawn drawn, Vector2 point)
    {
        var (g, camera) = (drawn.Graphic, drawn.Camera);
        return g.Touchable && g.Running && camera.Target == null && Group.Catches(g.Object) &&
            camera.Meets(g.Transform, point, out var own) && Holds(g.Transform, own) && DrawList.Open(drawn, point);
    }

    /// <summary>What a finger squeezes keeps its full size for touches: otherwise its edges would slip out from under the finger.</summary>
    private static bool Holds(Transform t, Vector2 own)
    {
        var box = t.Box;
        return box.Contains(box.Center + (own - box.Center) * t.Pinch);
    }
}
