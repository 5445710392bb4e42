namespace Nexa;

public sealed record GetExchangeListRequest : HttpRequest<GetExchangeListResponse>;

public sealed class GetExchangeListResponse : SuccessResponse
{
    public ExchangeListParam[] ExchangeList { get; set; }
    public PrizeGroupListParam[] PrizeGroupList { get; set; }

    /// <param name="offers">With how many are left, for those whose stock is limited.</param>
    /// <param name="prizes">Those of all offers.</param>
    public static GetExchangeListResponse Of(IReadOnlyCollection<(PrizeExchangeRecord Row, int Stock)> offers, IEnumerable<PrizeGroupRecord> prizes)
    {
        var groups = offers.Select(offer => offer.Row.PrizeGroupId).ToHashSet();
        return new()
        {
            ExchangeList = [.. offers.Select(offer => new ExchangeListParam
            {
                PrizeExchangeId = offer.Row.Id,
                IsStockLimited = offer.Row.StockCount != 0,
                StockCount = offer.Stock,
                EndDate = Periods.Date(offer.Row.EndDate) ?? default,
                PrizeGroupId = offer.Row.PrizeGroupId,
                RequiredItemType = offer.Row.RequiredItemType,
                RequiredItemId = offer.Row.RequiredItemId,
                RequiredCount = offer.Row.RequiredCount,
                PickUpFlag = offer.Row.PickUpFlag,
            })],
            PrizeGroupList = [.. prizes.Where(prize => groups.Contains(prize.PrizeGroupId)).Select(prize => new PrizeGroupListParam
            {
                PrizeGroupId = prize.PrizeGroupId,
                Type = prize.PrizeItemType,
                ItemId = prize.PrizeItemId,
                Count = prize.PrizeCount,
            })],
        };
    }

    public sealed class ExchangeListParam : Row
    {
        public long PrizeExchangeId { get => Get<long>(); init => Put(value); }
        public bool IsStockLimited { get => Get<bool>(); init => Put(value); }
        public int StockCount { get => Get<int>(); init => Put(value); }
        public DateTime EndDate { get => Get<DateTime>(); init => Put(value); }
        public long PrizeGroupId { get => Get<long>(); init => Put(value); }
        public int RequiredItemType { get => Get<int>(); init => Put(value); }
        public long RequiredItemId { get => Get<long>(); init => Put(value); }
        public int RequiredCount { get => Get<int>(); init => Put(value); }
        public int PickUpFlag { get => Get<int>(); init => Put(value); }
    }

    public sealed class PrizeGroupListParam : Row
    {
        public long PrizeGroupId { get => Get<long>(); init => Put(value); }
        public int Type { get => Get<int>(); init => Put(value); }
        public long ItemId { get => Get<long>(); init => Put(value); }
        public int Count { get => Get<int>(); init => Put(value); }
    }
}
