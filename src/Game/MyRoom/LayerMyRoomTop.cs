namespace Client.Scenes.Menus;

/// <summary>The player's room, or the visited one.</summary>
public sealed partial class LayerMyRoomTop : LayerMenuBase<ModelMyRoom>
{
    public enum ButtonId
    {
        None, OpenSideGroup, CloseSideGroup, Shop, Character, MySet, Archive, StoreAll, RandomVisit, SelectVisit, ViewMode, ChangeView, Good, Friend, ReturnMyRoom, Present, TalkIcon,
        Store, PlacementDecide, PlacementRotate, PlacementCancel,
        // Of the bars.
        GemShop = 100, StaminaRecovery, MenuHome = 200, MenuFightReception, MenuCard, MenuMyRoom, MenuShop,
    }
}
