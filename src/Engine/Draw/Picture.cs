namespace Sixfold.Engine;

/// <summary>Draws all cameras in order: camera depth, then sorting layer and order, then the tree, depth first. No depth buffer.</summary>
public static partial class Picture
{
    private static readonly Batch Batch = new();

    internal static void Draw(IGraphics graphics)
    {
        Batch.Graphics = graphics;
        DrawList.All();
        var screen = false;
        foreach (var (camera, start, count) in DrawList.Views)
        {
            if (camera.Target == null && !screen) graphics.Begin(null, Color.Black);
            screen |= camera.Target == null;
            Shoot(camera, start, count);
        }
    }

    private static void Shoot(Camera camera, int start, int count)
    {
        if (camera.Target != null) Batch.Graphics.Begin(camera.Target, camera.Background ?? Color.Clear);
        Look(camera);
        if (camera.Target == null && camera.Background is { } color) Fill(color);
        var all = DrawList.All();
        for (var i = start; i < start + count; i++) Draw(all[i]);
        Batch.Flush();
    }
}
