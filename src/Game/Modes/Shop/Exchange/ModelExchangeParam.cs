using Nexa;

namespace Client.Scenes.Menus;

/// <summary>An offer of the stall, with everything it gives.</summary>
public sealed class ModelExchangeParam(GetExchangeListResponse.ExchangeListParam offer, IEnumerable<GetExchangeListResponse.PrizeGroupListParam> prizes)
{
    public long PrizeExchangeId { get; } = offer.PrizeExchangeId;
    public bool IsStockLimited { get; } = offer.IsStockLimited;
    public int StockCount { get; } = offer.StockCount;
    public DateTime EndDate { get; } = offer.EndDate;
    public long PrizeGroupId { get; } = offer.PrizeGroupId;
    public ModelPrizeGroupParam[] PrizeGroupParams { get; } = [.. prizes.Where(prize => prize.PrizeGroupId == offer.PrizeGroupId)
        .Select(prize => new ModelPrizeGroupParam(prize))];
    public int RequiredItemType { get; } = offer.RequiredItemType;
    public long RequiredItemId { get; } = offer.RequiredItemId;
    public int RequiredCount { get; } = offer.RequiredCount;
    /// <summary>Among offers with the same status, higher ones come first.</summary>
    public int PickUpFlag { get; } = offer.PickUpFlag;
}
