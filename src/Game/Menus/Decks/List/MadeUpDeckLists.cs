using Client.Scenes.Parcels;

namespace Client.Scenes.Menus;

internal static class MadeUpDeckLists
{
    [MadeUp("Decks for a fighter")]
    private static void ForFighter(StateStack s, SceneLayerBase from, ModelMenuBase m) =>
        Show(s, from, m, new(GameData.CharacterFightDeckTable!.Records[0], bondsLevel: 1, bondsPoint: 0, fightersGradeData: null));

    [MadeUp("Decks for a friend")]
    private static void ForFriend(StateStack s, SceneLayerBase from, ModelMenuBase m) => Show(s, from, m, new(DeckMode.FriendFight));

    [MadeUp("A deck lent for a story")]
    private static void Lent(StateStack s, SceneLayerBase from, ModelMenuBase m) => MenuStateDelegates.PushStateShowDeckOperationDialog(s, from, m, GameData.DeckTable!.Records[0].Id);

    private static void Show(StateStack s, SceneLayerBase from, ModelMenuBase m, DeckSelectParcel parcel) => MenuStateDelegates.PushStateShowDeckList(s, from, m, parcel);
}
