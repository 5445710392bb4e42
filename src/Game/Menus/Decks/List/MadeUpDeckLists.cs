using Client.Scenes.Parcels;

namespace Client.Scenes.Menus;

internal static class MadeUpDeckLists
{
    [MadeUp("Decks for a fighter")]
    private static void ForFighter(StateStack s, IOpener from) =>
        Show(s, from, new(GameData.CharacterFightDeckTable!.Records[0], bondsLevel: 1, bondsPoint: 0, fightersGradeData: null));

    [MadeUp("Decks for a friend")]
    private static void ForFriend(StateStack s, IOpener from) => Show(s, from, new(DeckMode.FriendFight));

    [MadeUp("A deck lent for a story")]
    private static void Lent(StateStack s, IOpener from) => MenuStateDelegates.PushStateShowDeckOperationDialog(s, from, GameData.DeckTable!.Records[0].Id);

    private static void Show(StateStack s, IOpener from, DeckSelectParcel parcel) => LayerMenuDeckList.Open(s, from, parcel);
}
