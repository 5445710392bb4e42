using System.Diagnostics;
using Sixfold.Engine;
using Matrix4x4 = System.Numerics.Matrix4x4;

namespace Sixfold.Desktop;

/// <summary>Passes everything on and remembers one frame's draws.</summary>
internal sealed class Tape(IGraphics device) : IGraphics
{
    private readonly List<(Vertex[] Quads, Pass Pass)> _draws = [];
    private bool _recording;

    public bool Recording
    {
        get => _recording;
        set
        {
            if (value) _draws.Clear();
            _recording = value;
        }
    }

    public int Count => _draws.Count;
    /// <summary>How many draws were needed because something had changed.</summary>
    public int Changes => 1 + _draws.Zip(_draws.Skip(1)).Count(p => Cause(p.First.Pass) != Cause(p.Second.Pass));
    public float Scale => device.Scale;
    public void Begin(Target? target, Color? clear) => device.Begin(target, clear);
    public void Upload(Texture texture) => device.Upload(texture);
    public void Free(int id) => device.Free(id);
    public byte[] Read(Target? target) => device.Read(target);

    public void Draw(ReadOnlySpan<Vertex> quads, in Pass pass)
    {
        if (_recording) _draws.Add((quads.ToArray(), pass));
        device.Draw(quads, pass);
    }

    private static (Texture, Material?, Rect?, PixelMask?, Matrix4x4) Cause(Pass p) => (p.Texture, p.Material, p.Scissor, p.Mask, p.View);

    /// <summary>What each draw of the recorded frame costs by itself, dearest first.</summary>
    public void Costs(TextWriter to, Action finish)
    {
        const int Times = 10;
        double Once(int i)
        {
            var start = Stopwatch.GetTimestamp();
            for (var n = 0; n < Times; n++)
            {
                device.Draw(_draws[i].Quads, _draws[i].Pass);
                finish();
            }

            return Stopwatch.GetElapsedTime(start).TotalMilliseconds / Times;
        }

        device.Begin(null, Color.Black);
        foreach (var (i, ms) in Enumerable.Range(0, Count).Select(i => (i, Enumerable.Range(0, 5).Min(_ => Once(i)))).OrderByDescending(d => d.Item2))
        {
            var (quads, pass) = _draws[i];
            to.WriteLine($"{ms,6:0.00} ms  draw {i,-4} {quads.Length / 4,4} quads  {pass.Material?.Shader ?? Shaders.Plain,-10} {pass.Texture.Name}");
        }
    }

    public void Play()
    {
        device.Begin(null, Color.Black);
        foreach (var (quads, pass) in _draws) device.Draw(quads, pass);
    }
}
