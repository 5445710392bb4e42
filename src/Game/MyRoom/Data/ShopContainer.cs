using Client.DataModel.Tables;
using Nexa;

namespace Client.Scenes.Menus;

/// <summary>What the furniture shop offers today, and the way to buy it.</summary>
public sealed class ShopContainer
{
    /// <summary>One purchase.</summary>
    public sealed class ContentForAPI
    {
        public long ShopId;
        public int PurchaseCount;
        public bool IsDiscount;
    }

    public sealed class Content
    {
        private int _stockCount;

        public long ShopId { get; init; }
        public FieldObjectData Data { get; init; } = new();
        public bool IsNew { get; init; }
        public DateTime StartDate { get; init; }
        public DateTime EndDate { get; init; }
        public long ConsumptionItemId { get; init; }
        public int ConsumptionItemType { get; init; }
        public int ConsumptionCount { get; init; }
        /// <summary>The price without a selection's discount.</summary>
        public int UsualPrice { get; init; }
        /// <summary>A selection's price is below the usual one.</summary>
        public bool IsDiscount { get; init; }
        public bool IsPickUp { get; init; }

        public MyRoomShopRecord? MyRoomShopRecord => GameData.MyRoomShopTable?[ShopId];
        public int InitialStockCount => MyRoomShopRecord?.StockCount ?? 0;
        public long PossesionCount => GameData.GetItemPossessionCount(Data.ResourceId);
        public long ConsumptionPossesionCount => GameData.GetItemPossessionCount(ConsumptionItemId, ConsumptionItemType);
        public int BuyableCount => ConsumptionCount <= 0 ? 0 : (int)Math.Min(ConsumptionPossesionCount / ConsumptionCount, StockCount);
        public bool CanPurchase => StockCount > 0;

        /// <summary>How many can still be bought: never more than the player may still own.</summary>
        public int StockCount { get => _stockCount = Limit(_stockCount); init => _stockCount = value; }

        public void SubStockCount(int count) => _stockCount -= count;

        private int Limit(int count) => (int)Math.Max(0, Math.Min(count, InitialStockCount - PossesionCount));
    }

    public List<Content> Contents { get; } = [];
    public List<Content> PickUpContents { get; } = [];

    public static BuyMyRoomItemResponse? BuyMyRoomItemResponse => GameData.Answer<BuyMyRoomItemResponse>();

    public IEnumerable<Content> GetList(FieldObjectType type) => Contents.Where(c => c.Data.Type == type);
    public IEnumerable<Content> GetListFromCategory(FurnitureCategory category) =>
        category == FurnitureCategory.PickUp ? PickUpContents : Contents.Where(c => c.Data.Category == category && !c.Data.IsCharacter);

    public void ClearContents()
    {
        Contents.Clear();
        PickUpContents.Clear();
    }

    public void PushStateGetMyRoomShopList(StateStack s) => s.Push(CoGetShopList(s));

    /// <summary>Buys a thing. <see cref="BuyMyRoomItemResponse"/> says whether it was bought.</summary>
    public void PushStateSend(StateStack s, Content content, int count)
    {
        GameData.RemoveApiResponse(GameData.ApiKeyOfBuyMyRoomItem);
        s.Push(MenuStateDelegates.CoRequest(s, level => SharedStateDelegates.PushStateRequestBuyMyRoomItem(
            level, new() { ShopId = content.ShopId, IsDiscount = content.IsDiscount, PurchaseCount = count })));
    }

    private IEnumerator CoGetShopList(StateStack s)
    {
        yield return MenuStateDelegates.CoRequest(s, SharedStateDelegates.PushStateRequestGetMyRoomShopList);
        Take(GameData.Answer<GetMyRoomShopListResponse>());
    }

    /// <summary>Takes the server's answer, whose last row comes first.</summary>
    public void Take(GetMyRoomShopListResponse? answer)
    {
        ClearContents();
        foreach (var row in answer?.MyRoomShopList ?? [])
            Contents.Insert(0, new()
            {
                ShopId = row.Id,
                Data = FieldObjectFactory.CreateData(row.FurnitureId),
                StockCount = row.StockCount,
                IsNew = row.IsNew,
                StartDate = row.StartDate,
                EndDate = row.EndDate,
                ConsumptionItemId = row.ConsumptionItemId,
                ConsumptionItemType = row.ConsumptionItemType,
                ConsumptionCount = row.ConsumptionCount,
            });
        foreach (var row in answer?.MyRoomPickUpList ?? [])
        {
            // A row that names no article has nothing to show.
            if (Contents.Find(c => c.ShopId == row.MyRoomShopId) is not { } usual) continue;
            var cheaper = row.ConsumptionCount < usual.ConsumptionCount;
            PickUpContents.Insert(0, new()
            {
                ShopId = row.MyRoomShopId,
                Data = new(usual.Data),
                IsNew = usual.IsNew && !cheaper,
                StartDate = row.StartDate,
                EndDate = row.EndDate,
                ConsumptionItemId = row.ConsumptionItemId,
                ConsumptionItemType = row.ConsumptionItemType,
                ConsumptionCount = row.ConsumptionCount,
                UsualPrice = usual.ConsumptionCount,
                IsDiscount = cheaper,
                IsPickUp = true,
                StockCount = row.StockCount,
            });
        }
    }
}
