using System.Globalization;
using Sixfold.Engine;
using Sixfold.Shared;

namespace Sixfold.ContentBuild.Art;

/// <summary>Everything that the files of content/art describe, by name.</summary>
public sealed class ArtBook
{
    private static readonly string[] Kinds = ["fold", "scene", "part", "figure", "pose", "icon", "face", "fighter", "item", "honour", "sleeve", "ground", "word", "tip"];

    /// <summary>What figures of all files share is read before them.</summary>
    private const string PartFile = "parts.art";

    private readonly Dictionary<string, string> _texts = [];
    private readonly Dictionary<string, Block> _parts = [];
    private readonly Dictionary<string, Fold> _folds = [];
    private readonly Dictionary<string, Scene> _scenes = [];
    private readonly Dictionary<string, Figure> _figures = [];
    private readonly Dictionary<string, IReadOnlyList<Stand>> _poses = [];
    private readonly Dictionary<string, Expression> _expressions = [];
    private readonly Dictionary<string, Fighter> _fighters = [];
    private readonly Dictionary<string, Block> _icons = [];
    private readonly List<Block> _others = [];

    public ArtBook(string content) : this(content, Directory.GetFiles(Path.Combine(content, "art"), "*.art").Select(f => Path.GetRelativePath(content, f))) { }

    /// <summary>With a list for problems, mistakes go there; without one the first ends it.</summary>
    public ArtBook(string folder, IEnumerable<string> files, List<Problem>? problems = null)
    {
        var own = files.Where(f => Path.GetFileName(f) != PartFile).Order(StringComparer.Ordinal).ToArray();
        var parts = files.FirstOrDefault(f => Path.GetFileName(f) == PartFile) ?? Path.Combine(Home.Sources, "art", PartFile);
        foreach (var file in own.Prepend(parts))
        {
            // Scenes and figures belong to the Fold that their file begins with.
            Fold? fold = null;
            try
            {
                foreach (var block in ArtFile.Read(folder, file))
                {
                    try
                    {
                        Add(block, ref fold);
                    }
                    catch (FormatException e)
                    {
                        Tell((e as ArtFault)?.Problem ?? new(file, block.Line, e.Message));
                    }
                }
            }
            catch (ArtFault e) when (problems != null)
            {
                Tell(e.Problem);
            }
        }

        void Tell(Problem problem)
        {
            if (problems == null) throw new ArtFault(problem);
            problems.Add(problem);
        }
    }

    private void Add(Block block, ref Fold? fold)
    {
        if (block.Kind == "figure") block = Dressed(block, _figures.GetValueOrDefault(Like(block))?.Text, _figures.Keys);
        if (block.Kind == "fighter") block = Clothed(Dressed(block, _fighters.GetValueOrDefault(Like(block))?.Text, _fighters.Keys));
        _texts[$"{block.Kind} {block.Name}"] = block.Rest + string.Concat(block.Lines.Select(l => l.Text)) + string.Concat(Used(block).Select(part => _texts[$"part {part}"]));
        switch (block.Kind)
        {
            case "fold": _folds[block.Name] = fold = Fold.Read(block); break;
            case "scene": _scenes[block.Name] = new(block, fold ?? throw block.Wrong("a scene needs a fold above it")); break;
            case "figure": _figures[block.Name] = new(block, fold ?? throw block.Wrong("a figure needs a fold above it"), _parts); break;
            case "part": _parts[block.Name] = block; break;
            case "pose": _poses[block.Name] = [.. block.Lines.Select(l => Stand(block, l.Text, l.Line))]; break;
            case "face": _expressions[block.Name] = Expression.Read(block); break;
            case "fighter": _fighters[block.Name] = new(block); break;
            case "icon": _icons[block.Name] = block; break;
            case "item" or "honour" or "sleeve" or "ground" or "word" or "tip": _others.Add(block); break;
            default: throw block.Wrong($"'{block.Kind}' is none of {string.Join(", ", Kinds)}");
        }
    }

    private static string Like(Block block) => new Traits(block).Word("like", "");

    /// <summary><c>figure foxlamp: like fox</c> is that figure with other colours or with more facets on top.</summary>
    private static Block Dressed(Block block, Block? plain, IEnumerable<string> known)
    {
        if (Like(block) is not { Length: > 0 } like) return block;
        if (plain == null) throw block.Wrong($"no {block.Kind} '{like}' stands above{Problem.Near(like, known)}");
        var dressed = new Block(block.Kind, block.Name, $"{plain.Rest}, {block.Rest}", block.File, block.Line);
        dressed.Lines.AddRange([.. plain.Lines, .. block.Lines]);
        return dressed;
    }

