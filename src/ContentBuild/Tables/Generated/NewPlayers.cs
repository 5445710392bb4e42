using Client.DataModel.Tables;

namespace Sixfold.ContentBuild.Tables;

/// <summary>The cards of new players and of newly opened clans.</summary>
public static class NewPlayers
{
    private const long FirstDeck = 1100;
    private const int Cards = 40;

    public static void Add(Rows rows)
    {
        var items = rows.Of<DeckItemRecord>().OrderBy(i => i.Id).ToLookup(i => i.GroupId);
        var decks = rows.Of<DeckRecord>().OrderBy(d => d.Id).Where(d => items[d.GroupId].Count() == Cards).ToArray();
        if (decks.FirstOrDefault(d => d.Id == FirstDeck) is { } first)
        {
            var cards = items[FirstDeck].ToArray();
            rows.Add(new DefaultDeckDataRecord
            {
                Id = 1,
                NameId = first.NameId,
                ClanId = first.ClanId,
                SkinId = first.SkinId,
                SleeveId = first.SleeveId,
                MatId = first.MatId,
                CardId = [.. cards.Select(c => c.UnitId)],
                Trigger = [.. cards.Skip(1).Select(c => (long)c.TriggerId)],
            }, rows.PlaceOf(first));
            var owned = cards.GroupBy(c => c.UnitId).Select(g => (Id: g.Key, Count: g.Count())).ToArray();
            for (var i = 0; i < owned.Length; i++)
                rows.Add(new DefaultCardDataRecord { Id = i + 1, UnitId = owned[i].Id, Count = owned[i].Count }, rows.PlaceOf(first));
        }

        // A clan comes with its first deck; a deck with a mind of its own is made to be beaten.
        foreach (var deck in decks.Where(d => d.AIAssetName == 0).DistinctBy(d => d.ClanId))
            rows.Add(new ClanFSDataRecord { Id = deck.Id, ClanId = deck.ClanId, CardId = [.. items[deck.GroupId].Select(i => i.UnitId)] }, rows.PlaceOf(deck));
    }
}
