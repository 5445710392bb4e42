namespace Sixfold.LocalServer.Api;

/// <summary>Packs: what is on sale, what comes out, and how likely that is. All three read the same tables.</summary>
internal static class Packs
{
    private const int MostAtOnce = 10;
    private const double Whole = 10000;

    public static GetGachaListResponse GetGachaList(Call c)
    {
        var packs = c.Master.Get<GachaTable>().Records.Where(pack => IsOnSale(c, pack)).ToArray();
        return new()
        {
            GachaList = [.. packs.Select(pack => new GetGachaListResponse.GachaListParam
            {
                GachaId = pack.Id,
                GachaCostGroupId = pack.GachaCostGroupId,
                StartDate = Periods.Date(pack.StartDate) ?? default,
                EndDate = Periods.Date(pack.EndDate) ?? default,
                TitleName = pack.TitleName,
                BannerName = pack.BannerName,
                ChargePointExchangeGroupId = pack.ChargePointExchangeGroupId,
                ChargePointItemId = pack.ChargePointItemId,
                ChargePointCount = pack.ChargePointCount,
            })],
            GachaCostList = [.. c.Master.Get<GachaCostTable>().Records.Where(cost => packs.Any(pack => pack.GachaCostGroupId == cost.GachaCostGroupId)).Select(cost => new GetGachaListResponse.GachaCostListParam
            {
                GachaCostId = cost.Id,
                GachaCostGroupId = cost.GachaCostGroupId,
                Type = (int)ItemKinds.Of(c.Master, cost.ItemId),
                ItemId = cost.ItemId,
                Count = cost.Count,
                GachaGroupId = cost.GachaGroupId,
                LimitType = cost.LimitType,
                IsStockLimited = cost.LimitType != 0,
                StockCount = Stock(c, cost),
                DrawCount = cost.DrawCount,
            })],
        };
    }

    public static DrawGachaResponse DrawGacha(Call c, long GachaId, long Count, long GachaCostId)
    {
        var cost = c.Master.Get<GachaCostTable>()[GachaCostId];
        if (c.Master.Get<GachaTable>()[GachaId] is not { } pack || cost?.GachaCostGroupId != pack.GachaCostGroupId || !IsOnSale(c, pack)) throw c.Refuse(ErrorCode.Already_Finished_Event);
        var most = cost.DrawCount == 0 ? MostAtOnce : cost.DrawCount;
        if (Count < 1 || Count > most || cost.LimitType != 0 && Count > Stock(c, cost)) throw c.Refuse(ErrorCode.Already_Finished_Event);
        c.Pay(cost.ItemId, cost.Count, Count);
        var bought = c.Today<TodaysDraws>().Bought;
        if (cost.LimitType != 0) bought[cost.Id] = bought.GetValueOrDefault(cost.Id) + (int)Count;
        if (pack.ChargePointItemId != 0) c.Give(pack.ChargePointItemId, pack.ChargePointCount, Count);

        // A price for a single purchase may bring several packs.
        var packs = cost.DrawCount == 1 ? Math.Max(cost.DisplayDrawCount, 1) : (int)Count;
        c.Did(Deed.OpenPack, packs);
        var (cards, news, materials) = (new List<long>(), new List<bool>(), new List<bool>());
        for (var i = 0; i < packs; i++)
            foreach (var card in Draw(c, GachaId))
            {
                cards.Add(card);
                news.Add(c.Owned(card) == 0);
                materials.Add(c.Give(card) == 0);
            }
        return new() { CardId = [.. cards], IsNew = [.. news], IsMaterial = [.. materials], IsSpPromotion = new bool[cards.Count] };
    }

    public static GetGachaProbabilityResponse GetGachaProbability(Call c, long GachaId)
    {
        if (c.Master.Get<GachaTable>()[GachaId] is not { } pack || !IsOnSale(c, pack)) throw c.Refuse(ErrorCode.Already_Finished_Event);
        var chances = (from part in Parts(c, GachaId)
                       let odds = Odds(c, part.LotteryGroupId)
                       from one in odds
                       let cards = Cards(c, one.LotteryRewardGroupId)
                       from card in cards
                       select (Group: part.LotteryGroupId, Card: card, Chance: Whole * one.Probability / odds.Sum(o => o.Probability) / cards.Length)).ToArray();
        return new()
        {
            GachaProbabilityList = [.. chances.GroupBy(chance => (chance.Group, c.Master.Get<UnitTable>()[chance.Card]!.Rarity)).Select(rarity =>
                new GetGachaProbabilityResponse.GachaProbabilityListParam { GachaGroupId = rarity.Key.Group, Rarity = rarity.Key.Rarity, Probability = Math.Round(rarity.Sum(chance => chance.Chance), 2) })],
            GachaCardProbabilityList = [.. chances.GroupBy(chance => (chance.Group, chance.Card)).Select(card =>
                new GetGachaProbabilityResponse.GachaCardProbabilityListParam { GachaGroupId = card.Key.Group, CardId = card.Key.Card, Probability = Math.Round(card.Sum(chance => chance.Chance), 2) })],
        };
    }

    /// <summary>The cards of one pack.</summary>
    private static IEnumerable<long> Draw(Call c, long pack)
    {
        foreach (var part in Parts(c, pack))
        {
            var odds = Odds(c, part.LotteryGroupId);
            for (var i = 0; i < part.LotteryCount; i++)
            {
                var cards = Cards(c, c.Chance.Draw(odds, one => one.Probability).LotteryRewardGroupId);
                yield return cards[c.Chance.Next(cards.Length)];
            }
        }
    }

    private static IEnumerable<GachaDataGroupRecord> Parts(Call c, long pack) => c.Master.Get<GachaDataGroupTable>().Records.Where(part => part.GachaGroupId == pack);
    private static LotteryGroupRecord[] Odds(Call c, long group) => [.. c.Master.Get<LotteryGroupTable>().Records.Where(row => row.LotteryGroupId == group)];
    private static long[] Cards(Call c, long group) => [.. c.Master.Get<LotteryRewardGroupTable>().Records.Where(row => row.LotteryRewardGroupId == group).Select(row => row.UnitId)];

    private static bool IsOnSale(Call c, GachaRecord pack) => Periods.Runs(pack.StartDate, pack.EndDate, c.Now);
    private static int Stock(Call c, GachaCostRecord cost) => cost.LimitType == 0 ? 0 : Math.Max(cost.LimitCount - c.Today<TodaysDraws>().Bought.GetValueOrDefault(cost.Id), 0);
}
