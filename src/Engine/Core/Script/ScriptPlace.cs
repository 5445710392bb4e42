using System.Collections;

namespace Sixfold.Engine;

internal static class ScriptPlace
{
    private static readonly Vector2[] Corners = [new(0, 0), new(1, 0), new(0, 1), new(1, 1)];

    [ScriptWord("place", "PATH: prints how far a widget's middle is from the screen's, in pixels, and its size as a fraction of the screen")]
    public static IEnumerator Run(ScriptPlayer p, ScriptLine line)
    {
        var widget = ScriptTarget.Get(line.Arg(0));
        var corners = Corners.Select(corner => HitTest.Place(widget, corner)).ToArray();
        var (low, high) = (corners.Aggregate(Vector2.Min), corners.Aggregate(Vector2.Max));
        var screen = new Vector2(Screen.Width, Screen.Height);
        var (middle, size) = ((low + high - screen) / 2, (high - low) / screen);
        p.Print(FormattableString.Invariant($"  {middle.X:0}|{middle.Y:0}  {size.X:0.##}|{size.Y:0.###}"));
        yield break;
    }
}
