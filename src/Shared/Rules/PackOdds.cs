namespace Sixfold.Shared;

/// <summary>Cards of a pack that are drawn by the same odds.</summary>
/// <param name="Group">The lottery's number: a column of the odds that players see.</param>
/// <param name="Count">How many cards.</param>
/// <param name="Chances">By card; they add up to 1.</param>
public sealed record PackPart(long Group, int Count, IReadOnlyDictionary<long, double> Chances)
{
    /// <summary>The card that a number from 0 to 1 draws.</summary>
    public long Draw(double at)
    {
        foreach (var (card, odds) in Chances)
            if ((at -= odds) < 0) return card;
        return Chances.Keys.Last();
    }
}

/// <summary>What comes out of a pack, and how likely that is. Whoever draws, and whoever tells players the odds, asks here: so both are the same.</summary>
public static class PackOdds
{
    public static PackPart[] Of(MasterData data, long pack) =>
        [.. data.Get<GachaDataGroupTable>().Records.Where(part => part.GachaGroupId == pack).Select(part => new PackPart(part.LotteryGroupId, part.LotteryCount, Chances(data, part.LotteryGroupId)))];

    private static Dictionary<long, double> Chances(MasterData data, long lottery)
    {
        var chances = new Dictionary<long, double>();
        var groups = data.Get<LotteryGroupTable>().Records.Where(row => row.LotteryGroupId == lottery).ToArray();
        var whole = (double)groups.Sum(group => group.Probability);
        foreach (var group in groups)
        {
            var cards = data.Get<LotteryRewardGroupTable>().Records.Where(row => row.LotteryRewardGroupId == group.LotteryRewardGroupId).ToArray();
            foreach (var card in cards) chances[card.UnitId] = chances.GetValueOrDefault(card.UnitId) + group.Probability / whole / cards.Length;
        }
        return chances;
    }
}
