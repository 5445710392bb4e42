using Nexa;

namespace Client.Scenes.Menus;

/// <summary>For developers: the stall as if the server had opened every offer.</summary>
public sealed partial class LayerMenuExchange
{
    private static GetExchangeListResponse AllOffers() => new()
    {
        ExchangeList = [.. (GameData.PrizeExchangeTable?.Records ?? []).Select(row => new GetExchangeListResponse.ExchangeListParam
        {
            PrizeExchangeId = row.Id,
            IsStockLimited = row.StockCount != 0,
            StockCount = row.StockCount,
            EndDate = Periods.Date(row.EndDate) ?? default,
            PrizeGroupId = row.PrizeGroupId,
            RequiredItemType = row.RequiredItemType,
            RequiredItemId = row.RequiredItemId,
            RequiredCount = row.RequiredCount,
            PickUpFlag = row.PickUpFlag,
        })],
        PrizeGroupList = [.. (GameData.PrizeGroupTable?.Records ?? []).Select(row => new GetExchangeListResponse.PrizeGroupListParam { PrizeGroupId = row.PrizeGroupId, Type = row.PrizeItemType, ItemId = row.PrizeItemId, Count = row.PrizeCount })],
    };
}
