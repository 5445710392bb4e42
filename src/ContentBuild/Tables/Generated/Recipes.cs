using Client.DataModel.Tables;
using Sixfold.Shared;

namespace Sixfold.ContentBuild.Tables;

/// <summary>Every prepared deck that has a description is recommended on the deck board.</summary>
public static class Recipes
{
    public static void Add(Rows rows, IEnumerable<DeckBlock> decks)
    {
        var cards = rows.Of<DeckItemRecord>().OrderBy(card => card.Id).ToLookup(card => card.GroupId);
        var prepared = rows.Of<DeckRecord>().ToDictionary(deck => deck.Id);
        foreach (var deck in decks.Where(deck => deck.Says != "" && prepared.ContainsKey(deck.Id)))
        {
            var (place, row, comment) = (new Place(deck.File, deck.Line), prepared[deck.Id], $"RECIPE_{deck.Id}_COMMENT");
            rows.Add(new TextRecord { Id = comment, ja = deck.Says }, place);
            rows.Add(new RecipeDataRecord
            {
                Id = deck.Id,
                NameId = row.NameId,
                CommentId = comment,
                Clan = (byte)row.ClanId,
                PlayMatId = row.MatId,
                SleeveId = row.SleeveId,
                ClanCharId = row.SkinId,
                GroupId = deck.Id,
                StartDate = Place.Always,
            }, place);
            foreach (var card in cards[deck.Id])
                rows.Add(new RecipeGroupDataRecord { Id = card.Id, GroupId = deck.Id, UnitId = card.UnitId, TriggerId = card.TriggerId }, place);
        }
    }
}
