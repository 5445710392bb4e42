namespace Nexa;

public sealed record GetGachaListRequest : HttpRequest<GetGachaListResponse>;

public sealed class GetGachaListResponse : SuccessResponse
{
    public GachaListParam[] GachaList { get; set; }
    public GachaBonusItemListParam[] GachaBonusItemList { get; set; }
    public GachaCostListParam[] GachaCostList { get; set; }

    public sealed class GachaListParam : Row
    {
        public long GachaId { get => Get<long>(); init => Put(value); }
        public long GachaCostGroupId { get => Get<long>(); init => Put(value); }
        public DateTime StartDate { get => Get<DateTime>(); init => Put(value); }
        public DateTime EndDate { get => Get<DateTime>(); init => Put(value); }
        public string TitleName { get => Get<string>(); init => Put(value); }
        public string BannerName { get => Get<string>(); init => Put(value); }
        public long ChargePointExchangeGroupId { get => Get<long>(); init => Put(value); }
        public long ChargePointItemId { get => Get<long>(); init => Put(value); }
        public int ChargePointCount { get => Get<int>(); init => Put(value); }
    }

    public sealed class GachaBonusItemListParam : Row
    {
        public long GachaId { get => Get<long>(); init => Put(value); }
        public int Type { get => Get<int>(); init => Put(value); }
        public long ItemId { get => Get<long>(); init => Put(value); }
        public long Count { get => Get<long>(); init => Put(value); }
    }

    public sealed class GachaCostListParam : Row
    {
        public long GachaCostId { get => Get<long>(); init => Put(value); }
        public long GachaCostGroupId { get => Get<long>(); init => Put(value); }
        public int Type { get => Get<int>(); init => Put(value); }
        public long ItemId { get => Get<long>(); init => Put(value); }
        public long Count { get => Get<long>(); init => Put(value); }
        public long GachaGroupId { get => Get<long>(); init => Put(value); }
        /// <summary>0: no limit.</summary>
        public int LimitType { get => Get<int>(); init => Put(value); }
        public bool IsStockLimited { get => Get<bool>(); init => Put(value); }
        public int StockCount { get => Get<int>(); init => Put(value); }
        public int DrawCount { get => Get<int>(); init => Put(value); }
    }
}
