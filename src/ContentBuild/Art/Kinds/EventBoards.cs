using Sixfold.Shared;
using SkiaSharp;
using static Sixfold.ContentBuild.Art.Craft;

namespace Sixfold.ContentBuild.Art;

/// <summary>What a text of content/boards looks like: each square as it lies in its place, and the boss behind the forty cards.</summary>
public sealed class EventBoards() : Painting("Art/Menus")
{
    /// <summary>A square's picture has its top in the middle.</summary>
    private const int Width = 132, Height = 124;
    private const float Top = .34f;

    public override IEnumerable<Unit> Units(string content) =>
        Find(content, "boards", "*.board").Select(file => new Unit(file, file));

    public override void Build(string content, Unit unit, Pack pack)
    {
        using var w = new Workshop(content);
        var boards = BoardBlock.Read(unit.Name, File.ReadAllText(Path.Combine(content, unit.Name)), static _ => { });
        foreach (var board in boards.Where(board => board.Squares.Length > 0))
        {
            var squares = board.Squares.Where(square => square.Kind != SquareType.Empty).SelectMany(square => Square(w, square, CoreOf(w, board)));
            pack.SoftAtlas($"atlases/square{board.Id}", $"square{board.Id}", [.. squares]);
            var who = board["boss"].ToLowerInvariant();
            if (!w.Book.Fighters.TryGetValue(who, out var fighter)) continue;
            foreach (var (name, isSeen) in new[] { ("boss", false), ("il", true) })
                pack.SoftTexture($"seasonevent/{name}{board.Id}", Sheet(
                    $"{name}{board.Id}", 480, 624, c => MomentArt.Portrait(c, w, who, fighter.Home, isSeen)));
        }
    }

    /// <summary>Coins on the squares look like those in the purse.</summary>
    private static SKColor CoreOf(Workshop w, BoardBlock board)
    {
        var words = w.Book.Of("item").Values.SelectMany(item => item.Rest.Split(' '));
        var own = words.FirstOrDefault(word => word.StartsWith($"{board.Token}=", StringComparison.Ordinal));
        return own == null ? SeasonBoard.Violet : Icons.Colours[own[^1]];
    }

    /// <summary>A card's square shows tokens once no card is left on it.</summary>
    private static IEnumerable<Drawing> Square(Workshop w, Square square, SKColor core)
    {
        yield return Square(w, square, NameOf(square, square.Kind), square.Kind switch
        {
            SquareType.Checker => "S",
            SquareType.Fight => "F",
            SquareType.NormalCard => "c",
            SquareType.SpecialCard => "*",
            SquareType.Forward or SquareType.Return => ">",
            _ => $"{square.Tokens}",
        }, core);
        if (square.Kind is SquareType.NormalCard or SquareType.SpecialCard)
            yield return Square(w, square, NameOf(square, SquareType.Token), $"{square.Tokens}", core);
    }

    private static string NameOf(Square square, SquareType floor) => $"square{square.Id}floor{(int)floor:D2}";

    private static Drawing Square(Workshop w, Square square, string name, string what, SKColor core) => Sheet(name, Width, Height, c =>
    {
        var (u, v) = BoardRing.Place(square.Id);
        var middle = SeasonBoard.At(u, v, Top);
        c.Translate(Width / 2f - middle.X, Height / 2f - middle.Y);
        SeasonBoard.Square(c, w, u, v, what, what != ">" ? 0 : BoardRing.Way(square.Id) + (square.Kind == SquareType.Return ? 180 : 0), core);
    });
}
