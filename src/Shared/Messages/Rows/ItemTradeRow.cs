namespace Nexa;

/// <summary>A change of what the player owns; spendings are negative.</summary>
public class ItemTradeRow : KeptRow
{
    public int TradeType { get => Get<int>(); init => Put(value); }
    /// <summary>Kind of thing, an <see cref="ItemType"/>.</summary>
    public int Type { get => Get<int>(); init => Put(value); }
    public long ObjectId { get => Get<long>(); init => Put(value); }
    public long Count { get => Get<long>(); init => Put(value); }
}
