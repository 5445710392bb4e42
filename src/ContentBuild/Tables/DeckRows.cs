using Client.DataModel.Tables;
using Sixfold.Shared;

namespace Sixfold.ContentBuild.Tables;

/// <summary>From the blocks of <c>content/decks/*.deck</c> to rows. The deck's number is also its group's.</summary>
public static class DeckRows
{
    private const int MostCopies = 99;

    public static void Write(DeckBlock deck, IReadOnlyDictionary<string, CardBlock> cards, Rows rows)
    {
        var place = new Place(deck.File, deck.Line);
        var name = $"DECK_NAME_{deck.Id}";
        rows.Add(new TextRecord { Id = name, ja = deck.Name }, place);
        rows.Add(new DeckRecord
        {
            Id = deck.Id,
            GroupId = deck.Id,
            NameId = name,
            ClanId = deck["clan"],
            AIAssetName = (int)deck["ai"],
            Rule = (byte)deck["rule"],
            SkinId = deck["skin"],
            SleeveId = deck["sleeve"],
            MatId = deck["ground"],
            TitleId = deck["title"],
            FighterNameId = deck["fighter"] == 0 ? "" : $"CHARACTER_{deck["fighter"]}_NAMEID",
        }, place);

        // The card that begins the fight has the lowest id.
        var number = 0;
        foreach (var (line, count, card, trigger) in deck.Cards.OrderBy(c => cards.GetValueOrDefault(c.Card)?.Number("grade") ?? 9))
        {
            if (!cards.TryGetValue(card, out var found))
                rows.Wrong(new Place(deck.File, line), new SourceFault($"there is no card '{card}'", card, cards.Keys));
            else
                for (var i = 0; i < Math.Min(count, MostCopies); i++)
                {
                    var item = new DeckItemRecord { Id = deck.Id * 100L + ++number, GroupId = deck.Id, UnitId = found.Id, TriggerId = (byte)trigger };
                    rows.Add(item, new(deck.File, line));
                }
        }
    }
}
