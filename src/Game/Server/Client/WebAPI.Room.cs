using Nexa;

namespace Server.Request;

/// <summary>Rooms.</summary>
public static partial class WebAPI
{
    public static ApiCall<GetMyRoomResponse> getMyRoom() => Post(new GetMyRoomRequest(), parseGvGetMyRoomResponse);
    public static ApiCall<SyncMyRoomResponse> syncMyRoom() => Post(new SyncMyRoomRequest(), parseGvSyncMyRoomResponse);

    public static ApiCall<UpdateMyRoomResponse> updateMyRoom(
        long[] myRoomCharacterIds, long[] furnitureIds, int[] furnitureDirs, long[] rugIds, int[] rugDirs, long[] wallIds, long floorPatternId,
        long wallPatternId) =>
        Post(new UpdateMyRoomRequest(myRoomCharacterIds, furnitureIds, furnitureDirs, rugIds, rugDirs, wallIds, floorPatternId, wallPatternId));

    public static ApiCall<UpdateMySetResponse> updateMySet(
        long mySetId, int index, string? setName, long[] myRoomCharacterIds, long[] furnitureIds, int[] furnitureDirs, long[] rugIds, int[] rugDirs,
        long[] wallIds, long floorPatternId, long wallPatternId, bool isDelete) =>
        Post(new UpdateMySetRequest(mySetId, index, setName, myRoomCharacterIds, furnitureIds, furnitureDirs, rugIds, rugDirs, wallIds, floorPatternId, wallPatternId, isDelete));

    public static ApiCall<VisitMyRoomResponse> visitMyRoom(long friendId) => Post(new VisitMyRoomRequest(friendId));
    public static ApiCall<VisitMyRoomRandomResponse> visitMyRoomRandom() => Post(new VisitMyRoomRandomRequest());
    public static ApiCall<PostMyRoomGoodResponse> postMyRoomGood(long friendId) => Post(new PostMyRoomGoodRequest(friendId));
    public static ApiCall<ReceiveMyRoomPresentResponse> receiveMyRoomPresent() => Post(new ReceiveMyRoomPresentRequest(), parseGvReceiveMyRoomPresentResponse);
    public static ApiCall<GetMyRoomShopListResponse> getMyRoomShopShopList() => Post(new GetMyRoomShopListRequest());

    public static ApiCall<BuyMyRoomItemResponse> buyMyRoomItem(long myRoomShopId, long count, bool isDiscount) =>
        Post(new BuyMyRoomItemRequest(myRoomShopId, count, isDiscount), parseGvBuyMyRoomItemResponse);

    public static ApiCall<ExchangeMyRoomCoinResponse> exchangeMyRoomCoin(int type, long itemId, long count) =>
        Post(new ExchangeMyRoomCoinRequest(type, itemId, count), parseGvExchangeMyRoomCoinResponse);

    public static GetMyRoomResponse parseGvGetMyRoomResponse(GetMyRoomResponse response) => Keep(response, player => player.updateMyRoomGoodCount(response.GoodCount));
    public static SyncMyRoomResponse parseGvSyncMyRoomResponse(SyncMyRoomResponse response) => Keep(response, player => player.updateMyRoomGoodCount(response.GoodCount));
    public static ReceiveMyRoomPresentResponse parseGvReceiveMyRoomPresentResponse(ReceiveMyRoomPresentResponse response) => Keep(response, player => player.Trade(response.ItemTradeList));
    public static BuyMyRoomItemResponse parseGvBuyMyRoomItemResponse(BuyMyRoomItemResponse response) => Keep(response, player => player.Trade(response.ItemTradeList));
    public static ExchangeMyRoomCoinResponse parseGvExchangeMyRoomCoinResponse(ExchangeMyRoomCoinResponse response) => Keep(response, player => player.Trade(response.ItemTradeList));
}
