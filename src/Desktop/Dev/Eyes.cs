using System.Numerics;
using Sixfold.Engine;

namespace Sixfold.Desktop;

/// <summary>
/// Watches for flashes that are dangerous for people with photosensitive epilepsy, and reports them as an error. According to WCAG 2.3.1, at most three
/// a second are safe if they cover more than a quarter of 341 by 256 pixels, on a screen of 1,024 by 768 that the game fills from top to bottom.
/// </summary>
internal sealed class Eyes : IDisposable
{
    private const int Most = 3;
    /// <summary>A small picture is enough: its size in cells, the size of a quarter of that area, and the pixels along a cell.</summary>
    private const int Columns = 40, Rows = 71, Wide = 16, High = 12, Side = 4;
    /// <summary>What is seen for a shorter time looks darker, as in a film with this many pictures per second.</summary>
    private const int Pictures = 30;

    private static readonly float[] Linear = [.. Enumerable.Range(0, 256).Select(i => MathF.Pow(i / 255f, 2.2f))];

    private readonly GlWindow _window = new("eyes", hidden: true);
    private readonly GlGraphics _graphics;
    private readonly Vector3[] _cells = new Vector3[Columns * Rows];
    /// <summary>Each the sum of all cells above and to the left, which makes averages of whole areas fast.</summary>
    private readonly Vector3[,] _sums = new Vector3[Rows + 1, Columns + 1];
    private readonly Flicker[,] _light = new Flicker[Rows, Columns], _red = new Flicker[Rows, Columns];
    private readonly Queue<byte[]> _lastSecond = new();

    public Eyes(HeadlessHost host) => host.Graphics = _graphics = new(_window.Gl, Columns * Side, Rows * Side);

    /// <summary>Called after each frame.</summary>
    public void Look()
    {
        var picture = _graphics.Read(null);
        _lastSecond.Enqueue(picture);
        if (_lastSecond.Count > PictureSheet.MostPictures) _lastSecond.Dequeue();
        var share = MathF.Min(1, Pictures * Clock.RealDelta);
        for (var (y, i) = (0, 0); y < Rows; y++)
            for (var x = 0; x < Columns; x++, i++)
            {
                var (before, now) = (_cells[i], Cell(picture, x, y));
                _sums[y + 1, x + 1] = Vector3.Lerp(before, now, share) + _sums[y, x + 1] + _sums[y + 1, x] - _sums[y, x];
                _cells[i] = now;
            }

        for (var y = 0; y <= Rows - High; y++)
            for (var x = 0; x <= Columns - Wide; x++)
            {
                var c = (_sums[y + High, x + Wide] - _sums[y, x + Wide] - _sums[y + High, x] + _sums[y, x]) / (Wide * High);
                // Red is saturated from four fifths of all light on.
                var changes = Math.Max(
                    (_light[y, x] ??= new()).Changes(Vector3.Dot(c, new(0.2126f, 0.7152f, 0.0722f))),
                    (_red[y, x] ??= new()).Changes(MathF.Max(0, c.X - 4 * (c.Y + c.Z))));
                if (changes / 2 <= Most) continue;
                Report(x, y);
                return;
            }
    }

    public void Dispose() => _window.Dispose();

    private static Vector3 Cell(byte[] picture, int x, int y)
    {
        var sum = Vector3.Zero;
        for (var j = y * Side; j < (y + 1) * Side; j++)
            for (var i = x * Side; i < (x + 1) * Side; i++)
            {
                var at = 4 * (j * Columns * Side + i);
                sum += new Vector3(Linear[picture[at]], Linear[picture[at + 1]], Linear[picture[at + 2]]);
            }

        return sum / (Side * Side);
    }

    private void Report(int x, int y)
    {
        var file = ScriptCommand.PictureOf("flashes.png");
        PictureSheet.Save(file, [.. _lastSecond], Columns * Side, Rows * Side);
        var (left, top) = (x * Engine.Screen.Width / Columns, y * Engine.Screen.Height / Rows);
        Log.Error(FormattableString.Invariant($"More than {Most} flashes in the second before {Clock.SinceStart:0.0} s, at and below {left},{top}: {file}"));
    }

    /// <summary>The brightness of one place.</summary>
    private sealed class Flicker
    {
        private const float Least = 0.1f, Bright = 0.8f;
        private readonly Queue<double> _changes = new();
        private float _last;
        private bool _rises;

        /// <summary>How often it has turned within the last second, between darker and brighter.</summary>
        public int Changes(float now)
        {
            if (now > _last == _rises) _last = now;
            else if (MathF.Abs(now - _last) >= Least && MathF.Min(now, _last) < Bright)
            {
                (_rises, _last) = (!_rises, now);
                _changes.Enqueue(Clock.SinceStart);
            }

            while (_changes.TryPeek(out var first) && first <= Clock.SinceStart - 1) _changes.Dequeue();
            return _changes.Count;
        }
    }
}
