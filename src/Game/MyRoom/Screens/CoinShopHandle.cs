using Client.DataModel.Tables;
using Server.Common;

namespace Client.Scenes.Menus;

/// <summary>The room's two kinds of coins, by their item types.</summary>
public enum CoinType { Normal = 102, Premium = 105 }

/// <summary>Works out what coins cost in gems. They are exchanged in whole units.</summary>
public sealed class CoinShopHandle
{
    /// <summary>The usual coin, and the one that events bring.</summary>
    public static readonly long[] CoinItemIds = [102000000, 105000000];

    private readonly CurrencyRecord? _currency;
    private int _buyCount;

    /// <param name="coin">The coin that is wanted.</param>
    /// <param name="wanted">How many coins are missing: the count begins with enough for them.</param>
    public CoinShopHandle(CoinType coin, long wanted)
    {
        CoinId = CoinItemIds[coin == CoinType.Normal ? 0 : 1];
        _currency = GameData.CurrencyTable?[CoinId];
        Record = GameData.MyRoomCoinExchangeTable?.Records.Find(row => row.ItemId == CoinId);
        BuyCount = (int)MathF.Ceiling((float)wanted / ProductUnit);
    }

    public long CoinId { get; }
    public MyRoomCoinExchangeRecord? Record { get; }
    /// <summary>What the gems buy.</summary>
    public ModelItem ModelItemCoin => new(CoinId, BuyCount * ProductUnit);
    public ResultMenuDialog ResultDialog { get; } = new();
    public int UnitPrice => Record?.RequiredCount ?? 50;
    public int ProductUnit => Record is { Count: > 0 } ? Record.Count : 100;
    public int BuyCount { get => _buyCount; set => _buyCount = Math.Min(MaxBuyCount, Math.Max(0, value)); }

    /// <summary>How many units the gems can pay for and the purse can hold.</summary>
    public int MaxBuyCount =>
        GetCanMaxBuyCount(gv.Instance?.My?.TotalGem ?? 0, UnitPrice, GameData.GetItemPossessionCount(CoinId), _currency?.MaxPossession ?? 0, ProductUnit);

    public static int GetCanMaxBuyCount(long gems, int price, long owned, long limit, int unit) =>
        price <= 0 ? 0 : (int)Math.Max(0, Math.Min(gems / price, (limit - owned) / unit));
}
