using System.Globalization;

namespace Sixfold.Engine;

/// <summary>A straight (not premultiplied) colour, each part 0 to 1.</summary>
public readonly record struct Color(float R, float G, float B, float A = 1)
{
    public static readonly Color White = new(1, 1, 1), Black = new(0, 0, 0), Clear = new(0, 0, 0, 0);

    public Color WithAlpha(float a) => new(R, G, B, a);

    public static Color operator *(Color a, Color b) => new(a.R * b.R, a.G * b.G, a.B * b.B, a.A * b.A);

    public static Color Mix(Color a, Color b, float t) => new(a.R + (b.R - a.R) * t, a.G + (b.G - a.G) * t, a.B + (b.B - a.B) * t, a.A + (b.A - a.A) * t);

    /// <summary>The colour at a point from 0 to 1 along evenly spaced stops.</summary>
    public static Color Along(Color[] stops, float t)
    {
        if (stops.Length == 0) return White;
        var place = Math.Clamp(t, 0, 1) * (stops.Length - 1);
        var before = (int)place;
        return Mix(stops[before], stops[Math.Min(before + 1, stops.Length - 1)], place - before);
    }

    /// <summary>Premultiplied bytes as vertices and textures hold them: red lowest, alpha highest.</summary>
    public uint Packed
    {
        get
        {
            var a = Math.Clamp(A, 0, 1);
            static uint Byte(float v) => (uint)(Math.Clamp(v, 0, 1) * 255 + 0.5f);
            return Byte(R * a) | Byte(G * a) << 8 | Byte(B * a) << 16 | Byte(a) << 24;
        }
    }

    /// <summary>Reads #rgb, #rrggbb or #rrggbbaa.</summary>
    public static bool TryParse(string text, out Color color)
    {
        color = White;
        if (text.Length is not (4 or 7 or 9) || text[0] != '#') return false;
        var hex = text.Length == 4 ? string.Concat(text[1..].Select(c => new string(c, 2))) : text[1..];
        if (!uint.TryParse(hex.PadRight(8, 'f'), NumberStyles.AllowHexSpecifier, CultureInfo.InvariantCulture, out var v)) return false;
        color = new((v >> 24) / 255f, (v >> 16 & 255) / 255f, (v >> 8 & 255) / 255f, (v & 255) / 255f);
        return true;
    }

    public override string ToString() => $"#{(int)(R * 255 + .5f):x2}{(int)(G * 255 + .5f):x2}{(int)(B * 255 + .5f):x2}{(int)(A * 255 + .5f):x2}";
}
