using Client.DataModel.Tables;
using Client.Scenes.Menus;
using Sixfold.ContentBuild.Art;
using Sixfold.Engine;

namespace Sixfold.ContentBuild.Rooms;

/// <summary>What stands where in a room of 10 × 10 cells; see the README of content/room. It becomes a row of the game's tables.</summary>
public sealed class RoomPlan
{
    private const int Cells = 10, High = 3;
    /// <summary>Added to a room's number for its mirror image.</summary>
    private const long Mirrored = 1000;

    private readonly HashSet<(string Layer, int Column, int Row)> _taken = [];
    private readonly Block _block;
    private readonly bool _mirrored;
    private int _figures;

    public RoomPlan(Block block, Furniture furniture, bool mirrored = false)
    {
        (_block, _mirrored) = (block, mirrored);
        Row.Id = long.TryParse(block.Name, out var number) && number is > 0 and < Mirrored
            ? number
            : throw block.Wrong($"'{block.Name}' is no number below {Mirrored}: a room begins with its number, then its name");
        if (mirrored) Row.Id += Mirrored;
        var names = furniture.Pieces.Values.DistinctBy(p => p.Name).ToDictionary(p => p.Name);
        Piece Named(string name, int line) =>
            names.TryGetValue(name, out var piece) ? piece : throw block.Wrong(line, $"there is no piece '{name}'{Problem.Near(name, names.Keys)}");
        foreach (var (text, line) in block.Lines)
        {
            if (text.StartsWith("lives ", StringComparison.Ordinal))
            {
                foreach (var name in text[6..].Split(',', StringSplitOptions.TrimEntries)) Live(Named(name, line), line);
                continue;
            }

            var words = text.Split(' ', StringSplitOptions.RemoveEmptyEntries);
            if (words.Length > 2 && words[^2].Split(',') is [var column, var row] && int.TryParse(column, out var x) && int.TryParse(row, out var y))
                Put(Named(string.Join(' ', words[..^2]), line), x, y, words[^1], line);
            else if (Named(text, line) is { IsPrint: true } print) (print.Ground == Ground.Boards ? ref Row.FloorPatternId : ref Row.WallPatternId) = print.Id;
            else throw block.Wrong(line,
                "a line is a paper for floor or walls, 'lives' and figures, or a piece, its cell and the way it looks: Reading Chair  3,5 1");
        }
    }

    public DefaultMyRoomDataRecord Row { get; } = new();
    public string File => _block.File;
    public int Line => _block.Line;

    private void Live(Piece figure, int line)
    {
        if (!figure.IsFigure) throw _block.Wrong(line, $"{figure.Name} doesn't live: give it a cell");
        if (_figures == Row.MyRoomCharacterId.Length) throw _block.Wrong(line, $"no more than {_figures} can live in a room");
        Row.MyRoomCharacterId[_figures++] = figure.Id;
    }

    private void Put(Piece piece, int column, int row, string way, int line)
    {
        var wall = way is "left" or "back" or "right";
        if (piece.IsFigure || piece.IsPrint) throw _block.Wrong(line, $"{piece.Name} has no cell");
        if (wall != (piece.Ground == Ground.Wall))
            throw _block.Wrong(line, $"{piece.Name} belongs {(wall ? "on the floor: 0 to 3" : "on a wall: left, back or right")}");
        var quarter = wall ? 0 : way is "0" or "1" or "2" or "3" ? way[0] - '0' : throw _block.Wrong(line, $"'{way}' is no way to look: 0 to 3");
        var (wide, deep) = quarter % 2 == 0 ? (piece.Columns, piece.Rows) : (piece.Rows, piece.Columns);
        if (_mirrored)
        {
            if (way is not ("left" or "right")) column = Cells - column - wide;
            // A bed's ends differ: turned round, it would have its head in the middle of the room.
            if (piece.Category != FurnitureCategory.Bed) quarter = (4 - quarter) % 4;
            way = way switch { "left" => "right", "right" => "left", _ => way };
        }

        if (column < 0 || row < 0 || column + wide > Cells || row + deep > (wall ? High : Cells))
            throw _block.Wrong(line, $"{piece.Name} would stand outside the room");
        for (var i = 0; i < wide * deep; i++)
            if (!_taken.Add((wall ? way : piece.Ground.ToString(), column + i % wide, row + i / wide)))
                throw _block.Wrong(line, $"{piece.Name}: cell {column + i % wide},{row + i / wide} is taken");

        // The cells extend from the root towards the piece's right and front.
        if (wall)
        {
            var along = way == "right" ? column : column + wide - 1;
            Row.WallId[(way switch { "back" => 0, "right" => 30, _ => 60 }) + along + Cells * row] = piece.Id;
            return;
        }

        var root = (quarter is 2 or 3 ? column + wide - 1 : column) + Cells * (quarter is 1 or 2 ? row + deep - 1 : row);
        var (ids, ways) = piece.Ground == Ground.Rug ? (Row.RugId, Row.RugDir) : (Row.FurnitureId, Row.FurnitureDir);
        (ids[root], ways[root]) = (piece.Id, quarter);
    }
}
