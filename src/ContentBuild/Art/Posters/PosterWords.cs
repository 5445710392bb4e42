using SkiaSharp;

namespace Sixfold.ContentBuild.Art;

/// <summary>A title and a smaller line below it, as large as there is room for.</summary>
public sealed class PosterWords(string content, Poster poster)
{
    /// <summary>Smaller letters can't be read on a screen 640 wide.</summary>
    public const float Least = 18;
    private const float Margin = 22;

    /// <summary>What part of the width is for words.</summary>
    private static float Part(bool isWide) => isWide ? .56f : 1;

    /// <summary>The title on one line, or on two when it would become small.</summary>
    public (string[] Title, float TitleSize, float NoteSize) Set(bool isWide)
    {
        var room = poster.Width * Part(isWide) - Margin * (isWide ? 1 : 2);
        using var type = SKTypeface.FromFile(Reads.PathOf(content, "fonts/bold.ttf"));
        var most = Math.Clamp(poster.Height * (isWide ? .30f : .15f), 24, 60);
        var (one, two) = (Fit([poster.Title], most), Fit(Halves(poster.Title), most * .8f));
        var lines = one >= two ? [poster.Title] : Halves(poster.Title);
        return (lines, MathF.Max(one, two), poster.Note == "" ? 0 : Fit([poster.Note], Math.Clamp(most * .58f, Least, 30)));

        float Fit(string[] lines, float size)
        {
            using var font = new SKFont(type, size);
            return size * MathF.Min(1, room / lines.Max(line => font.MeasureText(line)));
        }
    }

    public void Shade(SKCanvas c, SKColor dark, bool isWide)
    {
        SKColor[] tones = [dark.Alpha(.86f), dark.Alpha(.62f), dark.Alpha(0)];
        using var shade = new SKPaint
        {
            Shader = isWide
                ? SKShader.CreateLinearGradient(new(0, 0), new(poster.Width * .68f, 0), tones, [0, .52f, 1], SKShaderTileMode.Clamp)
                : SKShader.CreateLinearGradient(new(0, poster.Height), new(0, poster.Height * .5f), tones, [0, .5f, 1], SKShaderTileMode.Clamp),
        };
        c.DrawRect(0, 0, poster.Width, poster.Height, shade);
    }

    public void Draw(SKCanvas c, bool isWide, SKColor glow)
    {
        var (title, size, small) = Set(isWide);
        var high = title.Length * size * 1.08f + (small > 0 ? small * 1.3f : 0);
        var y = isWide ? (poster.Height - high) / 2 : poster.Height - high - Margin * .6f;
        foreach (var line in title) Line(c, line, y += size * 1.08f, size, isWide, SKColors.White, glow.Mix(new(255, 216, 130), .6f));
        if (small > 0) Line(c, poster.Note, y + small * 1.25f, small, isWide, new(255, 246, 227), new(255, 240, 210));
    }

    private void Line(SKCanvas c, string text, float y, float size, bool isWide, SKColor top, SKColor bottom)
    {
        using var type = SKTypeface.FromFile(Reads.PathOf(content, "fonts/bold.ttf"));
        using var font = new SKFont(type, size) { Subpixel = true };
        using var dark = new Pen(size * .15f, Tint.Dark.Alpha(.92f)) { Style = SKPaintStyle.StrokeAndFill, StrokeJoin = SKStrokeJoin.Round };
        using var fill = new Brush { Shader = Tint.Down(y - size * .74f, y, top, bottom) };
        var (x, align) = isWide ? (Margin, SKTextAlign.Left) : (poster.Width / 2f, SKTextAlign.Center);
        y -= size * .2f;
        c.DrawText(text, x, y + size * .04f, align, font, dark);
        c.DrawText(text, x, y, align, font, fill);
    }

    /// <summary>Breaks a title where its two lines come out most nearly equal.</summary>
    private static string[] Halves(string text)
    {
        var gaps = text.Select((letter, i) => (letter, i)).Where(l => l.letter == ' ').Select(l => l.i).ToArray();
        if (gaps.Length == 0) return [text];
        var best = gaps.MinBy(i => Math.Abs(i - text.Length / 2));
        return [text[..best], text[(best + 1)..]];
    }
}
