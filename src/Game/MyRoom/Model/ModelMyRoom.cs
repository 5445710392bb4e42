using Server.Common;

namespace Client.Scenes.Menus;

/// <summary>
/// The room as its screens see it: what stands in it and in which cells, what is in the hand, what is in the warehouse.
/// One file per subject: Cells, Placing, Building, Views, Pictures, Coins, Screens.
/// </summary>
public sealed partial class ModelMyRoom : ModelMenuBase
{
    /// <summary>More likes are shown as this many.</summary>
    public const int GoodViewLimit = 9999;

    public MyRoomContainers MyRoomContainers { get; } = new();
    public FieldObjectManager ObjManager { get; } = new();
    /// <summary>What a closed screen wants from the room.</summary>
    public ResponseFromLayer ResFromLayer { get; } = new();
    /// <summary>Papers for floor and walls, by their bundles.</summary>
    public Dictionary<string, Material> MaterialPool { get; } = [];
    public FieldObject? SelectedObj { get; private set; }
    public bool IsSelecting => SelectedObj != null;

    public void Prepare()
    {
        MyRoomContainers.Prepare(this);
        foreach (var layer in _placedBlocks) Array.Clear(layer);
    }

    /// <summary>Reads everything that the player owns, and empties the room: its things leave the warehouse when it is built.</summary>
    public void SetPossessionContents()
    {
        if (ObjManager.Room != null) ResetRoom(false);
        MyRoomContainers.Possession.ClearContents();
        foreach (var piece in gv.Instance?.UserFurnitureList ?? []) MyRoomContainers.Possession.AddContent(piece.FurnitureId, (int)piece.Count, false);
        foreach (var figure in gv.Instance?.UserMyRoomCharacterList ?? []) MyRoomContainers.Possession.SetContent(figure.MyRoomCharacterId, 1);
        TakeOutPapers();
    }

    public override void CleanUp()
    {
        foreach (var layer in _placedBlocks) Array.Clear(layer);
        MyRoomContainers.Clear();
        MaterialPool.Clear();
        base.CleanUp();
    }
}
