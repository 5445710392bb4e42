namespace Sixfold.Engine;

/// <summary>Letters lower than this can't be read on a phone. Badges may be smaller, and what is printed on cards: there one looks at the picture.</summary>
internal sealed class SmallTexts : IUiCheck
{
    private const float Least = 16, Rounding = 0.05f;
    private static readonly string[] Exempt = ["Badge", "NewIcon", "MenuCard", "PowerLabel", "UnitPowerUI"];

    public IEnumerable<Problem> Check(IReadOnlyList<CheckedLayout> layouts) =>
        from layout in layouts
        where !Parts.In(layout.File)
        from label in layout.Roots.SelectMany(root => root.All<Label>(Reach.Below, true))
        where !IsKey(label.Text)
        let size = HeightOf(label)
        where size > 0
        let line = layout.All.FirstOrDefault(line => line.Name == label.Name) ?? layout.Lines[0]
        select layout.Wrong(line, $"the text {label.Transform.Path} is only {size:0.#} high: give it a larger box or fewer words; {Least} can be read");

    /// <summary>How high a label's letters are if that is too little, else 0.</summary>
    public static float HeightOf(Label label)
    {
        if (label.Text == "") return 0;
        var above = Above(label).ToArray();
        // The outermost canvas lies before its camera; what it is scaled by there says nothing.
        var canvas = Array.FindLastIndex(above, one => one.Object.Get<Canvas>() != null);
        var size = above.Where((_, i) => i != canvas).Aggregate(label.FittingSize, (size, one) => size * one.LocalScale.Y);
        return size is > 0 and < Least - Rounding && !above.Any(MayBeSmall) ? size : 0;
    }

    private static bool MayBeSmall(Transform one) =>
        Exempt.Any(word => one.Name.Contains(word, StringComparison.OrdinalIgnoreCase)) || one.Object.Get<Canvas>()?.InSpace == true;

    /// <summary>Layouts are checked without tables: a text that stands there shows its key.</summary>
    private static bool IsKey(string text) => text.Contains('_') && !text.Any(char.IsLower);

    private static IEnumerable<Transform> Above(Component from)
    {
        for (var one = from.Transform; one != null; one = one.Parent) yield return one;
    }
}
