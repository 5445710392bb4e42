using SkiaSharp;
using static Sixfold.ContentBuild.Art.Craft;

namespace Sixfold.ContentBuild.Art;

/// <summary>Where packs are sold: a counter under lamps, the town behind it, a shelf for more packs below.</summary>
public static class PackStall
{
    public static Easel Draw(ArtBook book)
    {
        var easel = new Easel(1280, 2272);
        var c = easel.Canvas;
        c.Scale(2);
        var scene = book.Scenes["eveningtown"];
        var s = scene.Open(c, 640, 1136, "stall");
        Town(c, scene, "market", 320, 312, 1.3f);
        SKColor[] darker = [Tint.Dark.Alpha(0), Tint.Dark.Alpha(.42f), Tint.Dark.Alpha(.94f)];
        using (var dusk = SKShader.CreateRadialGradient(new(320, 320), 430, darker, [.50f, .64f, 1], SKShaderTileMode.Clamp))
        using (var paint = new SKPaint { Shader = dusk }) c.DrawRect(0, 0, 640, 560, paint);

        // Posts, and an awning whose scallops stand below those of the header.
        Box(c, -8, 60, 26, 560, new(84, 36, 78), 8);
        Box(c, 614, 60, 648, 560, new(84, 36, 78), 8);
        for (var i = 0; i < 8; i++)
        {
            using var stripe = Make(b =>
            {
                b.MoveTo(i * 80, 40);
                b.LineTo(i * 80, 126);
                b.QuadTo(i * 80 + 40, 160, i * 80 + 80, 126);
                b.LineTo(i * 80 + 80, 40);
                b.Close();
            });
            Paper.Sheet(c, stripe, i % 2 == 0 ? new(214, 48, 66) : new(255, 216, 146), 6);
        }

        using (var shade = new SKPaint { Shader = Tint.Down(70, 152, new SKColor(90, 24, 60).Alpha(.5f), new SKColor(60, 20, 60).Alpha(0)) })
            c.DrawRect(0, 40, 640, 112, shade);
        foreach (var x in new[] { 58f, 582 }) Lantern(c, s, x, 208, .92f);

        // The counter's top, lit round the pack, and its cloth.
        using (var top = Flat(new(30, 466), new(610, 466), new(660, 520), new(-20, 520))) Paper.Sheet(c, top, new(150, 66, 84), 9);
        c.Save();
        c.ClipRect(new(0, 466, 640, 520));
        c.Translate(320, 492);
        c.Scale(1, .16f);
        Lights.Glow(c, 0, 0, 300, new SKColor(255, 200, 110).Alpha(.95f), SKBlendMode.Plus);
        c.Restore();
        Box(c, -8, 690, 648, 1150, new(56, 26, 76), 0);
        using (var hollow = new SKPaint { Shader = Tint.Down(520, 690, new(34, 14, 50), new(74, 32, 78)) }) c.DrawRect(0, 520, 640, 170, hollow);
        Lights.Glow(c, 320, 676, 380, new SKColor(255, 150, 80).Alpha(.38f), SKBlendMode.Plus);
        for (var i = 0; i < 8; i++)
        {
            using var flap = Make(b =>
            {
                b.MoveTo(i * 80, 520);
                b.LineTo(i * 80, 530);
                b.QuadTo(i * 80 + 40, 552, i * 80 + 80, 530);
                b.LineTo(i * 80 + 80, 520);
                b.Close();
            });
            Paper.Sheet(c, flap, new(122, 44, 84), 5);
            using var hem = Make(b =>
            {
                b.MoveTo(i * 80, 530);
                b.QuadTo(i * 80 + 40, 552, i * 80 + 80, 530);
            });
            PackArt.Soft(c, hem, Gold, 0, SKBlendMode.SrcOver, 2);
        }

        Box(c, -8, 516, 648, 524, new(226, 138, 92), 4);
        Box(c, -8, 682, 648, 694, new(190, 100, 92), 6);
        for (var i = 1; i < 8; i++) s.Line(Tint.Dark.Alpha(.35f), 2, new(i * 80, 696), new(i * 80, 1136));
        using (var foot = new SKPaint { Shader = Tint.Down(694, 860, new SKColor(24, 9, 38).Alpha(.1f), new SKColor(24, 9, 38).Alpha(.72f)) })
            c.DrawRect(0, 694, 640, 450, foot);
        Motes.Draw(s, Motes.All["dust"]);
        Finish.Draw(s);
        return easel;
    }

    private static void Lantern(SKCanvas c, Stage s, float x, float y, float size)
    {
        s.Line(Tint.Dark.Alpha(.9f), 2.5f, new(x, 130), new(x, y - 40 * size));
        Lights.Glow(c, x, y, 150 * size, new SKColor(255, 180, 90).Alpha(.75f), SKBlendMode.Plus);
        StageThings.Lantern(c, x, y, size);
        Lights.Glow(c, x, y, 40 * size, new SKColor(255, 246, 210).Alpha(.9f), SKBlendMode.Plus);
    }
}
