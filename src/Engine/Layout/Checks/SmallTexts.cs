namespace Sixfold.Engine;

/// <summary>Letters smaller than this can't be read on a phone. Badges are exempt, and so is the print on cards: there the picture matters.</summary>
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

    /// <summary>The height of a label's letters if that is too small, otherwise 0.</summary>
    public static float HeightOf(Label label)
    {
        if (label.Text == "") return 0;
        var above = Above(label).ToArray();
        // The outermost canvas is placed in front of its camera; its scale there means nothing.
        var canvas = Array.FindLastIndex(above, one => one.Object.Get<Canvas>() != null);
        var size = above.Where((_, i) => i != canvas).Aggregate(label.FittingSize, (size, one) => size * one.LocalScale.Y);
        return size is > 0 and < Least - Rounding && !above.Any(MayBeSmall) ? size : 0;
    }

    private static bool MayBeSmall(Transform one) =>
        Exempt.Any(word => one.Name.Contains(word, StringComparison.OrdinalIgnoreCase)) || one.Object.Get<Canvas>()?.InSpace == true;

    /// <summary>Layouts are checked without the game's tables: a text from there shows its key.</summary>
    private static bool IsKey(string text) => text.Contains('_') && !text.Any(char.IsLower);

    private static IEnumerable<Transform> Above(Component from)
    {
        for (var one = from.Transform; one != null; one = one.Parent) yield return one;
    }
}
