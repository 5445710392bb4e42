using Sixfold.Engine;

namespace Sixfold.Desktop;

/// <summary>The same picture each time: time goes by in fixed steps, and chance is seeded.</summary>
[Command("shot", "NAME FILE [--time S] [--scale K]: draws a scene, a class or a .ui file into a PNG")]
public static class Shot
{
    public static int Run(Options o)
    {
        if (o.Words.Count < 2)
        {
            o.Out.WriteLine("./dev shot NAME FILE [--time S] [--scale K]");
            return 2;
        }

        var scale = Math.Clamp(o.Float("scale", 1), 0.1f, 8);
        var (width, height) = ((int)MathF.Round(Screen.Width * scale), (int)MathF.Round(Screen.Height * scale));
        using var window = new GlWindow("shot", hidden: true);
        var host = new HeadlessHost { Graphics = new GlGraphics(window.Gl, width, height), Seed = (uint)o.Int("seed", 1) };
        if (o["data"] is { } folder) host.DataFolder = folder;
        Loop.Start(host);
        Layouts.FromSources = true;
        var load = World.Load(o.Word(0));
        Loop.Frame();
        if (load.Error != null)
        {
            o.Out.WriteLine(load.Error);
            return 1;
        }

        while (Clock.SinceScene < o.Float("time", 1)) Loop.Frame();
        Loop.Frame(draw: true);
        PictureFile.Save(host.Graphics, o.Word(1));
        return 0;
    }
}
