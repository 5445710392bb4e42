using System.Numerics;
using Client.Scenes.Menus;
using Sixfold.ContentBuild.Art;
using Sixfold.Engine;
using SkiaSharp;

namespace Sixfold.ContentBuild.Rooms;

/// <summary>All pieces and figures of content/room, by number.</summary>
public sealed class Furniture
{
    public const float Cell = 8;
    private const float Sinks = .8f;

    private readonly Dictionary<string, SKColor> _papers = [];
    private readonly Dictionary<string, Block> _blocks = [];
    /// <summary>Of all files, also of those that are sorted later.</summary>
    private readonly HashSet<string> _names = [];
    /// <summary>Pieces that are being read for another one.</summary>
    private readonly HashSet<string> _within = [];

    public Furniture(string content, IEnumerable<string> paths)
        : this(paths.Order(StringComparer.Ordinal).Select(path => (path, File.ReadAllText(Path.Combine(content, path))))) { }

    /// <summary>A mistake throws, unless the caller collects them.</summary>
    public Furniture(IEnumerable<(string Path, string Text)> files, ICollection<Problem>? problems = null)
    {
        var blocks = new List<Block>();
        foreach (var (path, text) in files) Try(() => blocks.AddRange(ArtFile.Parse(text, path)));
        _names.UnionWith(blocks.Select(block => block.Name));
        foreach (var block in blocks) Try(() => Sort(block));
        foreach (var block in _blocks.Values.Where(b => long.TryParse(b.Name, out _)))
            Try(() =>
            {
                var piece = Read(block);
                Pieces[piece.Id] = piece;
            });
        foreach (var block in blocks.Where(b => b.Kind == "room")) Try(() => Rooms.AddRange([new(block, this), new(block, this, mirrored: true)]));

        void Try(Action read)
        {
            try
            {
                read();
            }
            catch (ArtFault fault) when (problems != null)
            {
                problems.Add(fault.Problem);
            }
        }
    }

    public SortedDictionary<long, Piece> Pieces { get; } = [];
    public List<RoomPlan> Rooms { get; } = [];

    /// <summary>A paper from the list, or any colour; null: it is neither.</summary>
    public SKColor? Paper(string name) => name[0] == '#' ? Colour(name) : _papers.TryGetValue(name, out var colour) ? colour : null;

    private static SKColor? Colour(string text) => Engine.Color.TryParse(text, out _) ? Tint.Parse(text) : null;

    private void Sort(Block block)
    {
        switch (block.Kind)
        {
            case "paper":
                _papers[block.Name] = Colour(block.Rest) ?? throw block.Wrong($"'{block.Rest}' is no colour; write #rrggbb");
                break;
            case "furniture" or "figure" or "body":
                if (!_blocks.TryAdd(block.Name, block)) throw block.Wrong($"{block.Name} is taken{NextFree(block.Name)}");
                if (block.Kind != "body" && !long.TryParse(block.Name, out _))
                    throw block.Wrong($"'{block.Name}' is no number: a piece begins with its number, then its name");
                if (block.Kind == "furniture" && block.Name.Length != 10) throw block.Wrong($"{block.Name} needs ten digits, or the shop can't sell it");
                break;
            case "room":
                break;
            default:
                throw block.Wrong($"'{block.Kind}' is none of: paper, furniture, figure, body, room");
        }
    }

    private string NextFree(string name) => !long.TryParse(name, out var taken)
        ? ""
        : $"; next free: {Enumerable.Range(1, 999).Select(i => taken + i).First(n => !_names.Contains($"{n}"))}";

    private Piece Read(Block block)
    {
        var piece = new Piece(long.TryParse(block.Name, out var id) ? id : 0, block.Rest, block.Kind != "furniture", block.File, block.Line);
        var sides = new List<Side>();
        var joints = new Dictionary<string, Vector3>();
        var limb = "";
        foreach (var (text, line) in block.Lines)
        {
            var words = new RoomWords(block, line, text, this);
            switch (words.Next())
            {
                case "place":
                    piece = Place(piece, words);
                    break;
                case "price":
                    piece = piece with { Price = (int)words.Number() };
                    break;
                case "print":
                    piece = piece with { Print = [words.Next(), .. words.Rest()] };
                    if (!Prints.Known(piece.Ground).Contains(piece.Print[0]))
                        throw words.Wrong($"'{piece.Print[0]}' is none of: {string.Join(", ", Prints.Known(piece.Ground))}");
                    foreach (var paper in piece.Print.Skip(1)) words.Paper(paper);
                    break;
                case "text":
                    piece = piece with { Text = text[4..].Trim() };
                    break;
                case "limb":
                    limb = words.Next();
                    joints[limb] = words.Point();
                    break;
                case "like":
                    var other = Like(words);
                    sides.AddRange(other.Sides);
                    foreach (var (name, joint) in other.Joints) joints[name] = joint;
                    break;
                case "box":
                    sides.AddRange(Box(words, new([], words.Paper()) { Limb = limb }));
                    break;
                case "glow":
                    sides.AddRange(Box(words, new([], words.Paper()) { Limb = limb, Sheen = Sheen.Glows }));
                    break;
                case "sheet":
                    sides.AddRange(Folding.Sheet(new([], words.Paper()) { Limb = limb, Sheen = Sheen.Both }, [.. words.Corners()]));
                    break;
                default:
                    throw block.Wrong(line, "a line begins with place, price, print, text, limb, box, glow, sheet or like");
            }
        }

        piece = piece with { Sides = sides, Joints = joints };
        if (piece.IsFigure) return piece;
        Measure(piece, block);
        // A leaning leg ends on the floor.
        return piece with { Sides = [.. sides.Select(s => s with { Corners = [.. s.Corners.Select(c => c with { Y = MathF.Max(0, c.Y) })] })] };
    }

