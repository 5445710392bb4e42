using Client.Scenes.Menus;
using Nexa;
using Server.Request;

namespace Plinth.Process;

/// <summary>Requests of friends and rooms.</summary>
public sealed partial class SharedStateDelegates
{
    /// <summary>Stands for a room that the server picks.</summary>
    private const long AnyRoom = -1;

    public static void PushStateRequestSearchUserApi(StateStack s, int searchType, string[] ids, int page) => Push(s, ApiRules.SearchUser, () => WebAPI.searchUser(searchType, ids, page));
    public static void PushStateRequestGetFriendListApi(StateStack s) => Push(s, ApiRules.GetFriendList, WebAPI.getFriendList);
    public static void PushStateRequestGetFriendRequestListApi(StateStack s) => Push(s, ApiRules.GetFriendRequestList, WebAPI.getFriendRequestList);
    public static void PushStateRequestGetFriendRequestSentListApi(StateStack s) => Push(s, ApiRules.GetFriendRequestSentList, WebAPI.getFriendRequestSentList);
    public static void PushStateRequestRequestFriend(StateStack s, long friendId) => Push(s, ApiRules.RequestFriend, () => WebAPI.requestFriend(friendId));
    public static void PushStateRequestApproveFriend(StateStack s, long friendId, int propriety) => Push(s, ApiRules.ApprovalFriend, () => WebAPI.approvalFriend(friendId, propriety));
    public static void PushStateRequestRemoveFriend(StateStack s, long[] friendIds) => Push(s, ApiRules.RemoveFriend, () => WebAPI.removeFriend(friendIds));

    public static void PushStateRequestGetMyRoomApi(StateStack s) => Push(s, ApiRules.GetMyRoom, WebAPI.getMyRoom);
    public static void PushStateRequestUpdateMyRoomApi(StateStack s, PlacementContainer.ContentsForAPI contents, bool foreground = true) => Push(s, ApiRules.UpdateMyRoom, () => WebAPI.updateMyRoom(
        contents.MyRoomCharacterIds, contents.FurnitureIds, contents.FurnitureDirs, contents.RugIds, contents.RugDirs, contents.WallIds, contents.FloorPatternId, contents.WallPatternId), foreground);
    public static void PushStateRequestUpdateMySetApi(StateStack s, PlacementContainer.ContentsForAPI contents) => Push(s, ApiRules.UpdateMySet, () => WebAPI.updateMySet(
        contents.MySetId, contents.Index, contents.SetName, contents.MyRoomCharacterIds, contents.FurnitureIds, contents.FurnitureDirs, contents.RugIds,
        contents.RugDirs, contents.WallIds, contents.FloorPatternId, contents.WallPatternId, contents.DeleteMySet));
    public static void PushStateRequestGetMyRoomShopList(StateStack s) => Push(s, ApiRules.GetMyRoomShopList, WebAPI.getMyRoomShopShopList);
    public static void PushStateRequestExchangeMyRoomCoin(StateStack s, int itemType, long itemId, long count) => Push(s, ApiRules.ExchangeMyRoomCoin, () => WebAPI.exchangeMyRoomCoin(itemType, itemId, count));
    public static void PushStateRequestBuyMyRoomItem(StateStack s, ShopContainer.ContentForAPI content) =>
        Push(s, ApiRules.BuyMyRoomItem, () => WebAPI.buyMyRoomItem(content.ShopId, content.PurchaseCount, content.IsDiscount));

    public static void PushStateRequestVisitMyRoomApi(StateStack s, long friendId)
    {
        if (friendId == AnyRoom) Push(s, ApiRules.VisitMyRoomRandom, WebAPI.visitMyRoomRandom);
        else Push(s, ApiRules.VisitMyRoom, () => WebAPI.visitMyRoom(friendId));
    }

    public static void PushStateRequestPostMyRoomGoodApi(StateStack s, long friendId) => Push(s, ApiRules.PostMyRoomGood, () => WebAPI.postMyRoomGood(friendId));
    public static void PushStateRequestReceiveMyRoomPresent(StateStack s) => Push(s, ApiRules.ReceiveMyRoomPresent, WebAPI.receiveMyRoomPresent);
}
