using Client.Scenes.Parcels;
using Plinth.Media.Middleware;

namespace Client.Scenes.Menus;

/// <summary>Cards, decks and quests.</summary>
public static partial class MenuStateDelegates
{
    /// <summary>The answer's choice is the deck's id.</summary>
    public static Answer PushStateShowDeckList(StateStack s, IOpener from, DeckSelectParcel parcel) => LayerMenuDeckList.Open(s, from, parcel);

    /// <summary>
    /// Opens the deck list for a fight against the computer, which begins there. The screen stays below the cover, and returns if there is no fight.
    /// </summary>
    public static void PushStateFight(StateStack s, IOpener from, DeckSelectParcel fight)
    {
        const float seconds = 0.15f;
        SoundManager.PlayCommon("select");
        PushStateFadeIn(s, seconds);
        PushStateShowDeckList(s, from, fight);
        PushStateFadeOut(s, from.Opener.Layer, seconds, isPullLayer: false);
    }

    /// <summary>Shows a prepared deck, for a story's fight.</summary>
    public static Answer PushStateShowDeckOperationDialog(StateStack s, IOpener from, long deckId)
    {
        var model = from.Opener.Model!;
        return LayerMenuDeckOperationDialog.Open(
            s, from, new(model.LoadedLayerMap, model.MenuHeader, deckId, model.GetItemKit(), new(model.LoadedLayerMap, model.GetItemKit())));
    }

    public static Answer PushStateShowDeckNoteDialog(StateStack s, IOpener from, DeckNoteDialogArgv argv) => LayerMenuDeckNoteDialog.Open(s, from, argv);

    public static Answer PushStateShowCardDetail(StateStack s, IOpener from, long cardId) =>
        PushStateShowCardDetail(s, from, new ModelCard(cardId, 0, 1, false, true));
    public static Answer PushStateShowCardDetail(StateStack s, IOpener from, ModelCard card, bool fullScreen = true) => LayerMenuCardDetail.Open(s, from,
        new(from.Opener.Screens, from.Opener.Header, from.Opener.ItemKit, fullScreen) { ModelCards = [card], SelectedCardId = card.Id });

    public static Answer PushStateShowQuest(StateStack s, IOpener from) => LayerMenusQuest.Open(s, from);
}
