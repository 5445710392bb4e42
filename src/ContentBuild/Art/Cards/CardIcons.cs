using SkiaSharp;

namespace Sixfold.ContentBuild.Art;

/// <summary>
/// The sheet of card icons, six by two cells: grades 0 to 3 above, and below none, critical, draw, stand, heal, sentinel.
/// The card's material takes its cells by number.
/// </summary>
public static class CardIcons
{
    public const int Cell = 128;
    private const int Columns = 6, Rows = 2;
    // Where the material puts the two icons on a card 504 wide: left and top of a cell.
    public const float Inset = -1;

    private static readonly (string Name, SKColor Ground)[] Marks =
    [
        ("", SKColor.Empty), ("critical", new(245, 174, 20)), ("draw", new(226, 62, 52)), ("stand", new(46, 136, 226)),
        ("heal", new(56, 172, 92)), ("sentinel", new(132, 88, 220)),
    ];

    public static Drawing Draw(ArtBook book, Letters letters) => Easel.Draw("icons", Columns * Cell, Rows * Cell, c =>
    {
        for (var grade = 0; grade < 4; grade++) In(c, grade, 0, () => Grade(c, letters, grade));
        for (var mark = 1; mark < Marks.Length; mark++) In(c, mark, 1, () => Mark(c, book, mark));
    });

    /// <summary>The same icons one by one, for lists and filters.</summary>
    public static IEnumerable<Drawing> Single(ArtBook book, Letters letters) =>
        Enumerable.Range(0, 4).Select(grade => Alone($"common@card_grade_{grade}", c => Grade(c, letters, grade)))
            .Concat(Enumerable.Range(1, 4).Select(mark => Alone($"common@card_trigger_{mark}_{Marks[mark].Name}", c => Mark(c, book, mark))))
            .Append(Alone("common@card_sentinel", c => Mark(c, book, 5)));

    public static Drawing Alone(string name, Action<SKCanvas> draw) => Easel.Draw(name, Cell, Cell, c => In(c, 0, 0, () => draw(c)));

    private static void Grade(SKCanvas c, Letters letters, int grade)
    {
        Gem(c, new(74, 34, 100), new(255, 226, 160));
        letters.Draw(c, grade.ToString(), 0, 27, 76, SKColors.White, new(255, 236, 190), 6);
    }

    private static void Mark(SKCanvas c, ArtBook book, int mark)
    {
        Gem(c, Marks[mark].Ground, new(255, 248, 232));
        Sign(c, book.Icons[Marks[mark].Name], 3.1f);
    }

    /// <summary>An icon around the origin.</summary>
    public static void Sign(SKCanvas c, Block icon, float scale)
    {
        c.Save();
        c.Scale(scale);
        c.Translate(-Icons.Grid / 2, -Icons.Grid / 2);
        Icons.Paint(c, icon);
        c.Restore();
    }

    private static void In(SKCanvas c, int column, int row, Action draw)
    {
        c.Save();
        c.Translate((column + .5f) * Cell, (row + .5f) * Cell);
        draw();
        c.Restore();
    }

    /// <summary>A hexagon folded from six facets, with a rim.</summary>
    public static void Gem(SKCanvas c, SKColor ground, SKColor rim)
    {
        const float R = Cell / 2f - 6;
        using (var blur = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, 3))
        using (var shadow = new SKPaint { Color = Tint.Dark.Alpha(.7f), MaskFilter = blur })
            c.DrawCircle(0, 4, R - 5, shadow);
        for (var i = 0; i < 6; i++) Facet(c, i, R, rim.Tone(Light[i] * .7f));
        for (var i = 0; i < 6; i++) Facet(c, i, R - 7, ground.Tone(-.5f));
        for (var i = 0; i < 6; i++) Facet(c, i, R - 9.5f, ground.Tone(Light[i]));
    }

    // Six facets from the upper right on, clockwise: light comes from the upper left.
    private static readonly float[] Light = [.05f, -.12f, -.28f, -.20f, .06f, .24f];

    private static void Facet(SKCanvas c, int i, float r, SKColor colour)
    {
        var (s0, c0) = MathF.SinCos(i * MathF.Tau / 6);
        var (s1, c1) = MathF.SinCos((i + 1) * MathF.Tau / 6);
        Paper.Polygon(c, colour, 0, 0, r * s0, -r * c0, r * s1, -r * c1);
    }
}
