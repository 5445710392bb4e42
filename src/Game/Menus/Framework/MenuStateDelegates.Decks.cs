using Client.Scenes.Parcels;

namespace Client.Scenes.Menus;

/// <summary>Cards, decks and quests.</summary>
public static partial class MenuStateDelegates
{
    /// <summary>The answer's choice is the deck's id.</summary>
    public static Answer PushStateShowDeckList(StateStack s, IOpener from, DeckSelectParcel parcel) => LayerMenuDeckList.Open(s, from, parcel);

    /// <summary>From a screen that stays: the cover goes down over it, and up again when nobody chose a deck.</summary>
    public static Answer PushStateFadeToDeckList(StateStack s, IOpener from, DeckSelectParcel parcel)
    {
        const float seconds = 0.15f;
        PushStateFadeIn(s, seconds);
        var answer = PushStateShowDeckList(s, from, parcel);
        PushStateFadeOut(s, from.Opener.Layer, seconds, isPullLayer: false);
        return answer;
    }

    /// <summary>A prepared deck, for a story's fight.</summary>
    public static Answer PushStateShowDeckOperationDialog(StateStack s, IOpener from, long deckId)
    {
        var model = from.Opener.Model!;
        return LayerMenuDeckOperationDialog.Open(s, from, new(model.LoadedLayerMap, model.MenuHeader, deckId, model.GetItemKit(), new(model.LoadedLayerMap, model.GetItemKit())));
    }

    public static Answer PushStateShowDeckNoteDialog(StateStack s, IOpener from, DeckNoteDialogArgv argv) => LayerMenuDeckNoteDialog.Open(s, from, argv);

    public static Answer PushStateShowCardDetail(StateStack s, IOpener from, long cardId) => PushStateShowCardDetail(s, from, new ModelCard(cardId, 0, 1, false, true));
    public static Answer PushStateShowCardDetail(StateStack s, IOpener from, ModelCard card, bool fullScreen = true) => LayerMenuCardDetail.Open(s, from,
        new(from.Opener.Screens, from.Opener.Header, from.Opener.ItemKit, fullScreen) { ModelCards = [card], SelectedCardId = card.Id });

    public static Answer PushStateShowQuest(StateStack s, IOpener from) => LayerMenusQuest.Open(s, from);
}
