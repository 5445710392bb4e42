using System.Globalization;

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

/// <summary>What comes out of a pack, and how likely that is. Draws and the odds shown to players both come from here, so they are the same.</summary>
public static class PackOdds
{
    public static PackPart[] Of(MasterData data, long pack) =>
    [
        .. from part in data.Get<GachaDataGroupTable>().Records
           where part.GachaGroupId == pack
           select new PackPart(part.LotteryGroupId, part.LotteryCount, Chances(
               from row in data.Get<LotteryGroupTable>().Records
               where row.LotteryGroupId == part.LotteryGroupId
               select (row.LotteryRewardGroupId, row.Probability),
               rewards => from row in data.Get<LotteryRewardGroupTable>().Records where row.LotteryRewardGroupId == rewards select row.UnitId)),
    ];

    /// <summary>The draw of a clan event.</summary>
    public static PackPart[] OfClanEvent(MasterData data, long eventId) =>
    [
        .. from part in data.Get<ClanEventGachaGroupTable>().Records
           where part.GachaGroupId == data.Get<ClanEventTable>()[eventId]?.GachaGroupId
           select new PackPart(part.LotteryGroupId, part.LotteryCount, Chances(
               from row in data.Get<ClanEventLotteryGroupTable>().Records
               where row.LotteryGroupId == part.LotteryGroupId
               select (row.LotteryRewardGroupId, row.Probability),
               rewards => from row in data.Get<ClanEventLotteryRewardGroupTable>().Records
                          where row.LotteryRewardGroupId == rewards
                          select long.Parse(row.UnitId, CultureInfo.InvariantCulture))),
    ];

    private static Dictionary<long, double> Chances(IEnumerable<(long Group, int Weight)> groups, Func<long, IEnumerable<long>> cardsOf)
    {
        var (chances, all) = (new Dictionary<long, double>(), groups.ToArray());
        var whole = (double)all.Sum(group => group.Weight);
        foreach (var (group, weight) in all)
        {
            var cards = cardsOf(group).ToArray();
            foreach (var card in cards) chances[card] = chances.GetValueOrDefault(card) + weight / whole / cards.Length;
        }

        return chances;
    }
}
