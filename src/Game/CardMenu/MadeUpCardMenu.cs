using Client.Scenes.Parcels;

namespace Client.Scenes.Menus;

internal static class MadeUpCardMenu
{
    [MadeUp("CardMenu to the decks")] private static Parcel Decks() => new(new DeckSelectParcel(DeckMode.Construction));
    [MadeUp("CardMenu to a new deck")] private static Parcel NewDeck() => new(new ClanSelectParcel());
    [MadeUp("CardMenu to the board")] private static Parcel Board() => new(new DeckBBSParcel(LayerCardMenuDeckBBSTop.BBSMode.User, false));
    [MadeUp("CardMenu to the recommended decks")]
    private static Parcel Recommended() =>
        new(new DeckBBSParcel(LayerCardMenuDeckBBSTop.BBSMode.Recommended, false));
    [MadeUp("CardMenu to the cards")] private static Parcel Cards() => new(new CardListParcel());
}
