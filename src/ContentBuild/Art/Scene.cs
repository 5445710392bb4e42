using SkiaSharp;

namespace Sixfold.ContentBuild.Art;

/// <summary>A place of a Fold: <c>scene rooftops: land roofs roofs roofs, light low, props lamps smoke, motes sparks</c>.</summary>
public sealed class Scene(Block block, Fold home)
{
    private readonly Traits _traits = new(block);

    public string Name => block.Name;
    public Fold Home => home;
    /// <summary>The Fold's colours with the scene's own.</summary>
    public Fold Fold { get; } = home.With(new Traits(block));

    public Stage Open(SKCanvas c, float width, float height, string seed) => new(c, width, height, Fold, new Dice(seed));

    public void Back(Stage s)
    {
        Lamps.Draw(s, _traits.Word("light", "high"));
        var lands = _traits.Pick("land", Lands.All);
        var props = _traits.Pick("props", Props.All);
        for (var i = 0; i < lands.Length; i++)
        {
            var near = lands.Length < 2 ? 1 : i / (lands.Length - 1f);
            var y = s.Height * (.54f + i * .11f);
            lands[i](s, new(y, near, Fold.Far.Mix(Fold.Near, near)));
            if (i == 0) foreach (var prop in props) prop(s);
            Haze(s, y, .5f - .3f * near);
        }
    }

    /// <summary>Lit air lies between the sheets, so that each stands out from the next.</summary>
    private void Haze(Stage s, float y, float thick)
    {
        var air = Fold.Sky[^1].Mix(Fold.Sky[^2], .45f);
        using var paint = new SKPaint { Shader = Tint.Down(y, y + s.Height * .17f, air.Alpha(0), air.Alpha(thick)) };
        s.Canvas.DrawRect(0, y, s.Width, s.Height - y, paint);
        Lights.Glow(s.Canvas, s.Light.X, s.Light.Y, s.Width * .8f, Fold.Glow.Alpha(thick * .3f), SKBlendMode.Plus);
    }

    public void Front(Stage s)
    {
        var land = _traits.Has("front") ? _traits.Pick("front", Lands.All)[0] : _traits.Pick("land", Lands.All)[^1];
        land(s, new(s.Height * .88f, 1, Fold.Dark));
        Motes.Draw(s, _traits.Pick("motes", Motes.All) is [var mote, ..] ? mote : Motes.All["dust"]);
    }
}
