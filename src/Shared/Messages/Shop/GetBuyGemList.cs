using static Nexa.ErrorCode;

namespace Nexa;

[Refuses(Invalid_Birthday)]
public sealed record GetBuyGemListRequest : HttpRequest<GetBuyGemListResponse>;

public sealed class GetBuyGemListResponse : SuccessResponse
{
    public GemShopListParam[] GemShopList { get; set; }

    public sealed class GemShopListParam : Row
    {
        public long GemShopId { get => Get<long>(); init => Put(value); }
        public string ProductId { get => Get<string>(); init => Put(value); }
        public int ProductType { get => Get<int>(); init => Put(value); }
        public DateTime EndDate { get => Get<DateTime>(); init => Put(value); }
        public long PurchaseGroupId { get => Get<long>(); init => Put(value); }
        public int PriceType { get => Get<int>(); init => Put(value); }
        public int Price { get => Get<int>(); init => Put(value); }
        public int DisplayQuantity { get => Get<int>(); init => Put(value); }
        public int DisplayBonusQuantity { get => Get<int>(); init => Put(value); }
        public bool IsStockLimited { get => Get<bool>(); init => Put(value); }
        public int StockCount { get => Get<int>(); init => Put(value); }
        public bool IsStockResetMonthly { get => Get<bool>(); init => Put(value); }
        public string Name { get => Get<string>(); init => Put(value); }
        public string Description { get => Get<string>(); init => Put(value); }
        public int DayCount { get => Get<int>(); init => Put(value); }
        public int DailyFreeGemCount { get => Get<int>(); init => Put(value); }
    }
}
