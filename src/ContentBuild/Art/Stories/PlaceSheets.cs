using SkiaSharp;

namespace Sixfold.ContentBuild.Art;

/// <summary>A scene as the sheets that it is folded up from: the sky, then each strip of land by itself, far ones first.</summary>
public sealed class PlaceSheets(Scene scene)
{
    /// <summary>Sheets are wider than the screen: they lean, and turn in space.</summary>
    public const int Width = 700, Height = 880;
    private const float Scale = Width / 504f;

    private readonly Traits _traits = new(scene.Text);

    public IEnumerable<(string Name, Easel Sheet)> Paint()
    {
        var sky = Stage(out var back);
        Lamps.Draw(sky, _traits.Word("light", "high"));
        Finish.Draw(sky);
        yield return ("0", back);
        var lands = _traits.Pick("land", Lands.All);
        for (var i = 0; i < lands.Length; i++)
        {
            var near = lands.Length < 2 ? 1 : i / (lands.Length - 1f);
            var stage = Stage(out var sheet);
            (stage.Light, stage.LightSize) = (sky.Light, sky.LightSize);
            // Things that float are on the sheet of the farthest land.
            if (i == 0) foreach (var prop in _traits.Pick("props", Props.All)) prop(stage);
            var y = stage.Height * (.5f + i * .13f);
            lands[i](stage, new(y, near, scene.Fold.Far.Mix(scene.Fold.Near, near)));
            Air(stage, y, .5f - .3f * near);
            yield return ($"{i + 1}", sheet);
        }
    }

    private Stage Stage(out Easel easel)
    {
        easel = new(Width, Height);
        easel.Canvas.Scale(Scale);
        return scene.Open(easel.Canvas, 504, Height / Scale, "stage " + scene.Name);
    }

    /// <summary>Lit air lies between the sheets; here it is painted onto the paper alone.</summary>
    private void Air(Stage s, float y, float thick)
    {
        var air = scene.Fold.Sky[^1].Mix(scene.Fold.Sky[^2], .45f);
        using var paint = new SKPaint { Shader = Tint.Down(y, y + s.Height * .2f, air.Alpha(0), air.Alpha(thick)), BlendMode = SKBlendMode.SrcATop };
        s.Canvas.DrawRect(0, y, s.Width, s.Height - y, paint);
    }
}
