using Sixfold.Engine;

namespace Sixfold.Desktop;

/// <summary>The same picture each time: time goes by in fixed steps, and chance is seeded.</summary>
[Command("shot", "NAME FILE [--time S] [--scale K]: draws a scene, a class or a .ui file into a PNG")]
public static class Shot
{
    private const int MaxFrames = 3000;

    public static int Run(Options o)
    {
        if (o.Words.Count < 2)
        {
            o.Out.WriteLine("./dev shot NAME FILE [--time S] [--scale K]");
            return 2;
        }

        return Draw(o, o.Word(0), o.Word(1));
    }

    /// <param name="o">Time, scale and seed.</param>
    /// <param name="scene">Scene, class or .ui file.</param>
    /// <param name="file">The PNG.</param>
    /// <param name="prepare">Runs in the fresh world, before the scene.</param>
    /// <param name="isReady">The time counts from then on.</param>
    public static int Draw(Options o, string scene, string file, Action? prepare = null, Func<bool>? isReady = null)
    {
        var scale = Math.Clamp(o.Float("scale", 1), 0.1f, 8);
        var (width, height) = ((int)MathF.Round(Screen.Width * scale), (int)MathF.Round(Screen.Height * scale));
        using var window = new GlWindow("shot", hidden: true);
        var host = new HeadlessHost { Graphics = new GlGraphics(window.Gl, width, height), Seed = (uint)o.Int("seed", 1) };
        if (o["data"] is { } folder) host.DataFolder = folder;
        Loop.Start(host);
        Layouts.FromSources = true;
        prepare?.Invoke();
        var load = World.Load(scene);
        Loop.Frame();
        if (load.Error != null)
        {
            o.Out.WriteLine(load.Error);
            return 1;
        }

        for (var frames = 0; isReady?.Invoke() == false; frames++)
        {
            if (frames == MaxFrames)
            {
                o.Out.WriteLine($"{scene} isn't ready after {MaxFrames} frames");
                return 1;
            }

            Loop.Frame();
        }

        var start = isReady == null ? 0 : Clock.SinceScene;
        while (Clock.SinceScene - start < o.Float("time", 1)) Loop.Frame();
        Loop.Frame(draw: true);
        PictureFile.Save(host.Graphics, file);
        return 0;
    }
}
