using System.Globalization;
using Sixfold.Shared;

namespace Sixfold.ContentBuild.Art;

/// <summary>Everything that the files of content/art describe, by name.</summary>
public sealed class ArtBook
{
    private static readonly string[] Kinds = ["fold", "scene", "figure", "pose", "icon", "face", "fighter"];

    private readonly Dictionary<string, string> _texts = [];
    private readonly Dictionary<string, Fold> _folds = [];
    private readonly Dictionary<string, Scene> _scenes = [];
    private readonly Dictionary<string, Figure> _figures = [];
    private readonly Dictionary<string, IReadOnlyList<Stand>> _poses = [];
    private readonly Dictionary<string, Expression> _expressions = [];
    private readonly Dictionary<string, Fighter> _fighters = [];

    public ArtBook(string content)
    {
        foreach (var file in Directory.GetFiles(Path.Combine(content, "art"), "*.art").Order(StringComparer.Ordinal))
        {
            // Scenes and figures belong to the Fold that their file begins with.
            Fold? fold = null;
            foreach (var block in ArtFile.Read(file))
            {
                _texts[$"{block.Kind} {block.Name}"] = block.Rest + string.Concat(block.Lines.Select(l => l.Text));
                switch (block.Kind)
                {
                    case "fold": _folds[block.Name] = fold = Fold.Read(block); break;
                    case "scene": _scenes[block.Name] = new(block, fold ?? throw block.Wrong(block.Line, "a scene needs a fold above it")); break;
                    case "figure": _figures[block.Name] = new(block, fold ?? throw block.Wrong(block.Line, "a figure needs a fold above it")); break;
                    case "pose": _poses[block.Name] = [.. block.Lines.Select(l => Stand(block, l.Text, l.Line))]; break;
                    case "face": _expressions[block.Name] = Expression.Read(block); break;
                    case "fighter": _fighters[block.Name] = new(block); break;
                    case "icon": break;
                    default: throw block.Wrong(block.Line, $"'{block.Kind}' is none of {string.Join(", ", Kinds)}");
                }
            }
        }
    }

    public IEnumerable<Fold> Folds => _folds.Values;
    public IReadOnlyDictionary<string, Figure> Figures => _figures;
    public IReadOnlyDictionary<string, Scene> Scenes => _scenes;
    public IReadOnlyDictionary<string, IReadOnlyList<Stand>> Poses => _poses;
    public IReadOnlyDictionary<string, Expression> Expressions => _expressions;
    public IReadOnlyDictionary<string, Fighter> Fighters => _fighters;

    /// <summary>A number that changes with any text that a card's picture is made of.</summary>
    public uint Trace(CardArt card) => Stable.Hash(string.Join('\n',
    [
        _texts.GetValueOrDefault("figure " + card.Figure), _texts.GetValueOrDefault("pose " + card.Pose), _texts.GetValueOrDefault("scene " + card.Scene),
        _scenes.GetValueOrDefault(card.Scene) is { } scene ? _texts["fold " + scene.Home.Name] : "",
    ]));

    private static Stand Stand(Block block, string text, int line)
    {
        var n = text.Split(' ', StringSplitOptions.RemoveEmptyEntries);
        if (n.Length != 5) throw block.Wrong(line, "a pose's line is: x y scale tilt turn");
        float At(int i) => float.TryParse(n[i], CultureInfo.InvariantCulture, out var v) ? v : throw block.Wrong(line, $"'{n[i]}' is no number");
        return new(At(0), At(1), At(2), At(3), At(4));
    }
}
