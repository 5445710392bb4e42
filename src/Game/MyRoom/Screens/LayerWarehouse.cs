using static Client.Scenes.Menus.FurnitureCategory;

namespace Client.Scenes.Menus;

public enum LayerWarehouseButtonId { None, OnFloor, Goods, Hobby, Special, Interior, Back }

/// <summary>Everything that the player owns for the room. A tap takes one copy out; if none is left to take, it only shows the thing's details.</summary>
public sealed class LayerWarehouse : LayerRoomShelves<LayerWarehouseButtonId>
{
    /// <param name="s">The caller's stack.</param>
    /// <param name="from">The caller.</param>
    /// <param name="comesBack">The warehouse opens as the player left it.</param>
    public static Answer Open(StateStack s, IOpener from, bool comesBack) => WayIn.Screen<LayerWarehouse>(s, from, "MyRoom_Warehouse", comesBack);

    private protected override FurnitureCategory[][] Tabs { get; } =
    [
        [Chair, Desk, Bed, Chest, Electronic],
        [FurnitureCategory.Rug, Accessory, WallHanging, FurnitureCategory.Panel],
        [Plant, Dish],
        [FurnitureCategory.Object, Other, Trophy],
        [Wall, Floor, Window, Door, Pillar],
    ];

    private protected override string EmptyText => "MYROOM_FURNITURE_DETAIL_DIALOG_EMPTY";

    private protected override IEnumerable<RoomTileRecord> Records(FurnitureCategory[] categories) =>
        categories.SelectMany(Containers(Model!).Possession.GetListFromCategory).Select(owned => Tile(owned.Data, owned));

    private protected override void Choose(StateStack s, RoomTileRecord tile)
    {
        if (tile.Source is not PossessionContainer.Content { CanPlace: true } owned)
        {
            Detail(s, tile);
            return;
        }

        Play("select_myroom");
        TakeAlong(s, ResponseFromLayer.Type.NewFieldObject, owned.Data, owned);
    }

    private protected override void Detail(StateStack s, RoomTileRecord tile)
    {
        Play("select_myroom");
        if (tile.Source is PossessionContainer.Content { CanPlace: true } owned) LayerWarehouseStorageDialog.Open(s, this, owned);
        else ModelMyRoom.PushStateShowFurnitureDetail(s, this, tile.Source);
    }

    private protected override void Act(StateStack s, LayerWarehouseButtonId button)
    {
        if (button == LayerWarehouseButtonId.Back) Leave();
    }

    /// <summary>The dialog above asks for the thing that was tapped last.</summary>
    private protected override void Answer(StateStack s, ResponseFromLayer.Type type)
    {
        if (type == ResponseFromLayer.Type.NewFieldObject && Chosen is { Source: PossessionContainer.Content owned }) TakeAlong(s, type, owned.Data, owned);
    }
}
