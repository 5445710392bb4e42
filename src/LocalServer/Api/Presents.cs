namespace Sixfold.LocalServer.Api;

/// <summary>The letters that wait for the player, and what is in them.</summary>
internal static class Presents
{
    public static GetPresentListResponse GetPresentList(Call c) => new() { UserPresentList = Waiting<GetPresentListResponse.UserPresentListParam>(c) };

    public static GetReceivedPresentListResponse GetReceivedPresentList(Call c)
    {
        var letters = c.Doc<PostBox>().Received.AsEnumerable().Reverse();
        return new() { ReceivePresentList = [.. letters.Select(c.Row<GetReceivedPresentListResponse.ReceivePresentListParam>)] };
    }

    /// <summary>Takes letters out of the box. Those whose gifts don't fit stay.</summary>
    public static ReceivePresentResponse ReceivePresent(Call c, long[] PresentIds)
    {
        var asked = PresentIds.Distinct().Select(id => c.Letters.FirstOrDefault(letter => letter.Id == id)).OfType<Letter>().ToArray();
        if (asked.Length == 0) throw c.Refuse(ErrorCode.Not_Receive_Present);
        var (received, materials) = (new List<Letter>(), new List<ReceivePresentResponse.MaterialInfoParam>());
        foreach (var letter in asked)
        {
            var booked = c.Booked.Count;
            if (!c.Open(letter)) continue;
            received.Add(letter);
            // Beyond the fourth copy a card brings its materials instead.
            materials.AddRange(c.Booked.Skip(booked)
                .Where(trade => trade.ObjectId != letter.Item)
                .Select(trade => new ReceivePresentResponse.MaterialInfoParam { Type = trade.Type, ItemId = trade.ObjectId, Count = trade.Count }));
        }

        if (received.Count == 0) throw c.Refuse(ErrorCode.Over_Limit_Possession);
        return new()
        {
            UserPresentList = Waiting<ReceivePresentResponse.UserPresentListParam>(c),
            ReceivePresentList = [.. received.Select(c.Row<ReceivePresentResponse.ReceivePresentListParam>)],
            ReceiveCount = received.Count,
            IsOverCount = received.Count < asked.Length,
            MaterialInfo = [.. materials],
        };
    }

    /// <summary>Exchanges expired things: their replacements come by letter. Called at every visit home.</summary>
    public static CallAutoExchangeResponse CallAutoExchange(Call c)
    {
        if (!c.IsClockSure) return new();
        foreach (var row in c.Master.Get<AutoExchangeTable>().Records.Where(row => Periods.Date(row.EndDate) <= c.Now && row.CostCount > 0))
        {
            if (c.Owned(row.CostItemId) is not (var old and > 0)) continue;
            c.Pay(row.CostItemId, old);
            // An incomplete last set counts as a whole one.
            c.Send(Call.Wren, row.CaptionLocalizeId, row.ObtainItemId, (old + row.CostCount - 1) / row.CostCount * row.ObtainCount);
        }
        return new();
    }

    /// <summary>Sends a letter; with negative days it has expired already.</summary>
    [AccountWord] private static void Mail(Call c, long from, long item, long count, long days, string line) => c.Send(from, line, item, count, (int)days);

    /// <summary>The letters that wait, the newest first.</summary>
    private static T[] Waiting<T>(Call c) where T : PresentRow, new() => [.. c.Letters.Reverse().Select(c.Row<T>)];
}
