namespace Sixfold.Engine;

/// <summary>Draws all cameras in order: camera depth, then sorting layer and order, then the tree, depth first. Only solids use the depth buffer.</summary>
public static partial class Picture
{
    private static readonly Batch Batch = new();
    private static readonly List<Drawn> Extra = [];

    /// <summary>How many have been drawn.</summary>
    internal static long Count { get; private set; }

    /// <summary>Goes through the next picture without drawing it, so that much of the first one is done before there is a device.</summary>
    public static void Rehearse() => Draw(new Recorder());

    internal static void Draw(IGraphics graphics)
    {
        Count++;
        Batch.Graphics = graphics;
        DrawList.All();
        var views = DrawList.Views;
        Unpack(views);
        var last = views.FindLastIndex(static v => Filter(v.Camera, 0) >= 0);
        // While filters may still change the picture, it is drawn on a page of its own.
        Target? page = null;
        var begun = false;
        for (var i = 0; i < views.Count; i++)
        {
            var camera = views[i].Camera;
            if (camera.Target == null && !begun)
            {
                begun = true;
                if (last >= 0) page = Borrow((int)MathF.Round(Screen.Width * graphics.Scale), (int)MathF.Round(Screen.Height * graphics.Scale));
                graphics.Begin(page, Color.Black);
            }

            Shoot(camera, DrawList.All().Slice(views[i].Start, views[i].Count));
            if (page == null) continue;
            page = Filtered(camera, page);
            if (i != last) continue;
            Copy(page, null);
            Return(page);
            page = null;
        }
    }

    /// <summary>One camera into a target, at once; the camera itself may be off.</summary>
    internal static void Shoot(Camera camera)
    {
        Batch.Graphics = Loop.Host.Graphics;
        DrawList.All();
        Extra.Clear();
        DrawList.Collect(camera, Extra);
        Shoot(camera, System.Runtime.InteropServices.CollectionsMarshal.AsSpan(Extra));
    }

    private static void Shoot(Camera camera, ReadOnlySpan<Drawn> seen)
    {
        if (camera.Target != null) Batch.Graphics.Begin(camera.Target, camera.Background ?? Color.Clear);
        Look(camera);
        if (camera.Target == null && camera.Background is { } color) Fill(color);
        foreach (ref readonly var drawn in seen) Draw(drawn);
        Batch.Flush();
    }
}
