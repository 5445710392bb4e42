using SkiaSharp;

namespace Sixfold.ContentBuild.Art;

/// <summary>One of the people who play: facets in sections from back to front, with the face in between.</summary>
public sealed class Fighter
{
    public static readonly string[] Sections = ["behind", "collar", "arms", "body", "neck", "face", "front", "win", "thing", "grip", "finger"];

    private readonly Dictionary<string, List<Facet>> _sections = Sections.ToDictionary(s => s, _ => new List<Facet>());
    private readonly Dictionary<char, SKColor> _colours;

    public Fighter(Block block)
    {
        Text = block;
        var traits = new Traits(block);
        SKColor One(string key) => Tint.Parse(traits.Word(key, ""));
        _colours = new()
        {
            ['s'] = One("skincolour"),
            ['h'] = One("hair"),
            ['e'] = One("eyes"),
            ['c'] = One("coat"),
            ['a'] = One("accent"),
            ['i'] = One("inner"),
            ['w'] = new(255, 250, 238),
            ['k'] = Tint.Dark,
        };
        (Skin, HomeSkin) = (long.Parse(traits.Word("skin", "0")), long.Parse(traits.Word("athome", "0")));
        (Name, Id, Clan, Home) = (block.Name, (int)traits.Number("id", 0), (int)traits.Number("clan", 0), traits.Word("scene", ""));
        var section = _sections["body"];
        foreach (var (text, line) in block.Lines)
            if (!_sections.TryGetValue(text, out var named)) section.Add(Facet.Read(block, text, line));
            else section = named;
    }

    /// <summary>The end of every coat, measured from the bridge of the nose.</summary>
    public const float Hem = 2.52f;

    public Block Text { get; }
    public string Name { get; }
    public int Id { get; }
    public long Skin { get; }
    /// <summary>The fighter's number among those who can live at home; 0: this one can't.</summary>
    public long HomeSkin { get; }
    public int Clan { get; }
    /// <summary>The scene behind the fighter's pictures.</summary>
    public string Home { get; }
    /// <summary>How far hair, hat or antlers reach above the bridge of the nose.</summary>
    public float Height => -Box("front", 1, -1).Top;

    /// <summary>Paints the fighter around the bridge of the nose; a head is about one unit wide. Without an expression the face stays empty.</summary>
    public void Paint(SKCanvas c, Expression? expression, bool raised = false, float tilt = 0)
    {
        var unit = 1 / c.TotalMatrix.MapRadius(1);
        Draw(c, "behind", unit, tilt);
        Draw(c, "collar", unit, tilt);
        Draw(c, "arms", unit, 0, raised ? [-1] : [1, -1]);
        Draw(c, "body", unit, 0);
        if (raised)
        {
            Draw(c, "win", unit, 0);
            Draw(c, "thing", unit, 0);
            Draw(c, "grip", unit, 0);
        }

        Draw(c, "neck", unit, tilt);
        Draw(c, "face", unit, tilt);
        if (expression != null) Turned(c, tilt, () => Features(c, expression));
        Draw(c, "front", unit, tilt);
    }

    /// <summary>Nothing but eyes, brows and mouth.</summary>
    public void Features(SKCanvas c, Expression expression) => expression.Paint(c, _colours['s'], _colours['h'], _colours['e']);

    public SKColor Colour(char letter) => _colours[letter];

    /// <summary>One section alone, both sides or one.</summary>
    public void Paint(SKCanvas c, string section, params int[] sides) => Draw(c, section, 1 / c.TotalMatrix.MapRadius(1), 0, sides);

    /// <summary>What lies on the skin of the face, such as a beard.</summary>
    public void PaintBeard(SKCanvas c)
    {
        foreach (var f in _sections["face"].Where(f => f.Colour != 's')) Paper.Facet(c, f.Path, _colours[f.Colour], f.Stroke, 0);
    }

    /// <summary>All that a section covers.</summary>
    public SKRect Box(string section, params int[] sides)
    {
        var all = SKRect.Empty;
        foreach (var f in _sections[section])
            foreach (var side in char.IsUpper(f.Colour) ? [1] : sides)
            {
                var (box, edge) = (SKMatrix.CreateScale(side, 1).MapRect(f.Path.Bounds), f.Stroke / 2);
                box.Inflate(edge, edge);
                all = all.IsEmpty ? box : SKRect.Union(all, box);
            }

        return all;
    }

    private void Draw(SKCanvas c, string section, float unit, float tilt, int[]? sides = null) => Turned(c, tilt, () =>
    {
        foreach (var f in _sections[section])
        {
            var colour = _colours[char.ToLowerInvariant(f.Colour)];
            // Skin has no creases.
            var edge = char.ToLowerInvariant(f.Colour) == 's' ? 0 : unit;
            if (char.IsUpper(f.Colour))
            {
                Paper.Facet(c, f.Path, colour.Tone(f.Tone), f.Stroke, edge);
                continue;
            }

            foreach (var side in sides ?? [1, -1])
            {
                using var half = new SKPath();
                f.Path.Transform(SKMatrix.CreateScale(side, 1), half);
                var light = edge == 0 ? .03f : .12f;
                Paper.Facet(c, half, colour.Tone(f.Tone + (side > 0 ? -light : light)), f.Stroke, edge);
            }
        }
    });

    /// <summary>The head leans round its neck.</summary>
    private static void Turned(SKCanvas c, float degrees, Action draw)
    {
        c.Save();
        c.RotateDegrees(degrees, 0, .55f);
        draw();
        c.Restore();
    }
}
