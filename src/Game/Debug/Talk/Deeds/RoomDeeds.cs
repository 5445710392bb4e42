using Client.Scenes.Menus;
using static Sixfold.Game.Debug.Deeds;

namespace Sixfold.Game.Debug;

internal static class RoomDeeds
{
    private static IEnumerable<long>? Neighbours => Me.FriendList?.Select(friend => friend.FriendId);

    [Deed] private static void GetMyRoom(StateStack s) => SharedStateDelegates.PushStateRequestGetMyRoomApi(s);
    [Deed] private static void GetMyRoomShopList(StateStack s) => SharedStateDelegates.PushStateRequestGetMyRoomShopList(s);
    [Deed] private static void VisitMyRoom(StateStack s) => SharedStateDelegates.PushStateRequestVisitMyRoomApi(s, Wishes.Of(Neighbours));
    [Deed] private static void VisitMyRoomRandom(StateStack s) => SharedStateDelegates.PushStateRequestVisitMyRoomApi(s, -1);
    [Deed] private static void PostMyRoomGood(StateStack s) => SharedStateDelegates.PushStateRequestPostMyRoomGoodApi(s, Wishes.Of(Neighbours));
    [Deed(trades: true)] private static void UpdateMyRoom(StateStack s) => SharedStateDelegates.PushStateRequestUpdateMyRoomApi(s, Layout(-1));
    [Deed(trades: true)] private static void UpdateMySet(StateStack s) => SharedStateDelegates.PushStateRequestUpdateMySetApi(s, Layout(Wishes.Number(7) - 1));
    [Deed(trades: true)] private static void ReceiveMyRoomPresent(StateStack s) => SharedStateDelegates.PushStateRequestReceiveMyRoomPresent(s);

    [Deed(trades: true)]
    private static void ExchangeMyRoomCoin(StateStack s) =>
        SharedStateDelegates.PushStateRequestExchangeMyRoomCoin(
            s, (int)ItemType.Coin, Wishes.Of(GameData.MyRoomCoinExchangeTable!.Records.Select(row => row.ItemId)), Wishes.Number(6) * 50);

    [Deed(trades: true)]
    private static void BuyMyRoomItem(StateStack s) => SharedStateDelegates.PushStateRequestBuyMyRoomItem(s, new()
    {
        ShopId = Wishes.Of(GameData.MyRoomShopTable!.Records.Select(row => (long)row.Id)),
        PurchaseCount = Wishes.Number(3),
        IsDiscount = Chance.Decide.Int(0, 4) == 0,
    });

    /// <summary>Furniture that the player owns, and some that they don't, in random places.</summary>
    private static PlacementContainer.ContentsForAPI Layout(long set)
    {
        var room = new PlacementContainer.ContentsForAPI
        {
            MySetId = set,
            Index = Wishes.Number(6) - 1,
            SetName = Wishes.Text("Cosy", "Empty", "Much too full"),
            DeleteMySet = set > 0 && Chance.Decide.Int(0, 4) == 0,
        };
        long Piece() => Wishes.Of(Me.UserFurnitureList?.Select(piece => piece.FurnitureId));
        for (var i = Wishes.Number(20); i is > 0 and <= 20; i--)
        {
            var cell = Chance.Decide.Int(0, 90);
            (room.FurnitureIds[cell], room.FurnitureDirs[cell]) = (Piece(), Wishes.Number(3));
            (room.RugIds[cell], room.WallIds[cell]) = (Piece(), Piece());
        }

        (room.FloorPatternId, room.WallPatternId, room.MyRoomCharacterIds[0]) =
            (Piece(), Piece(), Wishes.Of(Me.UserMyRoomCharacterList?.Select(figure => figure.MyRoomCharacterId)));
        return room;
    }
}
