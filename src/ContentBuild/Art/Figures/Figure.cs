using SkiaSharp;

namespace Sixfold.ContentBuild.Art;

/// <summary>One copy of a figure on the stage: place as parts of the stage, size, tilt in degrees, and how far it turns its side to us.</summary>
public readonly record struct Stand(float X, float Y, float Scale, float Tilt, float Turn);

/// <summary>
/// An animal or thing of folded paper. Its text tells the right half; the left one mirrors it in another light.
/// A facet with a capital letter stands once, as written.
/// </summary>
public sealed class Figure
{
    /// <summary>Pixels of the stage that one unit of a figure takes.</summary>
    public const float Unit = 205;

    private readonly Facet[] _facets;
    private readonly Traits _traits;

    public Figure(Block block, Fold home)
    {
        (Text, _facets, _traits, Home) = (block, Facet.ReadAll(block), new Traits(block), home);
        var head = _traits.Numbers("head");
        Head = head.Length == 2 ? new(head[0], head[1]) : new(0, -.3f);
        foreach (var box in _facets.Select(f => f.Path.Bounds))
        {
            // Both halves, wider by what a turn adds.
            var reach = Math.Max(Math.Abs(box.Left), Math.Abs(box.Right)) * 1.14f + .05f;
            Box = SKRect.Union(Box, new(-reach, box.Top - .05f, reach, box.Bottom + .05f));
        }
    }

    /// <summary>Where it usually lives.</summary>
    public Fold Home { get; }
    public Block Text { get; }
    public string Name => Text.Name;
    public SKPoint Head { get; }
    /// <summary>All that it can cover.</summary>
    public SKRect Box { get; }
    /// <summary>How much lower it belongs: who sits has no feet to show.</summary>
    public float Seat => _traits.Number("seat", 0);

    /// <summary>Around the origin, one unit large; light falls from the left or from the right.</summary>
    public void Paint(SKCanvas c, Fold fold, bool litLeft, float turn = 0)
    {
        var own = fold.With(_traits);
        var unit = 1 / c.TotalMatrix.MapRadius(1);
        foreach (var f in _facets)
        {
            var colour = Colour(own, char.ToLowerInvariant(f.Colour));
            if (char.IsUpper(f.Colour))
            {
                Paper.Facet(c, f.Path, colour.Tone(f.Tone), f.Stroke, unit);
                continue;
            }

            foreach (var right in new[] { true, false })
            {
                using var half = new SKPath();
                f.Path.Transform(SKMatrix.CreateScale(right ? 1 - turn * .34f : -1 - turn * .12f, 1), half);
                Paper.Facet(c, half, colour.Tone(f.Tone + (right == litLeft ? -.17f : .11f)), f.Stroke, unit);
            }
        }
    }

    private SKColor Colour(Fold f, char letter) => letter switch
    {
        'b' => f.Body,
        'a' => f.Accent,
        'm' => f.Body.Mix(f.Accent, .45f),
        'd' => f.Body.Tone(-.62f),
        'k' => Tint.Dark,
        'w' => new(255, 250, 238),
        'g' => f.Glow,
        'e' => new(232, 92, 52),
        'l' => new(120, 180, 64),
        _ => throw Text.Wrong($"'{letter}' is no colour of a figure; there are b m a d k w g e l"),
    };
}
