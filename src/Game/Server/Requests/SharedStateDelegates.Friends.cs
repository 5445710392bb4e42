using Client.Scenes.Menus;
using Server.Request;

namespace Plinth.Process;

/// <summary>Requests for friends and rooms.</summary>
public sealed partial class SharedStateDelegates
{
    /// <summary>Stands for a room that the server picks.</summary>
    private const long AnyRoom = -1;

    public static void PushStateRequestRequestFriend(StateStack s, long friendId) => Push(s, () => WebAPI.requestFriend(friendId));
    public static void PushStateRequestApproveFriend(StateStack s, long friendId, int propriety) => Push(s, () => WebAPI.approvalFriend(friendId, propriety));
    public static void PushStateRequestRemoveFriend(StateStack s, long[] friendIds) => Push(s, () => WebAPI.removeFriend(friendIds));

    public static void PushStateRequestUpdateMyRoomApi(StateStack s, PlacementContainer.ContentsForAPI contents, bool foreground = true) =>
        Push(s, () => WebAPI.updateMyRoom(
            contents.MyRoomCharacterIds, contents.FurnitureIds, contents.FurnitureDirs, contents.RugIds, contents.RugDirs,
            contents.WallIds, contents.FloorPatternId, contents.WallPatternId), foreground);
    public static void PushStateRequestUpdateMySetApi(StateStack s, PlacementContainer.ContentsForAPI contents) => Push(s, () => WebAPI.updateMySet(
        contents.MySetId, contents.Index, contents.SetName, contents.MyRoomCharacterIds, contents.FurnitureIds, contents.FurnitureDirs, contents.RugIds,
        contents.RugDirs, contents.WallIds, contents.FloorPatternId, contents.WallPatternId, contents.DeleteMySet));
    public static void PushStateRequestGetMyRoomShopList(StateStack s) => Push(s, WebAPI.getMyRoomShopList);
    public static void PushStateRequestExchangeMyRoomCoin(StateStack s, int itemType, long itemId, long count) =>
        Push(s, () => WebAPI.exchangeMyRoomCoin(itemType, itemId, count));
    public static void PushStateRequestBuyMyRoomItem(StateStack s, ShopContainer.ContentForAPI content) =>
        Push(s, () => WebAPI.buyMyRoomItem(content.ShopId, content.PurchaseCount, content.IsDiscount));

    public static void PushStateRequestVisitMyRoomApi(StateStack s, long friendId)
    {
        if (friendId == AnyRoom) Push(s, WebAPI.visitMyRoomRandom);
        else Push(s, () => WebAPI.visitMyRoom(friendId));
    }

    public static void PushStateRequestReceiveMyRoomPresent(StateStack s) => Push(s, WebAPI.receiveMyRoomPresent);
}
