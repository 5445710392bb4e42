namespace Sixfold.LocalServer.Api;

/// <summary>The stall: things for things.</summary>
internal static class Exchange
{
    public static GetExchangeListResponse GetExchangeList(Call c)
    {
        var open = c.Master.Get<PrizeExchangeTable>().Records.Where(row => IsOpen(c, row));
        return GetExchangeListResponse.Of([.. open.Select(row => (row, Stock(c, row)))], c.Master.Get<PrizeGroupTable>().Records);
    }

    /// <summary>A set is given even if some of it doesn't fit: that part comes by letter.</summary>
    public static ExchangeItemResponse ExchangeItem(Call c, long PrizeExchangeId, int Count)
    {
        var offer = c.Master.Get<PrizeExchangeTable>()[(int)PrizeExchangeId] is { } row && row.Id == PrizeExchangeId
            ? row
            : throw c.Refuse(ErrorCode.Not_Exist_Master);
        if (Count < 1 || !IsOpen(c, offer) || offer.StockCount != 0 && Count > Stock(c, offer)) throw c.Refuse(ErrorCode.Already_Finished_Event);
        var prizes = Prizes(c, offer).ToArray();
        if (prizes is [var only] && c.Room(only.PrizeItemId) < (long)only.PrizeCount * Count) throw c.Refuse(ErrorCode.Over_Limit_Possession);
        c.Pay(offer.RequiredItemId, offer.RequiredCount, Count);
        foreach (var prize in prizes) c.Give(prize.PrizeItemId, prize.PrizeCount, Count);
        var taken = Taken(c, offer);
        if (offer.StockCount != 0) taken[offer.Id] = taken.GetValueOrDefault(offer.Id) + Count;
        return new();
    }

    /// <summary>Exchanges old tickets for new ones. The client calls this by itself as long as there is something to exchange.</summary>
    public static ExchangePackTicketResponse ExchangePackTicket(Call c, long PackTicketExchangeId, int Count)
    {
        var row = c.Master.Get<PackTicketExchangeTable>()[PackTicketExchangeId];
        if (row is not { RequiredCount: > 0 } || Count < 1 || c.Room(row.PackTicketId) < Count) throw c.Refuse(ErrorCode.Not_Enough_Pack);
        c.Pay(row.RequiredItemId, row.RequiredCount, Count);
        c.Give(row.PackTicketId, 1, Count);
        return new();
    }

    private static IEnumerable<PrizeGroupRecord> Prizes(Call c, PrizeExchangeRecord offer) =>
        c.Master.Get<PrizeGroupTable>().Records.Where(prize => prize.PrizeGroupId == offer.PrizeGroupId);
    private static bool IsOpen(Call c, PrizeExchangeRecord offer) => Periods.Runs(offer.StartDate, offer.EndDate, c.Now);
    private static int Stock(Call c, PrizeExchangeRecord offer) => Math.Max(offer.StockCount - Taken(c, offer).GetValueOrDefault(offer.Id), 0);

    /// <summary>How often each offer was taken. An event's shelf is restocked each time the event returns.</summary>
    private static Dictionary<long, int> Taken(Call c, PrizeExchangeRecord offer) =>
        (c.Master.Get<CategoryIconTable>().Records.Exists(shelf => shelf.CategoryId == offer.CategoryId
            && shelf.TransitionScenes02.EndsWith("Event", StringComparison.Ordinal))
            ? c.Run<Exchanges>(offer.CategoryId, offer.StartDate) : c.Doc<Exchanges>()).Taken;
}
