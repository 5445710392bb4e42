namespace Sixfold.Engine;

/// <summary>Paper in more or less light: it turns to plum in the dark and to candlelight near the lamp, never to grey.</summary>
public static class LitPaper
{
    private static readonly Vector3 Dark = new(26, 9, 44), Pale = new(255, 250, 238);

    /// <summary>Red, green and blue from 0 to 255, for light from 0 to 1.</summary>
    public static Vector3 Shine(Vector3 paper, float lit)
    {
        lit = Math.Clamp(lit, 0, 1);
        var toned = Tone(paper, lit < 0.62f ? (lit - 0.62f) * 1.35f : (lit - 0.62f) * 0.8f);
        return Vector3.Min(toned * Vector3.Lerp(new(0.94f, 0.94f, 1.22f), new(1.08f, 1, 0.80f), lit), new(255));
    }

    /// <summary>The colour of a vertex, with its alpha.</summary>
    internal static uint ShinePacked(uint paper, float lit)
    {
        var c = Shine(new(paper & 255, paper >> 8 & 255, paper >> 16 & 255), lit);
        return (uint)c.X | (uint)c.Y << 8 | (uint)c.Z << 16 | paper & 0xff000000;
    }

    /// <summary>Lighter above 0, deeper below.</summary>
    private static Vector3 Tone(Vector3 c, float t)
    {
        var most = MathF.Max(c.X, MathF.Max(c.Y, c.Z));
        if (t >= 0)
        {
            // Light on dark paper shows its colour; only bright paper turns white.
            var bright = most / 255;
            return Vector3.Lerp(Vector3.Min(c * (1 + 2.6f * t) + new Vector3(10 * t), new(255)), Vector3.Lerp(c, Pale, t), bright * bright);
        }

        var colourful = most == 0 ? 1 : MathF.Min(1, (most - MathF.Min(c.X, MathF.Min(c.Y, c.Z))) * 1.6f / most);
        var left = Vector3.Lerp(new(0.66f, 0.36f, 0.14f), new(0.40f, 0.12f, 0.18f), colourful);
        return Vector3.Lerp(c * (Vector3.One + (left - Vector3.One) * -t), Dark, t * t);
    }
}
