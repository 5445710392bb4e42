using System.Numerics;
using Sixfold.Engine;

namespace Sixfold.Desktop;

/// <summary>Where the 640×1136 picture is in a window of another shape: as large as it fits, in the middle.</summary>
public readonly record struct Letterbox(int X, int Y, int Width, int Height, int WindowHeight)
{
    public static Letterbox In(int width, int height)
    {
        var scale = MathF.Min(width / (float)Screen.Width, height / (float)Screen.Height);
        var (w, h) = (Math.Max((int)MathF.Round(Screen.Width * scale), 1), Math.Max((int)MathF.Round(Screen.Height * scale), 1));
        return new((width - w) / 2, (height - h) / 2, w, h, height);
    }

    /// <summary>From the window's pixels, y down, to the screen's, y up.</summary>
    public Vector2 ToScreen(float x, float y) =>
        new((x - X) * Screen.Width / Width, Screen.Height - (y - (WindowHeight - Y - Height)) * Screen.Height / Height);

    /// <summary>From the screen's pixels to the window's: left, top, width, height.</summary>
    public (int X, int Y, int Width, int Height) ToWindow(Rect r)
    {
        var scale = Height / (float)Screen.Height;
        return ((int)(X + r.X * scale), (int)(WindowHeight - Y - r.Top * scale), (int)(r.Width * scale), (int)(r.Height * scale));
    }
}