    private static Piece Place(Piece piece, RoomWords words)
    {
        if (!Enum.TryParse<Ground>(words.Next(), true, out var ground)) throw words.Wrong("place is floor, rug, wall, boards or wallpaper");
        piece = piece with { Ground = ground };
        if (ground is Ground.Floor or Ground.Rug or Ground.Wall)
        {
            var size = words.Next().Split('x');
            if (size.Length != 2 || !int.TryParse(size[0], out var columns) || !int.TryParse(size[1], out var rows))
                throw words.Wrong("after the place comes how many cells it takes: 2x1");
            piece = piece with { Columns = columns, Rows = rows };
        }

        while (words.More)
            piece = words.Next() switch
            {
                "category" => piece with { Category = CategoryOf(words) },
                "price" => piece with { Price = (int)words.Number() },
                "eventprice" => piece with { Price = (int)words.Number(), IsForEventCoins = true },
                var other => throw words.Wrong($"'{other}' is none of: category, price, eventprice"),
            };
        return piece;
    }

    private static FurnitureCategory CategoryOf(RoomWords words) => Enum.TryParse<FurnitureCategory>(words.Next(), out var category)
        ? category
        : throw words.Wrong($"the category is one of {string.Join(", ", Enum.GetNames<FurnitureCategory>()[1..^2])}");

    private static void Measure(Piece piece, Block block)
    {
        const int most = 900;
        var reach = new Vector2(piece.Columns, piece.Ground == Ground.Wall ? 2 : piece.Rows) * Cell / 2 + new Vector2(.51f);
        if (piece.Sides.SelectMany(s => s.Corners)
            .Any(c => MathF.Abs(c.X) > reach.X || (piece.Ground != Ground.Wall && MathF.Abs(c.Z) > reach.Y) || c.Y < -Sinks))
            throw block.Wrong($"{block.Rest} reaches beyond its cells or below the floor");
        if (piece.Sides.Count > most) throw block.Wrong($"{block.Rest} has {piece.Sides.Count} sides; {most} are enough for anybody");
        if (piece.Sides.Count == 0 && !piece.IsPrint) throw block.Wrong($"{block.Rest} is made of nothing: write a box");
    }

    /// <summary>Another piece or figure again, in other papers: <c>like 7100100001 red=blue</c>.</summary>
    private Piece Like(RoomWords words)
    {
        var name = words.Next();
        if (!_blocks.TryGetValue(name, out var block)) throw words.Wrong($"there is no '{name}'{Problem.Near(name, _blocks.Keys)}");
        var change = new Dictionary<SKColor, SKColor>();
        while (words.More)
        {
            var pair = words.Next().Split('=');
            if (pair.Length != 2) throw words.Wrong("other papers are written red=blue");
            change[words.Paper(pair[0])] = words.Paper(pair[1]);
        }

        if (!_within.Add(name)) throw words.Wrong($"'{name}' would be made of itself");
        try
        {
            return Painted(Read(block), change);
        }
        finally
        {
            _within.Remove(name);
        }
    }

    private static Piece Painted(Piece other, Dictionary<SKColor, SKColor> change) =>
        other with { Sides = [.. other.Sides.Select(s => change.TryGetValue(s.Colour, out var colour) ? s with { Colour = colour } : s)] };

    /// <summary><c>box wood 2.6 0 2.6  0.7 4.2 0.7  four</c>: the middle of its base; width, height, depth; then any extras.</summary>
    private static IEnumerable<Side> Box(RoomWords words, Side like)
    {
        var (foot, size) = (words.Point(), words.Point());
        var (taper, sides, mirror) = (1f, 4, "");
        var turned = Matrix4x4.Identity;
        while (words.More)
            switch (words.Next())
            {
                case "taper": taper = words.Number(); break;
                case "sides": sides = (int)words.Number(); break;
                case "lean": turned *= Matrix4x4.CreateRotationX(words.Number() * MathF.PI / 180); break;
                case "roll": turned *= Matrix4x4.CreateRotationZ(words.Number() * MathF.PI / 180); break;
                case "turn": turned *= Folding.Turn(words.Number()); break;
                case "plain": like = like with { Plain = true }; break;
                case "four": mirror = "four"; break;
                case "pair": mirror = "pair"; break;
                default: throw words.Wrong("the numbers may be followed by taper, sides, lean, roll, turn, plain, pair or four");
            }

        var box = Folding.Box(size, taper, sides, like).Select(s => s.Moved(turned * Matrix4x4.CreateTranslation(foot))).ToArray();
        return mirror switch
        {
            "pair" => [.. box, .. Mirrored(box, -1, 1)],
            "four" => [.. box, .. Mirrored(box, -1, 1), .. Mirrored(box, 1, -1), .. Mirrored(box, -1, -1)],
            _ => box,
        };
    }

    private static IEnumerable<Side> Mirrored(Side[] sides, float x, float z) => sides.Select(s => s.Moved(Matrix4x4.CreateScale(x, 1, z)));
}
