namespace Sixfold.LocalServer.Api;

/// <summary>Packs: what is on sale, what comes out, and how likely that is. All three read the same tables.</summary>
internal static class Packs
{
    private const int MostAtOnce = 10;
    private const double Whole = 10000;

    public static GetGachaListResponse GetGachaList(Call c)
    {
        var packs = c.Master.Get<GachaTable>().Records.Where(pack => IsOnSale(c, pack)).ToArray();
        var costs = c.Master.Get<GachaCostTable>().Records.Where(cost => packs.Any(pack => pack.GachaCostGroupId == cost.GachaCostGroupId));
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
            GachaCostList = [.. costs.Select(cost => new GetGachaListResponse.GachaCostListParam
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
        if (c.Master.Get<GachaTable>()[GachaId] is not { } pack || cost?.GachaCostGroupId != pack.GachaCostGroupId || !IsOnSale(c, pack))
            throw c.Refuse(ErrorCode.Already_Finished_Event);
        var most = cost.DrawCount == 0 ? MostAtOnce : cost.DrawCount;
        if (Count < 1 || Count > most || cost.LimitType != 0 && Count > Stock(c, cost)) throw c.Refuse(ErrorCode.Already_Finished_Event);
        c.Pay(cost.ItemId, cost.Count, Count);
        var bought = c.Today<TodaysDraws>().Bought;
        if (cost.LimitType != 0) bought[cost.Id] = bought.GetValueOrDefault(cost.Id) + (int)Count;

        // A single purchase may bring several packs.
        var packs = cost.DrawCount == 1 ? Math.Max(cost.DisplayDrawCount, 1) : (int)Count;
        if (pack.ChargePointItemId != 0) c.Give(pack.ChargePointItemId, pack.ChargePointCount, packs);
        c.Did(Deed.OpenPack, packs);
        var (cards, news, materials) = Draw(c, PackOdds.Of(c.Master, GachaId), packs);
        return new() { CardId = cards, IsNew = news, IsMaterial = materials, IsSpPromotion = new bool[cards.Length] };
    }

    /// <summary>Draws and gives the cards of some packs. A fifth copy becomes materials.</summary>
    public static (long[] Cards, bool[] News, bool[] Materials) Draw(Call c, PackPart[] parts, int packs)
    {
        long[] cards = [.. Enumerable.Range(0, packs).SelectMany(_ => parts)
            .SelectMany(part => Enumerable.Range(0, part.Count).Select(_ => part.Draw(c.Chance.NextDouble())))];
        var (news, materials) = (new List<bool>(), new List<bool>());
        foreach (var card in cards)
        {
            news.Add(c.Owned(card) == 0);
            materials.Add(c.Give(card) == 0);
        }

        return (cards, [.. news], [.. materials]);
    }

    public static GetGachaProbabilityResponse GetGachaProbability(Call c, long GachaId)
    {
        if (c.Master.Get<GachaTable>()[GachaId] is not { } pack || !IsOnSale(c, pack)) throw c.Refuse(ErrorCode.Already_Finished_Event);
        var (rarities, cards) = Odds<
            GetGachaProbabilityResponse.GachaProbabilityListParam, GetGachaProbabilityResponse.GachaCardProbabilityListParam>(
            c, PackOdds.Of(c.Master, GachaId));
        return new() { GachaProbabilityList = rarities, GachaCardProbabilityList = cards };
    }

    /// <summary>The odds for the calls of packs and of a clan event's draw, which use different classes for the same rows.</summary>
    public static (TRarity[] Rarities, TCard[] Cards) Odds<TRarity, TCard>(Call c, PackPart[] parts)
        where TRarity : RarityChanceRow, new() where TCard : CardChanceRow, new()
    {
        var chances = parts.SelectMany(part => part.Chances.Select(chance => (part.Group, Card: chance.Key, Chance: Whole * chance.Value))).ToArray();
        var rarities = chances.GroupBy(chance => (chance.Group, c.Master.Get<UnitTable>()[chance.Card]!.Rarity));
        return (
            [.. rarities.Select(rarity => new TRarity
            {
                GachaGroupId = rarity.Key.Group,
                Rarity = rarity.Key.Rarity,
                Probability = Math.Round(rarity.Sum(chance => chance.Chance), 2),
            })],
            [.. chances.Select(card => new TCard { GachaGroupId = card.Group, CardId = card.Card, Probability = Math.Round(card.Chance, 2) })]);
    }

    private static bool IsOnSale(Call c, GachaRecord pack) => Periods.Runs(pack.StartDate, pack.EndDate, c.Now);
    private static int Stock(Call c, GachaCostRecord cost) =>
        cost.LimitType == 0 ? 0 : Math.Max(cost.LimitCount - c.Today<TodaysDraws>().Bought.GetValueOrDefault(cost.Id), 0);
}
