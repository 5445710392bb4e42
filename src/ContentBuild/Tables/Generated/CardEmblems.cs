using Client.DataModel.Tables;

namespace Sixfold.ContentBuild.Tables;

/// <summary>Every card has an emblem, for those who own three copies of it.</summary>
public static class CardEmblems
{
    private const int Copies = 3;
    /// <summary>An emblem's number is 80 followed by that of the card's picture.</summary>
    private const long First = 800000000000;
    private const string About = "EMBLEM_OF_CARD";

    public static void Add(Rows rows)
    {
        var known = rows.Of<EmblemRecord>().Select(emblem => emblem.Id).ToHashSet();
        var cards = rows.Of<UnitRecord>().Where(card => !card.IsSp && !known.Contains(First + card.Id / 10)).OrderBy(card => card.Id).ToArray();
        if (cards.Length == 0 || known.Count == 0) return;
        rows.Add(new TextRecord { Id = About, ja = "For three copies of the card." }, Place.Program);
        foreach (var card in cards)
        {
            var emblem = First + card.Id / 10;
            rows.Add(new EmblemRecord
            {
                Id = emblem,
                Type = (int)Shared.ItemType.Emblem,
                NameId = card.NameId,
                DescId = About,
                Rarity = card.Rarity,
                MaxPossession = 1,
                StartDate = Place.Always,
                EndDate = Place.Forever,
            }, rows.PlaceOf(card));
            rows.Add(new OpenEmblemRecord { Id = emblem, EmblemId = emblem, CardId = card.Id, Count = Copies, ClanId = card.ClanId }, rows.PlaceOf(card));
        }
    }
}
