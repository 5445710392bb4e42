using Sixfold.Engine;

namespace Sixfold.Desktop;

/// <summary>A fresh world that is drawn without a window. The picture is always the same: time passes in fixed steps, and chance is seeded.</summary>
public sealed class Studio : IDisposable
{
    private const int MaxFrames = 3000;

    private readonly TextWriter _out;
    private readonly GlWindow _window = new("shot", hidden: true);
    private readonly HeadlessHost _host;
    private readonly int _width, _height;

    /// <param name="o">--scale, --seed and --data.</param>
    public Studio(Options o)
    {
        _out = o.Out;
        var scale = Math.Clamp(o.Float("scale", 1), 0.1f, 8);
        (_width, _height) = ((int)MathF.Round(Screen.Width * scale), (int)MathF.Round(Screen.Height * scale));
        _host = new HeadlessHost { Graphics = new GlGraphics(_window.Gl, _width, _height), Seed = (uint)o.Int("seed", 1) };
        if (o["data"] is { } folder) _host.DataFolder = folder;
        _host.Http = LocalGame.For(_host, o);
        Loop.Start(_host);
        Layouts.FromSources = true;
    }

    /// <summary>Loads a scene, a class or a .ui file. False: it has printed why not.</summary>
    public bool Load(string name)
    {
        var load = World.Load(name);
        Loop.Frame();
        if (load.Error != null) _out.WriteLine(load.Error);
        return load.Error == null;
    }

    public bool Until(string what, Func<bool> isThere, int maxFrames = MaxFrames)
    {
        for (var frames = 0; frames < maxFrames; frames++)
        {
            if (isThere()) return true;
            Loop.Frame();
        }

        _out.WriteLine($"{what} isn't there after {maxFrames} frames");
        return false;
    }

    public void Wait(float seconds)
    {
        for (var start = Clock.SinceStart; Clock.SinceStart - start < seconds;) Loop.Frame();
    }

    public void Save(string file)
    {
        Loop.Frame(draw: true);
        PictureFile.Save(_host.Graphics, file);
    }

    /// <summary>Puts pictures taken at regular intervals side by side, up to one after the end.</summary>
    public void Film(float step, Func<bool> isOver, string file)
    {
        var isLast = false;
        Pages(_ =>
        {
            if (isLast) return false;
            isLast = isOver();
            Wait(step);
            return true;
        }, file);
    }

    /// <summary>Puts pictures side by side, as long as there is a next one.</summary>
    public void Pages(Func<int, bool> next, string file, int most = PictureSheet.Columns)
    {
        var pictures = new List<byte[]>();
        while (pictures.Count < PictureSheet.MostPictures && next(pictures.Count))
        {
            Loop.Frame(draw: true);
            pictures.Add(_host.Graphics.Read(null));
        }

        PictureSheet.Save(file, pictures, _width, _height, most);
    }

    public void Dispose() => _window.Dispose();
}
