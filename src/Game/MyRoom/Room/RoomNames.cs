using System.Globalization;
using System.Text.RegularExpressions;

namespace Client.Scenes.Menus;

/// <summary>
/// Names for scripts: a thing by what it is called (<c>tap "Reading Chair"</c>;
/// <c>Held</c> is the one in the hand), and places to drag it to: <c>Cell/7,2</c>, <c>Wall/4,1</c> at the back.
/// </summary>
internal static partial class RoomNames
{
    private static readonly PerWorld<SceneObject?> Mark = new(() => null);

    [ScriptNames]
    public static SceneObject? Find(string path)
    {
        var model = World.Find<ModelMyRoom>(hidden: true);
        if (model == null) return null;
        if (path == "Held") return model.SelectedObj?.Object;
        var cell = Cell().Match(path);
        if (!cell.Success) return model.ObjManager.List.FirstOrDefault(thing => thing is not Room && thing.Data.NameText == path)?.Object;
        var (x, y) = (int.Parse(cell.Groups[2].ValueSpan, CultureInfo.InvariantCulture), int.Parse(cell.Groups[3].ValueSpan, CultureInfo.InvariantCulture));
        if (Mark.Value == null) Mark.Value = new("Cell");
        var onWall = cell.Groups[1].Value == "Wall";
        Mark.Value.Transform.Position =
            PlacementInfo.BlockToPosition(onWall ? new(x, y, PlacementInfo.BlockXZMax) : new(x, 0, y)) + (onWall ? new Vector3(0, 0.4f, 0.4f) : Vector3.Zero);
        return Mark.Value;
    }

    [GeneratedRegex("^(Cell|Wall)/([0-9]),([0-9])$")]
    private static partial Regex Cell();
}
