using Client.Scenes.Parcels;

namespace Client.Scenes.Menus;

/// <summary>Cards and decks.</summary>
public static partial class MenuStateDelegates
{
    /// <summary>The chosen deck's id stands in ResultDialogSelectId.</summary>
    public static void PushStateShowDeckList(StateStack s, SceneLayerBase? layer, ModelMenuBase model, DeckSelectParcel parcel) =>
        PushStateAddSceneLayerSequence(s, layer, model.LoadedLayerMap, MenusBundle, "Menus_DeckList", false, false, model, parcel);

    /// <summary>From a screen that stays: the cover goes down over it, and up again when nobody chose a deck.</summary>
    public static void PushStateFadeToDeckList(StateStack s, SceneLayerBase layer, ModelMenuBase model, DeckSelectParcel parcel)
    {
        const float seconds = 0.15f;
        PushStateFadeIn(s, seconds);
        PushStateShowDeckList(s, layer, model, parcel);
        PushStateFadeOut(s, layer, seconds, isPullLayer: false);
    }

    public static void PushStateShowDeckOperationDialog(StateStack s, SceneLayerBase? layer, ModelMenuBase model, long deckId) =>
        PushStateShowDeckOperationDialog(s, layer, model, new DeckOperationDialogArgv(model.LoadedLayerMap, model.MenuHeader, deckId, model.GetItemKit(), new(model.LoadedLayerMap, model.GetItemKit())));

    public static void PushStateShowDeckOperationDialog(StateStack s, SceneLayerBase? layer, ModelMenuBase model, DeckOperationDialogArgv argv) =>
        PushStateAddSceneLayerSequence(s, layer, model.LoadedLayerMap, MenusBundle, "Menus_DeckOperationDialog", false, false, model.ResultDialog, model.UICamera, argv);

    public static void PushStateShowDeckNoteDialog(StateStack s, SceneLayerBase? layer, ModelMenuBase model, DeckNoteDialogArgv argv) => PushStateShowDeckNoteDialog(s, layer, model.LoadedLayerMap, model.ResultDialog, model.UICamera, argv);
    public static void PushStateShowDeckNoteDialog(StateStack s, SceneLayerBase? layer, SceneLayerMap layerMap, ResultMenuDialog resultDialog, Camera? uiCamera, DeckNoteDialogArgv argv) =>
        PushStateAddSceneLayerSequence(s, layer, layerMap, MenusBundle, "Menus_DeckNoteDialog", false, false, resultDialog, uiCamera, argv);

    public static void PushStateShowCardDetail(StateStack s, SceneLayerBase? layer, ModelMenuBase model, long cardId) => PushStateShowCardDetail(s, layer, model.LoadedLayerMap, model.ResultDialog, model.UICamera, model.GetItemKit(), model.MenuHeader, cardId);
    public static void PushStateShowCardDetail(StateStack s, SceneLayerBase? layer, ModelMenuBase model, ModelCard card) => PushStateShowCardDetail(s, layer, model.LoadedLayerMap, model.ResultDialog, model.UICamera, model.GetItemKit(), model.MenuHeader, card, true);
    public static void PushStateShowCardDetail(StateStack s, SceneLayerBase? layer, SceneLayerMap layerMap, ResultMenuDialog resultDialog, Camera? uiCamera, ItemKit? itemKit, UIMenuHeader? header, long cardId) =>
        PushStateShowCardDetail(s, layer, layerMap, resultDialog, uiCamera, itemKit, header, new ModelCard(cardId, 0, 1, false, true), true);

    public static void PushStateShowCardDetail(StateStack s, SceneLayerBase? layer, SceneLayerMap layerMap, ResultMenuDialog resultDialog, Camera? uiCamera, ItemKit? itemKit, UIMenuHeader? header, ModelCard card, bool fullScreen) =>
        PushStateAddSceneLayerSequence(s, layer, layerMap, MenusBundle, "Menus_CardDetail", false, true, resultDialog, uiCamera,
            new CardDetailArgv(layerMap, header, itemKit, fullScreen) { ModelCards = [card], SelectedCardId = card.Id });
}
