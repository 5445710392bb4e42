using SkiaSharp;

namespace Sixfold.ContentBuild.Art;

/// <summary>The last touch on an opaque picture: the paper's grain, and dusk at the edges.</summary>
public static class Finish
{
    private const int Tile = 256;
    private static readonly Lazy<SKImage> Paper = new(Grain);

    public static void Draw(Stage s)
    {
        using (var shader = Paper.Value.ToShader(SKShaderTileMode.Repeat, SKShaderTileMode.Repeat))
        using (var grain = new SKPaint { Shader = shader, BlendMode = SKBlendMode.Overlay, Color = SKColors.White.Alpha(.26f) })
            s.Canvas.DrawRect(0, 0, s.Width, s.Height, grain);
        Dusk(s);
    }

    public static void Dusk(Stage s)
    {
        var reach = MathF.Max(s.Width, s.Height);
        using var shade = SKShader.CreateRadialGradient(
            new(s.Width / 2, s.Height * .44f), reach * .76f, [Tint.Dark.Alpha(0), Tint.Dark.Alpha(.62f)], [.52f, 1], SKShaderTileMode.Clamp);
        using var dusk = new SKPaint { Shader = shade };
        s.Canvas.DrawRect(0, 0, s.Width, s.Height, dusk);
    }

    private static SKImage Grain()
    {
        var dice = new Dice("grain");
        using var bitmap = new SKBitmap(Tile, Tile);
        for (var y = 0; y < Tile; y++)
            for (var x = 0; x < Tile; x++)
            {
                var v = (byte)(128 + (dice.Next() + dice.Next() - 1) * 46);
                bitmap.SetPixel(x, y, new(v, v, v));
            }

        return SKImage.FromBitmap(bitmap);
    }
}
