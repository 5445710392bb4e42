namespace Nexa;

public sealed class GetGachaListRequest() : HttpRequest<GetGachaListResponse>();
public sealed class GetGachaProbabilityRequest(long gachaId) : HttpRequest<GetGachaProbabilityResponse>(("GachaId", gachaId));
public sealed class DrawGachaRequest(long gachaId, long count, long gachaCostId) : HttpRequest<DrawGachaResponse>(("GachaId", gachaId), ("Count", count), ("GachaCostId", gachaCostId));
public sealed class GetExchangeListRequest() : HttpRequest<GetExchangeListResponse>();
public sealed class ExchangeItemRequest(long prizeExchangeId, int count) : HttpRequest<ExchangeItemResponse>(("PrizeExchangeId", prizeExchangeId), ("Count", count));

public sealed class ExchangeChargePointItemRequest(long chargePointExchangeId, int count) : HttpRequest<ExchangeChargePointItemResponse>(
    ("ChargePointExchangeId", chargePointExchangeId), ("Count", count));

public sealed class ExchangePackTicketRequest(long packTicketExchangeId, int count) : HttpRequest<ExchangePackTicketResponse>(
    ("PackTicketExchangeId", packTicketExchangeId), ("Count", count));

public sealed class BuyCoinRequest(int count) : HttpRequest<BuyCoinResponse>(("Count", count));
public sealed class GetBuyGemListRequest() : HttpRequest<GetBuyGemListResponse>();
public sealed class CheckPurchaseRequest(long gemShopId) : HttpRequest<CheckPurchaseResponse>(("GemShopId", gemShopId));

public sealed class BuyGemCompleteRequest(string? storeResult, string? transactionID, string? payload) : HttpRequest<BuyGemCompleteResponse>(
    ("StoreResult", storeResult), ("TransactionID", transactionID), ("Payload", payload));
