using System.Runtime.InteropServices;

namespace Sixfold.Engine;

/// <summary>One graphic in the drawing order, with the camera that shows it and the innermost mask and group around it (-1 = none).</summary>
internal readonly record struct Drawn(Graphic Graphic, Camera Camera, int Mask, int Group);

/// <summary>
/// All showing graphics in drawing order: camera depth, then sorting layer and order of the canvas, then the tree, depth first.
/// Drawing walks it forwards, hit tests backwards.
/// </summary>
internal static partial class DrawList
{
    /// <summary>A canvas with an order of its own, or one graphic outside all canvases.</summary>
    private struct Unit
    {
        public Canvas? Root;
        public int SortingLayer, Order, Layer, Start, Count;
    }

    private readonly record struct Item(Graphic Graphic, int Unit, int Mask, int Group);

    private static readonly List<Drawn> Entries = [];
    private static readonly List<Item> Items = [];
    private static readonly List<Unit> Units = [];
    private static readonly List<Camera> Cameras = [];
    private static readonly List<Canvas> Roots = [];
    private static int _version = -1;

    static DrawList() => World.Resetting += () => _version = -1;

    /// <summary>Always up to date; an unchanged world costs nothing. Includes disabled graphics: ask <see cref="Component.Running"/>.</summary>
    public static ReadOnlySpan<Drawn> All()
    {
        if (_version != World.Version) Fill();
        foreach (var canvas in Roots) canvas.Place();
        return CollectionsMarshal.AsSpan(Entries);
    }

    private static void Fill()
    {
        _version = World.Version;
        Items.Clear();
        Units.Clear();
        Cameras.Clear();
        Roots.Clear();
        Masks.Clear();
        Groups.Clear();
        for (var s = 0; s <= World.Loaded.Count; s++)
        {
            var roots = (s < World.Loaded.Count ? World.Loaded[s] : World.Kept).Roots;
            for (var i = 0; i < roots.Count; i++) Walk(roots[i], null, -1, -1, -1);
        }

        Sort();
    }

    private static void Walk(SceneObject o, Canvas? root, int unit, int mask, int group)
    {
        if (!o.Showing) return;
        var parts = o.Components;
        var inner = mask;
        for (var i = 0; i < parts.Count; i++)
        {
            switch (parts[i])
            {
                case Canvas c:
                    if (!c.On) return;
                    var outermost = root == null;
                    if (outermost) Roots.Add(root = c);
                    if (outermost || c.OverrideOrder) unit = Add(root, c.SortingLayer, c.DrawnOrder, o.Layer);
                    break;
                case Mask m:
                    Masks.Add(new(m, mask));
                    inner = Masks.Count - 1;
                    break;
                case Group g:
                    Groups.Add(new(g, group));
                    group = Groups.Count - 1;
                    break;
                case Camera { On: true } c:
                    Cameras.Add(c);
                    break;
            }
        }

        // A mask clips what is below it, not the picture on its own object.
        for (var i = 0; i < parts.Count; i++)
            if (parts[i] is Graphic g) Items.Add(new(g, root != null ? unit : Add(null, g.SortingLayer, g.SortingOrder, o.Layer), mask, group));
        for (var i = 0; i < o.Transform.Count; i++) Walk(o.Transform[i].Object, root, unit, inner, group);
    }

    private static int Add(Canvas? root, string sortingLayer, int order, int layer)
    {
        Units.Add(new() { Root = root, SortingLayer = SortingLayers.IndexOf(sortingLayer), Order = order, Layer = layer });
        return Units.Count - 1;
    }
}