    /// <summary>Other clothes: of two sections with one name the later one is worn.</summary>
    private static Block Clothed(Block fighter)
    {
        var heads = fighter.Lines.Select((l, i) => (l.Text, Index: i)).Where(l => Fighter.Sections.Contains(l.Text)).ToArray();
        foreach (var (head, from) in heads.Where(h => heads.Last(other => other.Text == h.Text).Index != h.Index).Reverse())
        {
            var to = heads.Where(h => h.Index > from).Select(h => h.Index).First();
            fighter.Lines.RemoveRange(from, to - from);
        }

        return fighter;
    }

    private IEnumerable<string> Used(Block block) => block.Kind != "figure" ? [] : block.Lines.Select(l => l.Text.Split(' ')).Where(w => w[0] is "use" or "one" && w.Length > 1 && _parts.ContainsKey(w[1])).Select(w => w[1]).Distinct();

    public bool Has(string kind, string name) => _texts.ContainsKey($"{kind} {name}");
    public IEnumerable<string> NamesOf(string kind) => _texts.Keys.Where(key => key.StartsWith(kind + " ", StringComparison.Ordinal)).Select(key => key[(kind.Length + 1)..]);

    public IReadOnlyDictionary<string, Block> Parts => new Noted<Block>("part", _parts);
    public IEnumerable<Fold> Folds { get { Reads.Note("fold *"); return _folds.Values; } }
    public IReadOnlyDictionary<string, Figure> Figures => new Noted<Figure>("figure", _figures);
    public IReadOnlyDictionary<string, Scene> Scenes => new Noted<Scene>("scene", _scenes);
    public IReadOnlyDictionary<string, IReadOnlyList<Stand>> Poses => new Noted<IReadOnlyList<Stand>>("pose", _poses);
    public IReadOnlyDictionary<string, Expression> Expressions => new Noted<Expression>("face", _expressions);
    public IReadOnlyDictionary<string, Fighter> Fighters => new Noted<Fighter>("fighter", _fighters);
    /// <summary>Everybody once, in the clothes he is known by.</summary>
    public IEnumerable<Fighter> People => Fighters.Values.Where(f => f.Id != 0);
    public IReadOnlyDictionary<string, Block> Icons => new Noted<Block>("icon", _icons);
    /// <summary>Blocks with an id for a name: items, titles, card backs, grounds; tips by name.</summary>
    public IReadOnlyList<Block> Others { get { foreach (var kind in OtherKinds) Reads.Note(kind + " *"); return _others; } }
    private static readonly string[] OtherKinds = ["item", "honour", "sleeve", "ground", "word", "tip"];
    public IEnumerable<Block> Of(string kind) { Reads.Note(kind + " *"); return _others.Where(b => b.Kind == kind); }

    /// <summary>All that a block is made of, those that it is like and their parts too.</summary>
    public string AllOf(string kind) => string.Join("\n", _texts.Where(t => t.Key.StartsWith(kind + " ", StringComparison.Ordinal)).OrderBy(t => t.Key, StringComparer.Ordinal).Select(t => t.Key + t.Value));
    public string TextOf(string kind, string name) => _texts.GetValueOrDefault($"{kind} {name}", "");

    /// <summary>Whether everything that the card names is there.</summary>
    public bool Knows(CardArt card) => _figures.ContainsKey(card.Figure) && _poses.ContainsKey(card.Pose) && _scenes.ContainsKey(card.Scene);

    /// <summary>A number that changes with any text that a card's picture is made of.</summary>
    public uint Trace(CardArt card) => Stable.Hash(string.Join('\n',
    [
        _texts.GetValueOrDefault("figure " + card.Figure), _texts.GetValueOrDefault("pose " + card.Pose), _texts.GetValueOrDefault("scene " + card.Scene),
        _scenes.GetValueOrDefault(card.Scene) is { } scene ? _texts["fold " + scene.Home.Name] : "",
    ]));

    private static Stand Stand(Block block, string text, int line)
    {
        var n = text.Split(' ', StringSplitOptions.RemoveEmptyEntries);
        if (n.Length < 5) throw block.Wrong(line, "a pose's line is: x y scale tilt turn, and what it bends: head -14 look .5,0 shut");
        float At(int i) => float.TryParse(n[i], CultureInfo.InvariantCulture, out var v) ? v : throw block.Wrong(line, $"'{n[i]}' is no number");
        return new(At(0), At(1), At(2), At(3), At(4), Bend.Read(block, n[5..], line));
    }
}
