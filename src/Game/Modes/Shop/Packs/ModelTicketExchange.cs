using Client.DataModel.Tables;
using Server.Common;

namespace Client.Scenes.Menus;

/// <summary>A ticket that turns into another one, and how often the player can do that now.</summary>
public sealed class ModelTicketExchange(PackTicketExchangeRecord row)
{
    public PackTicketExchangeRecord PackTicketExchangeRecord { get; } = row;
    public PackRecord? AfterPackRecord { get; } = GameData.PackTable?[row.PackTicketId];
    public ModelItem AfterModelItem { get; } = new((int)gv.ItemType.Pack, row.PackTicketId, 1);
    public PackRecord? BeforPackRecord { get; } = GameData.PackTable?[row.RequiredItemId];
    public ModelItem BeforModelItem { get; } = new((int)gv.ItemType.Pack, row.RequiredItemId, 1);

    public int BeforPossessionCount => Held(BeforModelItem);
    public int AfterPossessionCount => Held(AfterModelItem);
    public long AfterCountUpToPossessionLimit => (AfterPackRecord?.MaxPossession ?? 0) - AfterPossessionCount;
    /// <summary>How many old tickets one new one takes.</summary>
    public int UseMaterialCount => unchecked((int)PackTicketExchangeRecord.RequiredCount);
    public int MaxExchangeCount => MaxCount(BeforPossessionCount, UseMaterialCount, unchecked((int)AfterCountUpToPossessionLimit));
    public bool CanExchange => MaxExchangeCount > 0;

    /// <param name="held">The player's old tickets.</param>
    /// <param name="price">How many old tickets a new one takes.</param>
    /// <param name="room">How many more new tickets the player may have.</param>
    public static int MaxCount(int held, int price, int room) => Math.Min(price == 0 ? 0 : held / price, room);

    private static int Held(ModelItem ticket) => unchecked((int)GameData.GetItemPossessionCount(ticket.ObjectId, ticket.TypeId));
}
