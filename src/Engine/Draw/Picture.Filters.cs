namespace Sixfold.Engine;

/// <summary>Finished pictures copied through materials: what filters on cameras work with.</summary>
public static partial class Picture
{
    private const int MostFree = 8;

    /// <summary>Free targets; the most recently used are at the end.</summary>
    private static readonly List<Target> Free = [];

    static Picture() => World.Resetting += Free.Clear;

    /// <summary>A target for a short time: give it back with <see cref="Return"/>.</summary>
    public static Target Borrow(int width, int height)
    {
        var at = Free.FindIndex(t => t.Width == width && t.Height == height);
        if (at < 0) return new(width, height) { Name = "borrowed" };
        var target = Free[at];
        Free.RemoveAt(at);
        return target;
    }

    public static void Return(Target target)
    {
        Free.Add(target);
        if (Free.Count <= MostFree) return;
        // A window that changes its size leaves targets behind that are no longer needed.
        World.DestroyNow(Free[0]);
        Free.RemoveAt(0);
    }

    /// <summary>Fills a target, or with null the screen, with a picture, through one step of a material.</summary>
    public static void Copy(Texture from, Target? to, Material? material = null, int step = 0)
    {
        var graphics = Batch.Graphics;
        from.Send(graphics);
        material?.Send(graphics);
        graphics.Begin(to, Color.Clear);
        Cover(new(0, 0, 1, 1), Color.White);
        graphics.Draw(Corner, new Pass { View = Matrix4x4.Identity, Texture = from, Material = material, Step = step });
    }

    private static Target Filtered(Camera camera, Target page)
    {
        for (var i = Filter(camera, 0); i >= 0; i = Filter(camera, i + 1))
        {
            var next = Borrow(page.Width, page.Height);
            ((IPictureFilter)camera.Object.Components[i]).OnPicture(page, next);
            Return(page);
            page = next;
            Batch.Graphics.Begin(page, null);
        }

        return page;
    }

    /// <summary>The index of the next running filter among the camera's neighbours; -1 = none.</summary>
    private static int Filter(Camera camera, int from)
    {
        if (camera.Target != null || camera.Object == null) return -1;
        var parts = camera.Object.Components;
        for (var i = from; i < parts.Count; i++)
            if (parts[i] is IPictureFilter && parts[i].Running) return i;
        return -1;
    }
}
