using System.Numerics;
using Client.Scenes.Menus;

namespace Sixfold.ContentBuild.Rooms;

/// <summary>Where a piece may stand; the last two are papers for the room itself.</summary>
public enum Ground
{
    Floor = FieldObjectType.OnFloor, Rug = FieldObjectType.Rug, Wall = FieldObjectType.OnWall,
    Boards = FieldObjectType.Floor, Wallpaper = FieldObjectType.Wall,
}

/// <summary>One thing for the room: what the shop says about it, and the sides it is folded from. A cell is 8 wide; the front faces +z.</summary>
public sealed record Piece(long Id, string Name, bool IsFigure, string File, int Line)
{
    public Ground Ground { get; init; }
    public int Columns { get; init; } = 1;
    public int Rows { get; init; } = 1;
    public FurnitureCategory Category { get; init; }
    /// <summary>In room coins or event coins; 0 = not for sale.</summary>
    public int Price { get; init; }
    public bool IsForEventCoins { get; init; }
    public string Text { get; init; } = "";
    public IReadOnlyList<Side> Sides { get; init; } = [];
    /// <summary>Where a figure's limbs turn.</summary>
    public IReadOnlyDictionary<string, Vector3> Joints { get; init; } = new Dictionary<string, Vector3>();
    /// <summary>How floor and walls are printed: the pattern's name and its papers.</summary>
    public string[] Print { get; init; } = [];

    public bool IsPrint => Print.Length > 0;

    /// <summary>All sides, with both arms and both legs: the source has only one of each.</summary>
    public IReadOnlyList<Side> Whole =>
        [.. Sides, .. Sides.Where(s => Joints.GetValueOrDefault(s.Limb).X != 0).Select(s => s.Moved(Matrix4x4.CreateScale(-1, 1, 1)))];
}
