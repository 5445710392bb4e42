using System.Globalization;
using Client.DataModel.Tables;

namespace Sixfold.ContentBuild.Tables;

/// <summary>
/// What packs draw from: all cards, or those of the Fold whose number the pack's own ends with; one group per rarity. Each pack has five cards with the
/// usual odds and one that is at least rare.
/// </summary>
public static class Packs
{
    private const int Usual = 1, Better = 2;
    /// <summary>The developers' pack viewer looks for its cards in the groups 11011 to 11014. Those of a Fold have its number in front.</summary>
    private const int Plain = 11010, Special = 11020, OfFold = 100_000;
    private const int MostFilms = 1000;
    /// <summary>One card in so many is a special print, if its rarity has any.</summary>
    private const int SpecialOneIn = 20;
    private static readonly (int Lottery, int Cards)[] Parts = [(Usual, 5), (Better, 1)];
    /// <summary>Weights from common to the rarest.</summary>
    private static readonly Dictionary<int, int[]> Odds = new() { [Usual] = [700, 240, 50, 10], [Better] = [0, 750, 200, 50] };

    public static int Size => Parts.Sum(part => part.Cards);

    public static void Add(Rows rows)
    {
        var cards = rows.Of<UnitRecord>().Where(card => card.IsShowList && card.Rarity > 0).OrderBy(card => card.Id).ToArray();
        if (cards.Length == 0) return;
        var packs = rows.Of<GachaRecord>().ToArray();
        var folds = cards.Select(card => (long)card.ClanId).ToHashSet();
        foreach (var fold in packs.Select(FoldOf).Distinct().Order().ToArray())
            AddCards(rows, fold, [.. cards.Where(card => fold == 0 || card.ClanId == fold)]);
        foreach (var pack in packs)
        {
            rows.Add(new LotteryRarityGroupRecord { Id = pack.Id }, rows.PlaceOf(pack));
            AddFilms(rows, pack, cards.Where(card => card.Rarity == (byte)Rarity.RRR && !card.IsSp && (FoldOf(pack) == 0 || card.ClanId == FoldOf(pack))));
            foreach (var (lottery, count) in Parts)
                rows.Add(new GachaDataGroupRecord
                {
                    Id = pack.Id * 10 + lottery,
                    GachaGroupId = pack.Id,
                    LotteryGroupId = FoldOf(pack) * 10 + lottery,
                    LotteryCount = count,
                }, rows.PlaceOf(pack));
        }

        long FoldOf(GachaRecord pack) => folds.Contains(pack.Id % 100) ? pack.Id % 100 : 0;
    }

    /// <summary>Each of the rarest cards that a pack can contain has its film.</summary>
    private static void AddFilms(Rows rows, GachaRecord pack, IEnumerable<UnitRecord> cards)
    {
        pack.MovieGroup = pack.Id.ToString(CultureInfo.InvariantCulture);
        foreach (var (i, card) in cards.Index())
        {
            var film = new GachaMovieGroupRecord { Id = pack.Id * MostFilms + i, MovieGroupId = pack.Id, MovieId = card.CardIllustId, UnitId = card.Id };
            rows.Add(film, rows.PlaceOf(pack));
        }
    }

    private static void AddCards(Rows rows, long fold, UnitRecord[] cards)
    {
        // The first of the rarest cards is shown off: it is listed twice, so it comes twice as often.
        var shown = cards.FirstOrDefault(card => card is { Rarity: (byte)Rarity.RRR, IsSp: false });
        foreach (var (i, card) in (shown == null ? cards : cards.Append(shown)).Index())
        {
            var (id, group) = (fold * OfFold + i + 1, GroupOf(card));
            rows.Add(new LotteryRewardGroupRecord { Id = id, LotteryRewardGroupId = group, UnitId = card.Id, Pickup = card == shown }, rows.PlaceOf(card));
        }

        var groups = cards.Select(GroupOf).ToHashSet();
        foreach (var (lottery, weights) in Odds)
            for (var rarity = 1; rarity <= weights.Length; rarity++)
            {
                var special = groups.Contains(fold * OfFold + Special + rarity) ? 1 : 0;
                Draw(lottery, Plain + rarity, weights[rarity - 1] * (SpecialOneIn - special));
                Draw(lottery, Special + rarity, weights[rarity - 1] * special);
            }

        long GroupOf(UnitRecord card) => fold * OfFold + (card.IsSp ? Special : Plain) + card.Rarity;

        void Draw(int lottery, int kind, int weight)
        {
            var group = fold * OfFold + kind;
            if (weight <= 0 || !groups.Contains(group)) return;
            var (id, draw) = (lottery * OfFold * 100 + group, fold * 10 + lottery);
            rows.Add(new LotteryGroupRecord { Id = id, LotteryGroupId = draw, LotteryRewardGroupId = group, Probability = weight }, Place.Program);
        }
    }
}
