using Client.DataModel.Tables;

namespace Sixfold.ContentBuild.Tables;

/// <summary>What packs draw from: every card, one group a rarity. Each pack has five cards of the usual odds and one that is at least rare.</summary>
public static class Packs
{
    private const int Usual = 1, Better = 2;
    private static readonly (int Lottery, int Cards)[] Parts = [(Usual, 5), (Better, 1)];
    /// <summary>Weights from common to the rarest.</summary>
    private static readonly Dictionary<int, int[]> Odds = new() { [Usual] = [700, 240, 50, 10], [Better] = [0, 750, 200, 50] };

    public static void Add(Rows rows)
    {
        var cards = rows.Of<UnitRecord>().Where(card => !card.IsSp && card.IsShowList && card.Rarity > 0).OrderBy(card => card.Id).ToArray();
        if (cards.Length == 0) return;
        for (var i = 0; i < cards.Length; i++)
            rows.Add(new LotteryRewardGroupRecord { Id = i + 1, LotteryRewardGroupId = cards[i].Rarity, Type = (int)Sixfold.Shared.ItemType.Card, UnitId = cards[i].Id, Count = 1 }, rows.PlaceOf(cards[i]));
        foreach (var (lottery, weights) in Odds)
            for (var rarity = 1; rarity <= weights.Length; rarity++)
                if (weights[rarity - 1] > 0 && Array.Exists(cards, card => card.Rarity == rarity))
                    rows.Add(new LotteryGroupRecord { Id = lottery * 10 + rarity, LotteryGroupId = lottery, LotteryRewardGroupId = rarity, Probability = weights[rarity - 1] }, Place.Program);
        foreach (var pack in rows.Of<GachaRecord>().ToArray())
            foreach (var (lottery, count) in Parts)
                rows.Add(new GachaDataGroupRecord { Id = pack.Id * 10 + lottery, GachaGroupId = pack.Id, LotteryGroupId = lottery, LotteryCount = count }, rows.PlaceOf(pack));
    }
}
