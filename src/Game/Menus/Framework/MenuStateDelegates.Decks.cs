using Client.Scenes.Parcels;
using Plinth.Media.Middleware;

namespace Client.Scenes.Menus;

/// <summary>Cards, decks and quests.</summary>
public static partial class MenuStateDelegates
{
    /// <summary>
    /// Takes a deck for a fight that the caller begins. The usual deck answers at once, as the list would;
    /// the list opens when there is none, or the player wants another one.
    /// </summary>
    public static Answer PushStateTakeDeck(StateStack s, IOpener from, DeckSelectParcel fight, bool chooses)
    {
        if (chooses || UsualDeck.For(fight) is not { } deck) return PushStateShowDeckList(s, from, fight);
        var answer = new Answer();
        if (fight.DeckMode == DeckMode.StoryFight || !PushStateSeasonChange(s))
            answer.Take(new ResultMenuDialog { ResultDialogButtonId = DialogButtonId.Button2, ResultDialogSelectId = (int)deck.DeckId });
        return answer;
    }

    /// <summary>Begins a fight against the computer: with the usual deck at once, else from the list.</summary>
    public static void PushStateFight(StateStack s, IOpener from, DeckSelectParcel fight, bool chooses)
    {
        if (chooses || UsualDeck.For(fight) is not { } deck)
        {
            SoundManager.PlayCommon("select");
            PushStateFadeToDeckList(s, from, fight);
        }
        else if (!PushStateSeasonChange(s))
        {
            SoundManager.PlayCommon("decide_big");
            ComputerFight.PushStateBegin(s, from, fight, deck.DeckId);
        }
    }

    /// <summary>The answer's choice is the deck's id.</summary>
    public static Answer PushStateShowDeckList(StateStack s, IOpener from, DeckSelectParcel parcel) => LayerMenuDeckList.Open(s, from, parcel);

    /// <summary>Opens the list over a screen that stays: the cover goes down over it, and up again when nobody chose a deck.</summary>
    public static Answer PushStateFadeToDeckList(StateStack s, IOpener from, DeckSelectParcel parcel)
    {
        const float seconds = 0.15f;
        PushStateFadeIn(s, seconds);
        var answer = PushStateShowDeckList(s, from, parcel);
        PushStateFadeOut(s, from.Opener.Layer, seconds, isPullLayer: false);
        return answer;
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
