namespace Nexa;

public sealed record GetExchangeListRequest : HttpRequest<GetExchangeListResponse>;

public sealed class GetExchangeListResponse : SuccessResponse
{
    public ExchangeListParam[] ExchangeList { get; set; }
    public PrizeGroupListParam[] PrizeGroupList { get; set; }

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
