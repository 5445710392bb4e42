using System.Globalization;
using Sixfold.Engine;

namespace Sixfold.ContentBuild.Art;

/// <summary>Everything that the files of content/art describe, by name.</summary>
public sealed class ArtBook
{
    /// <summary>What the figures of all files share is read first.</summary>
    private const string PartFile = "parts.art";

    /// <summary>Blocks whose lines mean something only to their painters.</summary>
    private readonly Dictionary<string, Blocks<Block>> _plain =
        new[] { "part", "icon", "item", "honour", "sleeve", "ground", "word", "tip", "thing" }.ToDictionary(kind => kind, kind => new Blocks<Block>(kind));
    private readonly Dictionary<string, string> _texts = [];
    private readonly Lazy<Blocks<CardArt>> _cards;

    public ArtBook(string content) : this(content, Directory.GetFiles(Path.Combine(content, "art"), "*.art").Select(f => Path.GetRelativePath(content, f))) { }

    /// <summary>Mistakes are added to the list of problems; without a list the first one throws.</summary>
    public ArtBook(string folder, IEnumerable<string> files, List<Problem>? problems = null)
    {
        _cards = new(() => CardArt.ReadAll(folder));
        var own = files.Where(f => Path.GetFileName(f) != PartFile).Order(StringComparer.Ordinal).ToArray();
        var parts = files.FirstOrDefault(f => Path.GetFileName(f) == PartFile) ?? Path.Combine(Home.Sources, "art", PartFile);
        foreach (var file in own.Prepend(parts))
        {
            // Scenes and figures belong to the Fold that their file begins with.
            Fold? fold = null;
            try
            {
                foreach (var block in ArtFile.Parse(File.ReadAllText(Path.Combine(folder, file)), file))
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
        if (block.Kind == "figure") block = Dressed(block, Figures.Unnoted.GetValueOrDefault(Like(block))?.Text, Figures.Unnoted.Keys);
        if (block.Kind == "fighter") block = Clothed(Dressed(block, Fighters.Unnoted.GetValueOrDefault(Like(block))?.Text, Fighters.Unnoted.Keys));
        switch (block.Kind)
        {
            case "fold": Folds.Unnoted[block.Name] = fold = Fold.Read(block); break;
            case "scene": Scenes.Unnoted[block.Name] = new(block, fold ?? throw block.Wrong("a scene needs a fold above it")); break;
            case "figure": Figures.Unnoted[block.Name] = new(block, fold ?? throw block.Wrong("a figure needs a fold above it"), Parts.Unnoted); break;
            case "pose": Poses.Unnoted[block.Name] = [.. block.Lines.Select(l => Stand(block, l.Text, l.Line))]; break;
            case "face": Expressions.Unnoted[block.Name] = Expression.Read(block); break;
            case "fighter": Fighters.Unnoted[block.Name] = new(block); break;
            default:
                if (!_plain.TryGetValue(block.Kind, out var plain))
                    throw block.Wrong($"'{block.Kind}' is none of fold, scene, figure, pose, face, fighter, {string.Join(", ", _plain.Keys)}");
                plain.Unnoted[block.Name] = block;
                break;
        }

        _texts[$"{block.Kind} {block.Name}"] = string.Join('\n', [block.Rest, .. block.Lines.Select(l => l.Text), .. Within(block, fold)]);
    }

    /// <summary>The texts of what a block is made with.</summary>
    private IEnumerable<string> Within(Block block, Fold? fold) => block.Kind switch
    {
        "scene" => [_texts[$"fold {fold!.Name}"]],
        "figure" => block.Lines.Select(l => l.Text.Split(' ', StringSplitOptions.RemoveEmptyEntries))
            .Where(words => words[0] is "use" or "one")
            .Select(words => _texts[$"part {words[1]}"]).Distinct()
            .Prepend(_texts[$"fold {fold!.Name}"]),
        _ => [],
    };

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

    /// <summary>Other clothes: of two sections with the same name the later one is worn.</summary>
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

    public bool Has(string kind, string name) => _texts.ContainsKey($"{kind} {name}");
    public IEnumerable<string> NamesOf(string kind) =>
        _texts.Keys.Where(key => key.StartsWith(kind + " ", StringComparison.Ordinal)).Select(key => key[(kind.Length + 1)..]);

    public Blocks<Fold> Folds { get; } = new("fold");
    public Blocks<Scene> Scenes { get; } = new("scene");
    public Blocks<Figure> Figures { get; } = new("figure");
    public Blocks<IReadOnlyList<Stand>> Poses { get; } = new("pose");
    public Blocks<Expression> Expressions { get; } = new("face");
    public Blocks<Fighter> Fighters { get; } = new("fighter");
    /// <summary>Every fighter once, in the clothes they are known by.</summary>
    public IEnumerable<Fighter> People => Fighters.Values.Where(f => f.Id != 0);
    public Blocks<Block> Parts => Of("part");
    public Blocks<Block> Icons => Of("icon");
    /// <summary>Items, titles, card backs and grounds have their id as a name.</summary>
    public Blocks<Block> Of(string kind) => _plain[kind];
    /// <summary>What the files of content/cards say about pictures, by number.</summary>
    public Blocks<CardArt> Cards => _cards.Value;

    /// <summary>Whether everything that the card names exists.</summary>
    public bool Knows(CardArt card) => Figures.ContainsKey(card.Figure) && Poses.ContainsKey(card.Pose) && Scenes.ContainsKey(card.Scene);

    /// <summary>The texts of a block and of what it is made with; for <see cref="Blocks{T}.Any"/>, of all blocks of the kind. Empty if there is none.</summary>
    public string TextOf(string kind, string name)
    {
        if (name == Blocks<Block>.Any)
            return string.Join('\n', (kind == "card" ? Cards.Unnoted.Keys : NamesOf(kind)).Select(one => $"{one} {TextOf(kind, one)}"));
        return kind == "card" ? $"{Cards.Unnoted.GetValueOrDefault(name)}" : _texts.GetValueOrDefault($"{kind} {name}", "");
    }

    private static Stand Stand(Block block, string text, int line)
    {
        var n = text.Split(' ', StringSplitOptions.RemoveEmptyEntries);
        if (n.Length < 5) throw block.Wrong(line, "a pose's line is: x y scale tilt turn, and what it bends: head -14 look .5,0 shut");
        float At(int i) => float.TryParse(n[i], CultureInfo.InvariantCulture, out var v) ? v : throw block.Wrong(line, $"'{n[i]}' is no number");
        return new(At(0), At(1), At(2), At(3), At(4), Bend.Read(block, n[5..], line));
    }
}
