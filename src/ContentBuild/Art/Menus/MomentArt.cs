using SkiaSharp;
using static Sixfold.ContentBuild.Art.Craft;
using static Sixfold.ContentBuild.Art.SeasonBoard;

namespace Sixfold.ContentBuild.Art;

/// <summary>
/// Great moments: the wheel of lanterns, the boss behind forty cards, and a Fold's first evening with its lantern and the fighter who steps into its light.
/// </summary>
public static partial class MomentArt
{
    public static IEnumerable<Drawing> FoldLamps(Workshop w) =>
    [
        .. w.Book.Folds.Values.Select(f => Sheet($"{f.Clan}", 480, 520, c => FoldLamp(c, w, f))),
        .. new[] { "pell", "ilo", "bram", "wren" }.Select(name => Stepping(w, name)),
        Sheet("beam", 320, 440, Beam),
    ];

    private static void Stroke(SKCanvas c, SKColor colour, float width, params ReadOnlySpan<SKPoint> points)
    {
        using var path = Flat(points);
        using var paint = new Pen(width, colour) { StrokeJoin = SKStrokeJoin.Round, StrokeCap = SKStrokeCap.Round };
        c.DrawPath(path, paint);
    }

    /// <summary>A six-sided lantern that hangs from the middle of its upper edge. Without light it is a thing of paper.</summary>
    private static void Lantern(SKCanvas c, float wide, float high, SKColor paper, SKColor light, SKColor cap, bool lit)
    {
        SKPoint P(float x, float y) => new(x * wide / 2, y * high);
        const float top = .2f, belly = .5f, foot = .82f;
        SKPoint[] outline = [P(-.62f, top), P(.62f, top), P(1, belly), P(.62f, foot), P(-.62f, foot), P(-1, belly)];
        if (lit)
        {
            Lights.Glow(c, 0, high * .5f, wide * .92f, paper.Tone(.15f));
            Lights.Glow(c, 0, high * .5f, wide * .84f, light);
        }

        using var body = Flat(outline);
        Shadow(c, body, wide * .05f, wide * .04f, .6f);
        Face(c, paper.Tone(.12f), P(-.62f, top), P(-.28f, top), P(-.48f, belly), P(-1, belly));
        Face(c, paper.Tone(.26f), P(-.28f, top), P(.28f, top), P(.48f, belly), P(-.48f, belly));
        Face(c, paper.Tone(-.1f), P(.28f, top), P(.62f, top), P(1, belly), P(.48f, belly));
        Face(c, paper.Tone(-.08f), P(-1, belly), P(-.48f, belly), P(-.28f, foot), P(-.62f, foot));
        Face(c, paper.Tone(.06f), P(-.48f, belly), P(.48f, belly), P(.28f, foot), P(-.28f, foot));
        Face(c, paper.Tone(-.28f), P(.48f, belly), P(1, belly), P(.62f, foot), P(.28f, foot));
        if (lit)
        {
            c.Save();
            c.ClipPath(body, antialias: true);
            Lights.Glow(c, 0, high * .58f, wide * .82f, light);
            Lights.Glow(c, 0, high * .6f, wide * .46f, new SKColor(255, 252, 226));
            c.Restore();
        }

        var rib = lit ? light.Mix(SKColors.White, .3f) : paper.Tone(.3f);
        Stroke(c, rib.Alpha(.8f), wide * .012f, P(-.28f, top), P(-.48f, belly), P(-.28f, foot), P(-.48f, belly));
        Stroke(c, rib.Alpha(.8f), wide * .012f, P(.28f, top), P(.48f, belly), P(.28f, foot), P(.48f, belly));
        Stroke(c, lit ? Gold.Tone(.25f) : paper.Tone(.35f), wide * .022f, outline);
        // The lantern's hat and shoe.
        Face(c, cap.Tone(.12f), P(-.72f, top + .015f), P(0, top + .015f), P(0, .08f), P(-.3f, .08f));
        Face(c, cap.Tone(-.2f), P(.72f, top + .015f), P(0, top + .015f), P(0, .08f), P(.3f, .08f));
        Face(c, cap.Tone(.05f), P(-.68f, foot - .012f), P(0, foot - .012f), P(0, .9f), P(-.42f, .9f));
        Face(c, cap.Tone(-.26f), P(.68f, foot - .012f), P(0, foot - .012f), P(0, .9f), P(.42f, .9f));
        Stroke(c, Gold.Tone(lit ? .2f : -.25f), wide * .018f, P(-.72f, top + .015f), P(.72f, top + .015f));
        Stroke(c, Gold.Tone(lit ? .2f : -.25f), wide * .018f, P(-.68f, foot - .012f), P(.68f, foot - .012f));
        Face(c, Gold.Tone(lit ? 0 : -.3f), P(-.07f, .9f), P(.07f, .9f), P(.1f, .985f), P(-.1f, .985f));
        using var ring = new Pen(wide * .03f, Gold.Tone(lit ? .1f : -.25f));
        c.DrawCircle(0, high * .05f, wide * .045f, ring);
    }

