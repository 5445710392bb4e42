using Client.DataModel.Tables;
using Sixfold.Shared;

namespace Sixfold.Desktop;

/// <summary>
/// How many days a prepared deck takes: packs bring some of its cards, market coins buy the rarest, the others are crafted. All of it on average;
/// no owned cards are dissolved for it.
/// </summary>
internal sealed class DeckPrice(MasterData data, DaysIncome income, DeckRecord deck)
{
    private const int TooLong = 365, Rarest = 4;

    private readonly Dictionary<long, int> _missing = Missing(data, deck);

    public string Name { get; } = data.Get<TextTable>()[deck.NameId]?.ja ?? $"{deck.Id}";
    public long Clan => deck.ClanId;
    /// <summary>Cards that don't come with the Fold.</summary>
    public int Cards => _missing.Values.Sum();

    /// <summary>Days for the first deck, with what new players are given, and for a later one without.</summary>
    public int First => Days(Given());
    public int Next => Days([]);

    /// <summary>Packs per day, each at the best price.</summary>
    public static double Packs(MasterData data, DaysIncome income)
    {
        var prices = data.Get<GachaCostTable>().Records.Where(cost => cost.ItemId == DaysIncome.Gem)
            .Select(cost => (Each: (double)cost.Count / Math.Max(cost.DisplayDrawCount, 1), IsDaily: cost.LimitType != 0)).ToArray();
        var (gems, packs) = (income.Of(DaysIncome.Gem), income.Of(DaysIncome.Ticket));
        foreach (var (each, _) in prices.Where(price => price.IsDaily).OrderBy(price => price.Each))
        {
            var bought = Math.Min(1, gems / each);
            (gems, packs) = (gems - bought * each, packs + bought);
        }

        return packs + gems / prices.Where(price => !price.IsDaily).Min(price => price.Each);
    }

    private static Dictionary<long, int> Missing(MasterData data, DeckRecord deck)
    {
        var owned = (data.Get<ClanFSDataTable>().Records.Find(clan => clan.ClanId == deck.ClanId)?.CardId ?? []).GroupBy(card => card)
            .ToDictionary(card => card.Key, card => card.Count());
        return data.Get<DeckItemTable>().Records.Where(item => item.GroupId == deck.GroupId).GroupBy(item => item.UnitId)
            .Select(card => (card.Key, Count: card.Count() - owned.GetValueOrDefault(card.Key)))
            .Where(card => card.Count > 0).ToDictionary(card => card.Key, card => card.Count);
    }

    private Dictionary<long, double> Given() =>
        data.Get<DefaultItemDataTable>().Records.GroupBy(item => item.ItemId).ToDictionary(item => item.Key, item => (double)item.Sum(row => row.Count));

    private int Days(Dictionary<long, double> given)
    {
        var (packs, parts) = (Packs(data, income), PackOdds.Of(data, data.Get<GachaTable>().Records[0].Id));
        var drawn = _missing.Keys.ToDictionary(card => card, card => packs * parts.Sum(part => part.Count * part.Chances.GetValueOrDefault(card)));
        var coins = packs + income.Of(DaysIncome.MarketCoin);
        var wanted = data.Get<PrizeGroupTable>().Records.Where(prize => _missing.ContainsKey(prize.PrizeItemId))
            .Select(prize => prize.PrizeGroupId).ToHashSet();
        var price = data.Get<PrizeExchangeTable>().Records
            .Where(offer => offer.RequiredItemId == DaysIncome.MarketCoin && wanted.Contains(offer.PrizeGroupId))
            .Select(offer => (double)offer.RequiredCount).DefaultIfEmpty(double.MaxValue).Min();
        for (var day = 1; day < TooLong; day++)
        {
            var bought = Math.Floor(coins * day / price);
            var costs = new Dictionary<long, double>();
            foreach (var (card, count) in _missing)
            {
                var unit = data.Get<UnitTable>()[card]!;
                var made = Math.Max(0, count - drawn[card] * day);
                if (unit.Rarity == Rarest) (made, bought) = (Math.Max(0, made - bought), Math.Max(0, bought - made));
                if (made > 0) Add(costs, unit, made);
            }

            if (costs.All(cost => cost.Value <= given.GetValueOrDefault(cost.Key) + income.Of(cost.Key) * day)) return day;
        }

        return TooLong;
    }

    private void Add(Dictionary<long, double> costs, UnitRecord card, double made)
    {
        var craft = data.Get<CraftTable>().Records.Find(row => row.ClanId == card.ClanId && row.Rarity == card.Rarity && !row.SpCard);
        // Wanderers can't be crafted: packs bring them.
        if (craft == null) return;
        foreach (var (item, count) in new[] { (craft.ItemId1, craft.Count1), (craft.ItemId2, craft.Count2), (craft.ItemId3, craft.Count3) })
            if (item != 0) costs[item] = costs.GetValueOrDefault(item) + count * made;
    }
}
