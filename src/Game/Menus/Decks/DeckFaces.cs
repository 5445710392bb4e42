using Server.Common;

namespace Client.Scenes.Menus;

/// <summary>
/// The card that represents a deck: of its rarest ones, preferably one that no older deck shows.
/// Otherwise two decks of one Fold would look alike; and a new deck changes none of the others.
/// </summary>
public static class DeckFaces
{
    public static Dictionary<ModelDeck, ModelCard?> Of(IEnumerable<ModelDeck> decks)
    {
        var (faces, shown) = (new Dictionary<ModelDeck, ModelCard?>(), new HashSet<long>());
        foreach (var deck in decks.OrderBy(deck => deck.DeckId))
        {
            var face = deck.Cards.Where(card => card.Record != null).MaxBy(card => (card.Record!.Rarity, !shown.Contains(card.CardNameId), card.Record.Grade));
            if (face != null) shown.Add(face.CardNameId);
            faces[deck] = face;
        }

        return faces;
    }

    /// <summary>The deck's card as it appears in the list of all the player's decks.</summary>
    public static ModelCard? Of(ModelDeck deck) =>
        Of((gv.Instance?.UserDeckList ?? []).Select(own => own.DeckId == deck.DeckId ? deck : new ModelDeck(own))).GetValueOrDefault(deck) ?? deck.Best;
}
