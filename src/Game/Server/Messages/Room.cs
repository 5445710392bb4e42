namespace Nexa;

public sealed class GetMyRoomRequest() : HttpRequest<GetMyRoomResponse>();
public sealed class SyncMyRoomRequest() : HttpRequest<SyncMyRoomResponse>();

public sealed class UpdateMyRoomRequest(
    long[] myRoomCharacterIds, long[] furnitureIds, int[] furnitureDirs, long[] rugIds, int[] rugDirs, long[] wallIds, long floorPatternId,
    long wallPatternId) : HttpRequest<UpdateMyRoomResponse>(
    ("MyRoomCharacterIds", myRoomCharacterIds), ("FurnitureIds", furnitureIds), ("FurnitureDirs", furnitureDirs), ("RugIds", rugIds),
    ("RugDirs", rugDirs), ("WallIds", wallIds), ("FloorPatternId", floorPatternId), ("WallPatternId", wallPatternId));

public sealed class UpdateMySetRequest(
    long mySetId, int index, string? setName, long[] myRoomCharacterIds, long[] furnitureIds, int[] furnitureDirs, long[] rugIds, int[] rugDirs,
    long[] wallIds, long floorPatternId, long wallPatternId, bool isDelete) : HttpRequest<UpdateMySetResponse>(
    ("MySetId", mySetId), ("Index", index), ("SetName", setName), ("MyRoomCharacterIds", myRoomCharacterIds), ("FurnitureIds", furnitureIds),
    ("FurnitureDirs", furnitureDirs), ("RugIds", rugIds), ("RugDirs", rugDirs), ("WallIds", wallIds), ("FloorPatternId", floorPatternId),
    ("WallPatternId", wallPatternId), ("IsDelete", isDelete));

public sealed class VisitMyRoomRequest(long friendId) : HttpRequest<VisitMyRoomResponse>(("FriendId", friendId));
public sealed class VisitMyRoomRandomRequest() : HttpRequest<VisitMyRoomRandomResponse>();
public sealed class PostMyRoomGoodRequest(long friendId) : HttpRequest<PostMyRoomGoodResponse>(("FriendId", friendId));
public sealed class ReceiveMyRoomPresentRequest() : HttpRequest<ReceiveMyRoomPresentResponse>();
public sealed class GetMyRoomShopListRequest() : HttpRequest<GetMyRoomShopListResponse>();

public sealed class BuyMyRoomItemRequest(long myRoomShopId, long count, bool isDiscount) : HttpRequest<BuyMyRoomItemResponse>(
    ("MyRoomShopId", myRoomShopId), ("Count", count), ("IsDiscount", isDiscount));

public sealed class ExchangeMyRoomCoinRequest(int type, long itemId, long count) : HttpRequest<ExchangeMyRoomCoinResponse>(("Type", type), ("ItemId", itemId), ("Count", count));
