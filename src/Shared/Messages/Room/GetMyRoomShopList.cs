using static Nexa.ErrorCode;

namespace Nexa;

[Refuses(Not_Exist_Master)]
public sealed record GetMyRoomShopListRequest : HttpRequest<GetMyRoomShopListResponse>;

public sealed class GetMyRoomShopListResponse : SuccessResponse
{
    public MyRoomShopListParam[] MyRoomShopList { get; set; }
    public MyRoomPickUpListParam[] MyRoomPickUpList { get; set; }

    public sealed class MyRoomShopListParam : Row
    {
        public long Id { get => Get<long>(); init => Put(value); }
        public long FurnitureId { get => Get<long>(); init => Put(value); }
        public int Type { get => Get<int>(); init => Put(value); }
        public bool IsStockLimited { get => Get<bool>(); init => Put(value); }
        public int StockCount { get => Get<int>(); init => Put(value); }
        public DateTime StartDate { get => Get<DateTime>(); init => Put(value); }
        public DateTime EndDate { get => Get<DateTime>(); init => Put(value); }
        public bool IsNew { get => Get<bool>(); init => Put(value); }
        public long ConsumptionItemId { get => Get<long>(); init => Put(value); }
        public int ConsumptionItemType { get => Get<int>(); init => Put(value); }
        public int ConsumptionCount { get => Get<int>(); init => Put(value); }
    }

    public sealed class MyRoomPickUpListParam : Row
    {
        public long Id { get => Get<long>(); init => Put(value); }
        public long MyRoomShopId { get => Get<long>(); init => Put(value); }
        public bool IsStockLimited { get => Get<bool>(); init => Put(value); }
        public int StockCount { get => Get<int>(); init => Put(value); }
        public DateTime StartDate { get => Get<DateTime>(); init => Put(value); }
        public DateTime EndDate { get => Get<DateTime>(); init => Put(value); }
        public long ConsumptionItemId { get => Get<long>(); init => Put(value); }
        public int ConsumptionItemType { get => Get<int>(); init => Put(value); }
        public int ConsumptionCount { get => Get<int>(); init => Put(value); }
    }
}