    private static SKImage Someone(Workshop w, string name, string mood)
    {
        using var whole = w.Fighters.Whole(w.Book.Fighters[name], mood);
        return whole.Picture();
    }

    private static void FoldLamp(SKCanvas c, Workshop w, Fold f)
    {
        c.Translate(240, 60);
        Lantern(c, 250, 390, Vivid(f.Near.Mix(f.Body, .62f)), Vivid(f.Body.Mix(f.Glow, .55f)), f.Near.Tone(-.3f), true);
        Lights.Glow(c, 0, 205, 150, f.Glow.Mix(SKColors.White, .5f));
        Lights.Glow(c, 0, 205, 130, SKColors.White.Alpha(.9f));
        c.Translate(-70, 128);
        c.Scale(140 / 24f);
        Lights.Glow(c, 12, 12, 17, SKColors.White.Alpha(.65f));
        Icons.Paint(c, w.Book.Icons[f.Name]);
    }

    private static SKColor Vivid(SKColor colour)
    {
        colour.ToHsl(out var hue, out var strong, out var light);
        return SKColor.FromHsl(hue, MathF.Min(92, strong * 1.5f), light);
    }

    /// <summary>A fighter steps into the light: lit from above left, the other side still in the dark.</summary>
    private static Drawing Stepping(Workshop w, string name) => Easel.Draw(name, 640, 900, c =>
    {
        var f = w.Book.Fighters[name];
        var fold = w.Book.Scenes[f.Home].Fold;
        using var someone = Someone(w, name, "smile");
        c.DrawImage(someone, SKRect.Create(0, 0, 640, 900), Fine);
        using var darker = SKShader.CreateLinearGradient(
            new(180, 200), new(600, 560), [new(12, 8, 24, 0), new(12, 8, 24, 170), new(10, 6, 20, 250)], [.22f, .58f, .96f], SKShaderTileMode.Clamp);
        using var night = new SKPaint { BlendMode = SKBlendMode.SrcATop, Shader = darker };
        c.DrawRect(0, 0, 640, 900, night);
        using var light = new SKPaint { BlendMode = SKBlendMode.SrcATop, Shader = Tint.Around(120, 60, 520, fold.Glow.Alpha(.42f), fold.Glow.Alpha(0)) };
        c.DrawRect(0, 0, 640, 900, light);
    }) with
    { Density = 1 };

    private static void Beam(SKCanvas c)
    {
        using var path = Flat(new(118, 0), new(202, 0), new(312, 430), new(8, 430));
        using var blur = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, 9);
        SKColor[] light = [.. new[] { 0, .7f, .36f, .12f, 0 }.Select(alpha => SKColors.White.Alpha(alpha))];
        using var paint = new Brush { MaskFilter = blur, Shader = Tint.Down(0, 430, light) };
        c.DrawPath(path, paint);
    }
}
