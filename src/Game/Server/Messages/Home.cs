namespace Nexa;

public sealed class SyncHomeRequest() : HttpRequest<SyncHomeResponse>();
public sealed class GetBannerListRequest(long category) : HttpRequest<GetBannerListResponse>(("Category", category));
public sealed class GetInformationListRequest() : HttpRequest<GetInformationListResponse>();
public sealed class GetStoryAlbumListRequest() : HttpRequest<GetStoryAlbumListResponse>();
public sealed class ChangeHomeSkinRequest(long homeSkinId) : HttpRequest<ChangeHomeSkinResponse>(("HomeSkinId", homeSkinId));
public sealed class RecoverStaminaRequest() : HttpRequest<RecoverStaminaResponse>();
public sealed class UseItemRequest(long itemId, int count) : HttpRequest<UseItemResponse>(("ItemId", itemId), ("Count", count));
public sealed class GetPresentListRequest() : HttpRequest<GetPresentListResponse>();
public sealed class GetReceivedPresentListRequest() : HttpRequest<GetReceivedPresentListResponse>();
public sealed class ReceivePresentRequest(long[] presentIds) : HttpRequest<ReceivePresentResponse>(("PresentIds", presentIds));
public sealed class CallAutoExchangeRequest() : HttpRequest<CallAutoExchangeResponse>();
