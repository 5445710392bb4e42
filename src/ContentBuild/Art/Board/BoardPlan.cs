using SkiaSharp;

namespace Sixfold.ContentBuild.Art;

/// <summary>
/// Where things lie on a play mat, in hundredths of a unit from its middle, y down, as its own player sees it.
/// content/ui/fight/Fight_Main.ui puts circles and piles on the same places.
/// </summary>
public sealed record BoardPlan(Fold Fold, bool Enemy)
{
    public const float Width = 1250, Height = 900;

    /// <summary>The lead circle, then the others in the order of their ids.</summary>
    public static readonly SKPoint[] Circles = [new(0, -235), new(-300, -235), new(300, -235), new(0, 215), new(-300, 215), new(300, 215)];

    public static readonly SKPoint Deck = new(480, 240), Drop = new(480, 30);
    public static readonly SKRect Damage = SKRect.Create(-570, -85, 180, 470);

    /// <summary>The enemy's mat is turned by half a circle; light still falls from the upper left.</summary>
    public SKPoint At(SKPoint p) => Enemy ? new(-p.X, -p.Y) : p;
    public SKRect At(SKRect r) => Enemy ? new(-r.Right, -r.Bottom, -r.Left, -r.Top) : r;
}
