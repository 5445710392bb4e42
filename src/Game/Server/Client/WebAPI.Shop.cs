using Nexa;

namespace Server.Request;

/// <summary>Packs, exchanges and gems.</summary>
public static partial class WebAPI
{
    public static ApiCall<GetGachaListResponse> getGachaList() => Post(new GetGachaListRequest());
    public static ApiCall<GetGachaProbabilityResponse> getGachaProbability(long gachaId) => Post(new GetGachaProbabilityRequest(gachaId));
    public static ApiCall<DrawGachaResponse> drawGacha(long gachaId, long count, long gachaCostId) => Post(new DrawGachaRequest(gachaId, count, gachaCostId), parseGvDrawGachaResponse);
    public static ApiCall<GetExchangeListResponse> getExchangeList() => Post(new GetExchangeListRequest());
    public static ApiCall<ExchangeItemResponse> exchangeItem(long prizeExchangeId, int count) => Post(new ExchangeItemRequest(prizeExchangeId, count), parseGvExchangeItemResponse);

    public static ApiCall<ExchangeChargePointItemResponse> exchangeChargePointItem(long chargePointExchangeId, int count) =>
        Post(new ExchangeChargePointItemRequest(chargePointExchangeId, count), parseGvExchangeChargePointItemResponse);

    public static ApiCall<ExchangePackTicketResponse> exchangePackTicket(long packTicketExchangeId, int count) =>
        Post(new ExchangePackTicketRequest(packTicketExchangeId, count), parseGvExchangePackTicketResponse);

    public static ApiCall<BuyCoinResponse> buyCoin(int count) => Post(new BuyCoinRequest(count), parseGvBuyCoinResponse);
    public static ApiCall<GetBuyGemListResponse> getBuyGemList() => Post(new GetBuyGemListRequest());
    public static ApiCall<CheckPurchaseResponse> checkPurchase(long gemShopId) => Post(new CheckPurchaseRequest(gemShopId));

    public static ApiCall<BuyGemCompleteResponse> buyGemComplete(string? storeResult, string? transactionID, string? payload) =>
        Post(new BuyGemCompleteRequest(storeResult, transactionID, payload), parseGvBuyGemCompleteResponse);

    public static DrawGachaResponse parseGvDrawGachaResponse(DrawGachaResponse response) => Keep(response, player =>
    {
        player.Trade(response.ItemTradeList);
        player.KeepClans(response.UserClanInfoList);
    });

    public static ExchangeItemResponse parseGvExchangeItemResponse(ExchangeItemResponse response) => Keep(response, player =>
    {
        player.Trade(response.ItemTradeList);
        player.KeepClans(response.UserClanInfoList);
    });

    public static ExchangeChargePointItemResponse parseGvExchangeChargePointItemResponse(ExchangeChargePointItemResponse response) => Keep(response, player =>
    {
        player.Trade(response.ItemTradeList);
        player.KeepClans(response.UserClanInfoList);
    });

    public static ExchangePackTicketResponse parseGvExchangePackTicketResponse(ExchangePackTicketResponse response) => Keep(response, player => player.Trade(response.ItemTradeList));
    public static BuyCoinResponse parseGvBuyCoinResponse(BuyCoinResponse response) => Keep(response, player => player.Trade(response.ItemTradeList));

    public static BuyGemCompleteResponse parseGvBuyGemCompleteResponse(BuyGemCompleteResponse response) => Keep(response, player =>
    {
        player.Trade(response.ItemTradeList);
        player.updateDailyPass(response.IsActiveDailyPass, response.DailyPassLimitDate);
    });
}
