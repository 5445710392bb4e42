using SkiaSharp;

namespace Sixfold.ContentBuild.Art;

/// <summary>Colours as the theatre's light makes them: shadows turn plum, never grey.</summary>
public static class Tint
{
    public static readonly SKColor Dark = new(26, 9, 44);

    /// <summary>#rrggbb or #rrggbbaa, alpha last as everywhere in our files.</summary>
    public static SKColor Parse(string text)
    {
        if (!Engine.Color.TryParse(text, out var c)) throw new FormatException($"'{text}' is no colour; write #rrggbb");
        static byte Byte(float v) => (byte)(v * 255 + .5f);
        return new(Byte(c.R), Byte(c.G), Byte(c.B), Byte(c.A));
    }

    /// <summary>Colours from top to bottom, separated by "&gt;".</summary>
    public static SKColor[] Many(string text) => [.. text.Split('>').Select(Parse)];

    public static SKColor Mix(this SKColor a, SKColor b, float t)
    {
        byte Part(byte x, byte y) => (byte)(x + (y - x) * t);
        return new(Part(a.Red, b.Red), Part(a.Green, b.Green), Part(a.Blue, b.Blue), Part(a.Alpha, b.Alpha));
    }

    /// <summary>Lighter above 0, deeper below.</summary>
    public static SKColor Tone(this SKColor c, float t)
    {
        t = Math.Clamp(t, -.95f, .95f);
        if (t >= 0)
        {
            // Light on dark paper shows its colour; only bright paper turns white.
            var bright = Math.Max(c.Red, Math.Max(c.Green, c.Blue)) / 255f;
            byte Lit(byte v) => (byte)Math.Min(255, v * (1 + 2.6f * t) + 10 * t);
            return new SKColor(Lit(c.Red), Lit(c.Green), Lit(c.Blue), c.Alpha).Mix(c.Mix(new(255, 250, 238, c.Alpha), t), bright * bright);
        }

        // Colours go to plum in the shadow, white paper to sand: never to grey.
        var (most, least) = (Math.Max(c.Red, Math.Max(c.Green, c.Blue)), Math.Min(c.Red, Math.Min(c.Green, c.Blue)));
        var colourful = most == 0 ? 1 : Math.Min(1, (most - least) * 1.6f / most);
        byte Shade(byte v, float white, float colour) => (byte)(v * (1 + (white + (colour - white) * colourful - 1) * -t));
        return new SKColor(Shade(c.Red, .66f, .40f), Shade(c.Green, .36f, .12f), Shade(c.Blue, .14f, .18f), c.Alpha).Mix(Dark.WithAlpha(c.Alpha), t * t);
    }

    public static SKColor Alpha(this SKColor c, float alpha) => c.WithAlpha((byte)(Math.Clamp(alpha, 0, 1) * 255));

    public static SKShader Down(float top, float bottom, params SKColor[] colours) =>
        SKShader.CreateLinearGradient(new(0, top), new(0, bottom), colours.Length > 1 ? colours : [colours[0], colours[0]], SKShaderTileMode.Clamp);

    public static SKShader Right(float left, float right, params SKColor[] colours) =>
        SKShader.CreateLinearGradient(new(left, 0), new(right, 0), colours, SKShaderTileMode.Clamp);

    public static SKShader Across(SKRect box, params SKColor[] colours) =>
        SKShader.CreateLinearGradient(new(box.Left, box.Top), new(box.Right, box.Bottom), colours, SKShaderTileMode.Clamp);

    public static SKShader Around(float x, float y, float radius, params SKColor[] colours) =>
        SKShader.CreateRadialGradient(new(x, y), radius, colours, SKShaderTileMode.Clamp);
}
