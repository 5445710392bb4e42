using SkiaSharp;

namespace Sixfold.ContentBuild.Art;

/// <summary>A place of a Fold: <c>scene rooftops: land roofs roofs roofs, light low, props lamps smoke, motes sparks</c>.</summary>
public sealed class Scene
{
    private readonly Action<Stage, Ground>[] _lands;
    private readonly Action<Stage, Ground> _front;
    private readonly Action<Stage>[] _props;
    private readonly Action<Stage, float, float, float> _mote;
    private readonly string _light;

    public Scene(Block block, Fold home)
    {
        var traits = new Traits(block);
        (Text, Home, Fold) = (block, home, home.With(traits));
        (_lands, _props) = (traits.Pick("land", Lands.All), traits.Pick("props", Props.All));
        if (_lands.Length == 0) throw block.Wrong("a scene needs land");
        _front = traits.Pick("front", Lands.All) is [var front, ..] ? front : _lands[^1];
        _mote = traits.Pick("motes", Motes.All) is [var mote, ..] ? mote : Motes.All["dust"];
        _light = traits.Word("light", "high");
        if (!Lamps.Names.Contains(_light)) throw block.Wrong($"light: no '{_light}'; there are {string.Join(", ", Lamps.Names)}");
    }

    public Block Text { get; }
    public string Name => Text.Name;
    public Fold Home { get; }
    /// <summary>The Fold's colours with the scene's own.</summary>
    public Fold Fold { get; }

    public Stage Open(SKCanvas c, float width, float height, string seed) => new(c, width, height, Fold, new Dice(seed));

    public void Back(Stage s)
    {
        Lamps.Draw(s, _light);
        for (var i = 0; i < _lands.Length; i++)
        {
            var near = _lands.Length < 2 ? 1 : i / (_lands.Length - 1f);
            var y = s.Height * (.54f + i * .11f);
            _lands[i](s, new(y, near, Fold.Far.Mix(Fold.Near, near)));
            if (i == 0) foreach (var prop in _props) prop(s);
            Haze(s, y, .5f - .3f * near);
        }
    }

    public void Front(Stage s)
    {
        _front(s, new(s.Height * .88f, 1, Fold.Dark));
        Motes.Draw(s, _mote);
    }

    /// <summary>Lit air lies between the sheets, so that each stands out from the next.</summary>
    private void Haze(Stage s, float y, float thick)
    {
        var air = Fold.Sky[^1].Mix(Fold.Sky[^2], .45f);
        using var paint = new SKPaint { Shader = Tint.Down(y, y + s.Height * .17f, air.Alpha(0), air.Alpha(thick)) };
        s.Canvas.DrawRect(0, y, s.Width, s.Height - y, paint);
        Lights.Glow(s.Canvas, s.Light.X, s.Light.Y, s.Width * .8f, Fold.Glow.Alpha(thick * .3f), SKBlendMode.Plus);
    }
}
