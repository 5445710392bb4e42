using SkiaSharp;

namespace Sixfold.ContentBuild.Art;

/// <summary>
/// One copy of a figure on the stage: its place in parts of the stage, size, tilt in degrees, how far it turns its side to us, and what else it bends.
/// </summary>
public readonly record struct Stand(float X, float Y, float Scale, float Tilt, float Turn, Bend? Bend = null);

/// <summary>
/// An animal or thing of folded paper. Its text describes the right half; the left one mirrors it in another light.
/// A facet with a capital letter appears once, as written.
/// </summary>
public sealed class Figure
{
    /// <summary>Pixels of the stage that one unit of a figure takes.</summary>
    public const float Unit = 205;

    private readonly Traits _traits;

    public Figure(Block block, Fold home, IReadOnlyDictionary<string, Block> parts)
    {
        (Text, Limbs, _traits, Home) = (block, Limb.ReadAll(block, parts), new Traits(block), home);
        var head = _traits.Numbers("head");
        Head = head.Length == 2 ? new(head[0], head[1]) : new(0, -.3f);
        foreach (var limb in Limbs)
        {
            var box = limb.Facet.Path.Bounds;
            box.Offset(limb.At);
            // Both halves, wider by what a turn adds.
            var reach = Math.Max(Math.Abs(box.Left), Math.Abs(box.Right)) * 1.14f + .05f;
            Box = SKRect.Union(Box, new(-reach, box.Top - .05f, reach, box.Bottom + .05f));
        }
    }

    /// <summary>Where the figure usually lives.</summary>
    public Fold Home { get; }
    public Block Text { get; }
    public Limb[] Limbs { get; }
    public string Name => Text.Name;
    public SKPoint Head { get; }
    /// <summary>All that the figure can cover while it bends nothing.</summary>
    public SKRect Box { get; }
    /// <summary>How much lower a sitting figure belongs: it has no feet to show.</summary>
    public float Seat => _traits.Number("seat", 0);

    /// <summary>Paints the figure around the origin, one unit large; light falls from the left or from the right.</summary>
    public void Paint(SKCanvas c, Fold fold, bool litLeft, float turn = 0, Bend? bend = null)
    {
        var own = fold.With(_traits);
        var unit = 1 / c.TotalMatrix.MapRadius(1);
        foreach (var limb in Limbs.Where(l => l.IsSeen(bend)))
        {
            var f = limb.Facet;
            var colour = Colour(own, char.ToLowerInvariant(f.Colour));
            var isOnce = char.IsUpper(f.Colour);
            foreach (var right in isOnce && !limb.IsTwin ? [true] : new[] { true, false })
            {
                var side = isOnce && !limb.IsTwin ? 1 : right ? 1 - turn * .34f : -1 - turn * .12f;
                using var placed = new SKPath();
                f.Path.Transform(limb.Place(side, !isOnce, bend), placed);
                Paper.Facet(c, placed, colour.Tone(f.Tone + (isOnce ? 0 : right == litLeft ? -.17f : .11f)), f.Stroke, unit);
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
        'i' => _traits.Has("iris") ? Tint.Parse(_traits.Word("iris", "")) : new(214, 132, 40),
        _ => throw Text.Wrong($"'{letter}' is no colour of a figure; there are b m a d k w g e l i"),
    };
}
