using Client.DataModel.Tables;

namespace Sixfold.ContentBuild.Tables;

/// <summary>Bad luck has an end: each pack brings a market coin, and a fixed number of them buys any of the rarest cards.</summary>
public static class Stall
{
    private const int FirstOffer = 1001, Coins = 25, MarketCoins = 1;
    private const long MarketCoin = 500000101;
    private const byte Rarest = 4;

    public static void Add(Rows rows)
    {
        if (!rows.Of<PrizeExchangeRecord>().Any()) return;
        var offer = FirstOffer;
        foreach (var card in rows.Of<UnitRecord>().Where(card => card.Rarity == Rarest && card.IsShowList && !card.IsSp).OrderBy(card => card.Id).ToArray())
        {
            rows.Add(new PrizeGroupRecord { Id = offer, PrizeGroupId = offer, PrizeItemId = card.Id, PrizeCount = 1 }, rows.PlaceOf(card));
            rows.Add(new PrizeExchangeRecord
            {
                Id = offer,
                PrizeGroupId = offer,
                RequiredItemId = MarketCoin,
                RequiredCount = Coins,
                StartDate = card.StartDate,
                EndDate = Place.Forever,
                CategoryId = MarketCoins,
            }, rows.PlaceOf(card));
            offer++;
        }
    }
}
