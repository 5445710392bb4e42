namespace Plinth.Foundation;

/// <summary>How a design area is centred on a screen of another shape.</summary>
public readonly record struct ScreenFit(int TargetWidth, int TargetHeight, int NativeWidth, int NativeHeight)
{
    /// <summary>Above 1 the screen is the narrower one: the bars are above and below.</summary>
    private double Ratio => (double)TargetWidth / TargetHeight / ((double)NativeWidth / NativeHeight);

    /// <summary>The part of the screen that the area fills.</summary>
    public Rect Viewport
    {
        get
        {
            var r = Ratio;
            return r <= 1 ? new((float)((1 - r) / 2), 0, (float)r, 1) : new(0, (float)((1 - 1 / r) / 2), 1, (float)(1 / r));
        }
    }

    /// <summary>The place as a fraction of the area; outside 0 to 1 in the bars.</summary>
    public Vector3 Normalize(Vector3 p)
    {
        double x = p.X / NativeWidth, y = p.Y / NativeHeight, r = Ratio;
        return r >= 1 ? new((float)x, Widen(y, r), p.Z) : new(Widen(x, 1 / r), (float)y, p.Z);
    }

    public Vector3 ToTarget(Vector3 native, bool shouldClamp)
    {
        var p = Normalize(native);
        if (shouldClamp) p = new(Math.Clamp(p.X, 0, 1), Math.Clamp(p.Y, 0, 1), p.Z);
        return p * new Vector3(TargetWidth, TargetHeight, 1);
    }

    public Vector3 ToNative(Vector3 target)
    {
        double x = target.X / TargetWidth, y = target.Y / TargetHeight, r = Ratio;
        if (r >= 1) y = (y - 0.5) / r + 0.5;
        else x = (x - 0.5) * r + 0.5;
        return new((float)(x * NativeWidth), (float)(y * NativeHeight), target.Z);
    }

    /// <summary>From -g to 1 + g, where g is one bar's part of the area.</summary>
    private static float Widen(double part, double ratio)
    {
        var g = (ratio - 1) / 2;
        return (float)(-g + Math.Clamp(part, 0, 1) * (1 + 2 * g));
    }
}
