using SkiaSharp;

namespace Sixfold.ContentBuild.Art;

/// <summary>What cut-ins are played on: a torn band of folded paper, and wind. White, for the game to tint.</summary>
public static class Cutins
{
    private const int Width = 768, Height = 400, Rest = 26, Moon = 896;
    /// <summary>The band is shown larger than it is measured here.</summary>
    private const float Shown = 1.5f;

    public static IEnumerable<Drawing> Pictures() =>
    [
        Easel.Draw("cutin_band", Width, Height, Shown, Band), Easel.Draw("cutin_wind", 512, 256, 2, Wind),
        Easel.Draw("cutin_moon", Moon, Moon, c => { using var p = new Brush(SKColors.White); c.DrawCircle(Moon / 2f, Moon / 2f, Moon / 2f - 2, p); }),
    ];

    /// <summary>Folds run from edge to edge; each catches the light in its own way, brightest where the figure will stand.</summary>
    private static void Band(SKCanvas c)
    {
        c.SaveLayer();
        var dice = new Dice("cutin");
        SKPoint[] corners =
        [
            new(-20, Rest + 8), new(Width / 2f, Rest), new(Width + 20, Rest + 12),
            new(Width + 20, Height - Rest), new(Width * .4f, Height - Rest - 8), new(-20, Height - Rest),
        ];
        using var sheet = Scraps.Ragged(corners, 9, dice);
        c.Clear(SKColors.White.Tone(-.2f));
        const int folds = 9;
        for (var i = 0; i < folds; i++)
        {
            float left = (i - .5f) * Width / (folds - 1f), right = left + Width / (folds - 1f), lean = dice.Between(40, 120);
            var away = Math.Abs(i - folds / 2f) / folds;
            Paper.Polygon(c, SKColors.White.Tone(-.06f - .4f * away), left + lean, 0, right + lean, 0, right - lean, Height, left - lean, Height);
            Paper.Polygon(c, SKColors.White.Tone(-.2f - .44f * away), left + lean, 0, (left + right) / 2 + lean, 0, left - lean, Height);
        }

        var (dusk, clear) = (SKColors.Black.Alpha(.42f), SKColors.Black.Alpha(0));
        using var shade = new SKPaint { Shader = Tint.Down(0, Height, dusk, clear, clear, dusk) };
        c.DrawPaint(shade);
        // Cut at the end: under a clip, each of the layers above would make the edge's half pixels harder.
        using var cut = new Brush { BlendMode = SKBlendMode.DstIn };
        using var mask = new Brush(SKColors.White);
        c.SaveLayer(cut);
        c.DrawPath(sheet, mask);
        c.Restore();
        c.Restore();
    }

    private static void Wind(SKCanvas c)
    {
        var dice = new Dice("wind");
        for (var i = 0; i < 34; i++)
        {
            float x = dice.Between(-60, 480), y = dice.Between(4, 252), length = dice.Between(60, 300), thick = dice.Between(.8f, 3.4f);
            Paper.Polygon(c, SKColors.White.Alpha(dice.Between(.25f, .9f)), x, y, x + length * .7f, y - thick, x + length, y, x + length * .7f, y + thick);
        }
    }
}
