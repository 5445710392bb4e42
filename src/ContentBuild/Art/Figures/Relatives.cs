namespace Sixfold.ContentBuild.Art;

/// <summary>Who looks like whom in a list of small cards: figures are compared by their outlines alone.</summary>
public sealed class Relatives(ArtBook book)
{
    private const int Grid = 40;
    private readonly Dictionary<string, bool[]> _outlines = [];

    /// <summary>The most alike of these figures, with the part that both outlines share.</summary>
    public IEnumerable<(string Name, float Alike)> Of(string figure, IEnumerable<string> others) =>
        others.Where(o => o != figure).Distinct().Select(o => (o, Alike(Outline(figure), Outline(o)))).OrderByDescending(o => o.Item2)
            .ThenBy(o => o.o, StringComparer.Ordinal);

    private static float Alike(bool[] a, bool[] b)
    {
        var (both, any) = (0, 0);
        for (var i = 0; i < a.Length; i++)
        {
            if (a[i] && b[i]) both++;
            if (a[i] || b[i]) any++;
        }

        return any == 0 ? 0 : (float)both / any;
    }

    private bool[] Outline(string name)
    {
        if (_outlines.TryGetValue(name, out var known)) return known;
        var figure = book.Figures[name];
        var drawing = Easel.Draw(name, Grid, Grid, c =>
        {
            c.Translate(Grid / 2f, Grid / 2f + figure.Seat * Grid / 2.4f);
            c.Scale(Grid / 2.4f);
            figure.Paint(c, figure.Home, true);
        });
        return _outlines[name] = [.. drawing.Pixels.Chunk(4).Select(pixel => pixel[3] > 110)];
    }
}
