using System.Globalization;

namespace Sixfold.ContentBuild.Art;

/// <summary>Everything that the files of content/art describe, by name.</summary>
public sealed class ArtBook
{
    private readonly Dictionary<string, Fold> _folds = [];

    public ArtBook(string content)
    {
        var blocks = Directory.GetFiles(Path.Combine(content, "art"), "*.art").Order(StringComparer.Ordinal).SelectMany(ArtFile.Read).ToLookup(b => b.Kind);
        foreach (var block in blocks["fold"]) _folds[block.Name] = Fold.Read(block);
        Figures = blocks["figure"].ToDictionary(b => b.Name, b => new Figure(b));
        Scenes = blocks["scene"].ToDictionary(b => b.Name, b => new Scene(b, _folds[new Traits(b).Word("fold", "lamp")]));
        Poses = blocks["pose"].ToDictionary(b => b.Name, b => (IReadOnlyList<Stand>)[.. b.Lines.Select(l => Stand(b, l.Text, l.Line))]);
    }

    public IEnumerable<Fold> Folds => _folds.Values;
    public IReadOnlyDictionary<string, Figure> Figures { get; }
    public IReadOnlyDictionary<string, Scene> Scenes { get; }
    public IReadOnlyDictionary<string, IReadOnlyList<Stand>> Poses { get; }

    private static Stand Stand(Block block, string text, int line)
    {
        var n = text.Split(' ', StringSplitOptions.RemoveEmptyEntries);
        if (n.Length != 5) throw block.Wrong(line, "a pose's line is: x y scale tilt turn");
        float At(int i) => float.TryParse(n[i], CultureInfo.InvariantCulture, out var v) ? v : throw block.Wrong(line, $"'{n[i]}' is no number");
        return new(At(0), At(1), At(2), At(3), At(4));
    }
}
