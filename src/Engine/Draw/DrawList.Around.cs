namespace Sixfold.Engine;

/// <summary>Masks and groups around the drawn graphics. Each knows the one around it; outer ones come first.</summary>
internal static partial class DrawList
{
    internal readonly record struct MaskNode(Mask Mask, int Outer);
    internal readonly record struct GroupNode(Group Group, int Outer);

    internal static readonly List<MaskNode> Masks = [];
    internal static readonly List<GroupNode> Groups = [];

    /// <summary>The product of the groups' lights and alphas, up to one that ignores its parents.</summary>
    public static Color Around(int group)
    {
        var (light, alpha) = (1f, 1f);
        for (; group >= 0; group = Groups[group].Outer)
        {
            var g = Groups[group].Group;
            if (!g.Running) continue;
            alpha *= g.Alpha;
            light *= g.Light;
            if (g.IgnoreParents) break;
        }

        return new(light, light, light, alpha);
    }

    /// <summary>The camera that shows an object.</summary>
    public static Camera CameraOf(SceneObject o)
    {
        All();
        var canvas = o.All<Canvas>(Reach.Above, true).LastOrDefault();
        if (canvas?.Camera is Camera own && EngineObject.Alive(own)) return own;
        if (canvas != null && !canvas.InSpace) return Camera.Overlay;
        return Cameras.Find(c => c.Target == null && (c.Mask >> o.Layer & 1) != 0) is Camera seer ? seer : Camera.Overlay;
    }

    /// <summary>Whether a screen point is inside all masks around the graphic.</summary>
    public static bool Open(in Drawn drawn, Vector2 screen)
    {
        for (var i = drawn.Mask; i >= 0; i = Masks[i].Outer)
        {
            var mask = Masks[i].Mask;
            if (mask.Running && !(drawn.Camera.Meets(mask.Transform, screen, out var own) && mask.Holds(own))) return false;
        }

        return true;
    }
}
