using System.Globalization;
using Client.DataModel.Tables;
using Sixfold.Shared;

namespace Sixfold.ContentBuild.Tables;

/// <summary>
/// The cards in a clan event's draw: those of its fighter's clan and those that fit into every
/// deck. Five with the usual odds, and one that is at least rare.
/// </summary>
public static class EventDraws
{
    private static readonly (int Number, int Cards, int[] Weights)[] Parts = [(1, 5, [640, 260, 80, 20]), (2, 1, [0, 700, 230, 70])];

    public static int Size => Parts.Sum(part => part.Cards);

    public static void Add(Rows rows)
    {
        var clans = rows.Of<CharacterRecord>().DistinctBy(who => who.Id).ToDictionary(who => who.Id, who => who.ClanId);
        foreach (var held in rows.Of<ClanEventRecord>().ToArray())
        {
            var place = rows.PlaceOf(held);
            if (rows.Of<ClanEventBannerRecord>().FirstOrDefault(banner => banner.EventId == held.Id) is not { } banner)
            {
                rows.Wrong(held, "a clan event needs a row of ClanEventBanner: it names its fighter");
                continue;
            }

            var clan = clans.GetValueOrDefault(banner.CharacterId);
            var cards = rows.Of<UnitRecord>()
                .Where(card => card is { IsShowList: true, Rarity: > 0, IsSp: false } && (card.ClanId == clan || card.ClanId == DeckRules.AnyClan))
                .OrderBy(card => card.Id).ToArray();
            var number = 0;
            foreach (var card in cards)
                rows.Add(new ClanEventLotteryRewardGroupRecord
                {
                    Id = held.Id * 1000 + ++number,
                    LotteryRewardGroupId = held.Id * 10 + card.Rarity,
                    UnitId = card.Id.ToString(CultureInfo.InvariantCulture),
                }, place);
            foreach (var (part, count, weights) in Parts)
            {
                var lottery = held.Id * 10 + part;
                rows.Add(
                    new ClanEventGachaGroupRecord { Id = lottery, GachaGroupId = held.GachaGroupId, LotteryGroupId = lottery, LotteryCount = count }, place);
                for (var rarity = 1; rarity <= weights.Length; rarity++)
                    if (weights[rarity - 1] > 0 && Array.Exists(cards, card => card.Rarity == rarity))
                        rows.Add(new ClanEventLotteryGroupRecord
                        {
                            Id = lottery * 10 + rarity,
                            LotteryGroupId = lottery,
                            LotteryRewardGroupId = held.Id * 10 + rarity,
                            Probability = weights[rarity - 1],
                        }, place);
            }
        }
    }
}
