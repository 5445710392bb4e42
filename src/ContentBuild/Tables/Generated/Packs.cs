using Client.DataModel.Tables;

namespace Sixfold.ContentBuild.Tables;

/// <summary>What packs draw from: every card, one group a rarity. Each pack has five cards of the usual odds and one that is at least rare.</summary>
public static class Packs
{
    private const int Usual = 1, Better = 2;
    /// <summary>The test of the opening looks for its cards in the groups 11011 to 11014.</summary>
    private const int Plain = 11010, Special = 11020;
    /// <summary>One in so many is a special print, if there is any of its rarity.</summary>
    private const int SpecialOneIn = 20;
    private static readonly (int Lottery, int Cards)[] Parts = [(Usual, 5), (Better, 1)];
    /// <summary>Weights from common to the rarest.</summary>
    private static readonly Dictionary<int, int[]> Odds = new() { [Usual] = [700, 240, 50, 10], [Better] = [0, 750, 200, 50] };

    public static void Add(Rows rows)
    {
        var cards = rows.Of<UnitRecord>().Where(card => card.IsShowList && card.Rarity > 0).OrderBy(card => card.Id).ToArray();
        if (cards.Length == 0) return;
        for (var i = 0; i < cards.Length; i++)
            rows.Add(new LotteryRewardGroupRecord { Id = i + 1, LotteryRewardGroupId = GroupOf(cards[i]), Type = (int)(cards[i].IsSp ? Shared.ItemType.SpCard : Shared.ItemType.Card), UnitId = cards[i].Id, Count = 1 }, rows.PlaceOf(cards[i]));
        var groups = cards.Select(GroupOf).ToHashSet();
        foreach (var (lottery, weights) in Odds)
            for (var rarity = 1; rarity <= weights.Length; rarity++)
            {
                var special = groups.Contains(Special + rarity) ? 1 : 0;
                Draw(lottery, Plain + rarity, weights[rarity - 1] * (SpecialOneIn - special));
                Draw(lottery, Special + rarity, weights[rarity - 1] * special);
            }
        foreach (var pack in rows.Of<GachaRecord>().ToArray())
        {
            rows.Add(new LotteryRarityGroupRecord { Id = pack.Id }, rows.PlaceOf(pack));
            foreach (var (lottery, count) in Parts)
                rows.Add(new GachaDataGroupRecord { Id = pack.Id * 10 + lottery, GachaGroupId = pack.Id, LotteryGroupId = lottery, LotteryCount = count }, rows.PlaceOf(pack));
        }

        void Draw(int lottery, long group, int weight)
        {
            if (weight > 0 && groups.Contains(group)) rows.Add(new LotteryGroupRecord { Id = lottery * 100_000 + group, LotteryGroupId = lottery, LotteryRewardGroupId = group, Probability = weight }, Place.Program);
        }
    }

    private static long GroupOf(UnitRecord card) => (card.IsSp ? Special : Plain) + card.Rarity;
}
