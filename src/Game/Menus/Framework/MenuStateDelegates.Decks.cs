using Client.Scenes.Parcels;

namespace Client.Scenes.Menus;

/// <summary>Cards and decks.</summary>
public static partial class MenuStateDelegates
{
    /// <summary>The chosen deck's id stands in ResultDialogSelectId.</summary>
    public static void PushStateShowDeckList(StateStack s, SceneLayerBase? layer, ModelMenuBase model, DeckSelectParcel parcel) => NotBuilt.Answer();
    public static void PushStateShowDeckOperationDialog(StateStack s, SceneLayerBase? layer, ModelMenuBase model, long deckId) => NotBuilt.Answer();
    public static void PushStateShowDeckOperationDialog(StateStack s, SceneLayerBase? layer, ModelMenuBase model, DeckOperationDialogArgv argv) => NotBuilt.Answer();
    public static void PushStateShowDeckNoteDialog(StateStack s, SceneLayerBase? layer, ModelMenuBase model, DeckNoteDialogArgv argv) => PushStateShowDeckNoteDialog(s, layer, model.LoadedLayerMap, model.ResultDialog, model.UICamera, argv);
    public static void PushStateShowDeckNoteDialog(StateStack s, SceneLayerBase? layer, SceneLayerMap layerMap, ResultMenuDialog resultDialog, Camera? uiCamera, DeckNoteDialogArgv argv) => NotBuilt.Answer();

    public static void PushStateShowCardDetail(StateStack s, SceneLayerBase? layer, ModelMenuBase model, long cardId) => PushStateShowCardDetail(s, layer, model.LoadedLayerMap, model.ResultDialog, model.UICamera, model.GetItemKit(), model.MenuHeader, cardId);
    public static void PushStateShowCardDetail(StateStack s, SceneLayerBase? layer, ModelMenuBase model, ModelCard card) => PushStateShowCardDetail(s, layer, model.LoadedLayerMap, model.ResultDialog, model.UICamera, model.GetItemKit(), model.MenuHeader, card, true);
    public static void PushStateShowCardDetail(StateStack s, SceneLayerBase? layer, SceneLayerMap layerMap, ResultMenuDialog resultDialog, Camera? uiCamera, ItemKit? itemKit, UIMenuHeader? header, long cardId) => NotBuilt.Answer();
    public static void PushStateShowCardDetail(StateStack s, SceneLayerBase? layer, SceneLayerMap layerMap, ResultMenuDialog resultDialog, Camera? uiCamera, ItemKit? itemKit, UIMenuHeader? header, ModelCard card, bool fullScreen) => NotBuilt.Answer();
}
