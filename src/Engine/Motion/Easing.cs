namespace Sixfold.Engine;

/// <summary>How a value gets from here to there. Text files write them as "outBack".</summary>
public enum Ease
{
    Linear,
    InSine, OutSine, InOutSine,
    InQuad, OutQuad, InOutQuad,
    InCubic, OutCubic, InOutCubic,
    InQuart, OutQuart, InOutQuart,
    InQuint, OutQuint, InOutQuint,
    InExpo, OutExpo, InOutExpo,
    InCirc, OutCirc, InOutCirc,
    InBack, OutBack, InOutBack,
    InElastic, OutElastic, InOutElastic,
    InBounce, OutBounce, InOutBounce,
}

public sealed partial class Tween
{
    private const float Overshoot = 1.70158f;

    /// <summary>The "in" curve of each family, in the order of <see cref="Ease"/>. "Out" is the same one reversed, "InOut" both in half the time.</summary>
    private static readonly Func<float, float>[] Curves =
    [
        t => 1 - MathF.Cos(t * MathF.PI / 2),
        t => t * t,
        t => t * t * t,
        t => t * t * t * t,
        t => t * t * t * t * t,
        t => t <= 0 ? 0 : MathF.Pow(2, 10 * (t - 1)),
        t => 1 - MathF.Sqrt(MathF.Max(0, 1 - t * t)),
        t => Back(t, Overshoot),
        t => t is <= 0 or >= 1 ? t : -MathF.Pow(2, 10 * (t - 1)) * MathF.Sin((t - 1.075f) * MathF.Tau / 0.3f),
        t => 1 - Bounce(1 - t),
    ];

    /// <summary>The fraction of the way that is done at the fraction <paramref name="t"/> of the time. Some curves go beyond 0 and 1 on their way.</summary>
    public static float At(Ease ease, float t)
    {
        if (ease == Ease.Linear) return t;
        var (family, way) = Math.DivRem((int)ease - 1, 3);
        var curve = ease == Ease.InOutBack ? static t => Back(t, Overshoot * 1.525f) : Curves[family];
        return way switch
        {
            0 => curve(t),
            1 => 1 - curve(1 - t),
            _ => t < 0.5f ? curve(2 * t) / 2 : 1 - curve(2 - 2 * t) / 2,
        };
    }

    private static float Back(float t, float s) => t * t * ((s + 1) * t - s);

    private static float Bounce(float t)
    {
        const float k = 7.5625f, n = 2.75f;
        var (middle, height) = t switch
        {
            < 1 / n => (0f, 0f),
            < 2 / n => (1.5f / n, 0.75f),
            < 2.5f / n => (2.25f / n, 0.9375f),
            _ => (2.625f / n, 0.984375f),
        };
        return k * (t - middle) * (t - middle) + height;
    }
}
