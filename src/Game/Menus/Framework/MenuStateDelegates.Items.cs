using Client.DataModel.Tables;
using Client.Scenes.Parcels;

namespace Client.Scenes.Menus;

/// <summary>Things that a player gets, pays or looks at.</summary>
public static partial class MenuStateDelegates
{
    public static void PushStateShowItemDialog(StateStack s, SceneLayerBase? layer, ModelMenuBase model, List<ItemDialogRecord> records, string presetName, bool isBlackFrame, params object?[] argv) =>
        PushStateShowItemDialog(s, layer, model.LoadedLayerMap, model.ResultDialog, model.UICamera, records, model.GetItemKit(), model.MenuHeader, presetName, isBlackFrame, argv);

    public static void PushStateShowItemDialog(StateStack s, SceneLayerBase? layer, SceneLayerMap layerMap, ResultMenuDialog resultDialog, Camera? uiCamera, List<ItemDialogRecord> records, ItemKit? itemKit, UIMenuHeader? header, string presetName, bool isBlackFrame, params object?[] argv) => NotBuilt.Answer();

    public static void PushStateShowItemDialog(StateStack s, SceneLayerBase? layer, ModelMenuBase model, List<ItemDialogRecord> records, string titleText, string bodyText, DialogButtonId backKeyId, DialogButtonId closeId, bool isBlackFrame, params string[] buttonTexts) =>
        PushStateShowItemDialog(s, layer, model.LoadedLayerMap, model.ResultDialog, model.UICamera, records, model.GetItemKit(), model.MenuHeader, titleText, bodyText, backKeyId, closeId, isBlackFrame, buttonTexts);

    public static void PushStateShowItemDialog(StateStack s, SceneLayerBase? layer, SceneLayerMap layerMap, ResultMenuDialog resultDialog, Camera? uiCamera, List<ItemDialogRecord> records, ItemKit? itemKit, UIMenuHeader? header, string titleText, string bodyText, DialogButtonId backKeyId, DialogButtonId closeId, bool isBlackFrame, params string[] buttonTexts) => NotBuilt.Answer();

    public static void PushStateShowItemDetail(StateStack s, SceneLayerBase? layer, ModelMenuBase model, List<ItemDialogRecord> records, string presetName, bool isBlackFrame, params object?[] argv) =>
        PushStateShowItemDetail(s, layer, model.LoadedLayerMap, model.ResultDialog, model.UICamera, records, model.GetItemKit(), model.MenuHeader, presetName, isBlackFrame, argv);

    public static void PushStateShowItemDetail(StateStack s, SceneLayerBase? layer, SceneLayerMap layerMap, ResultMenuDialog resultDialog, Camera? uiCamera, List<ItemDialogRecord> records, ItemKit? itemKit, UIMenuHeader? header, string presetName, bool isBlackFrame, params object?[] argv) => NotBuilt.Answer();

    public static void PushStateShowItemDetail(StateStack s, SceneLayerBase? layer, ModelMenuBase model, List<ItemDialogRecord> records, UIMenuHeader? header, string titleText, string bodyText, DialogButtonId backKeyId, DialogButtonId closeId, bool isBlackFrame, params string[] buttonTexts) =>
        PushStateShowItemDetail(s, layer, model.LoadedLayerMap, model.ResultDialog, model.UICamera, records, model.GetItemKit(), header, titleText, bodyText, backKeyId, closeId, isBlackFrame, buttonTexts);

    public static void PushStateShowItemDetail(StateStack s, SceneLayerBase? layer, SceneLayerMap layerMap, ResultMenuDialog resultDialog, Camera? uiCamera, List<ItemDialogRecord> records, ItemKit? itemKit, UIMenuHeader? header, string titleText, string bodyText, DialogButtonId backKeyId, DialogButtonId closeId, bool isBlackFrame, params string[] buttonTexts) => NotBuilt.Answer();

    /// <summary>The detail that fits the thing: a card's, a board's, a supply's or the common one.</summary>
    public static void PushStateItemDetailCommonDisplay(StateStack s, SceneLayerBase? layer, ModelMenuBase model, long objectId, bool isBlackFrame) => PushStateItemDetailCommonDisplay(s, layer, model, new ModelItem(objectId, 1), isBlackFrame);
    public static void PushStateItemDetailCommonDisplay(StateStack s, SceneLayerBase? layer, ModelMenuBase model, int itemType, long objectId, bool isBlackFrame) => PushStateItemDetailCommonDisplay(s, layer, model, new ModelItem(itemType, objectId, 1), isBlackFrame);
    public static void PushStateItemDetailCommonDisplay(StateStack s, SceneLayerBase? layer, ModelMenuBase model, ModelItem item, bool isBlackFrame) =>
        PushStateItemDetailCommonDisplay(s, layer, model.LoadedLayerMap, model.ResultDialog, model.UICamera, model.GetItemKit(), model.MenuHeader, item, isBlackFrame);

    public static void PushStateItemDetailCommonDisplay(StateStack s, SceneLayerBase? layer, SceneLayerMap layerMap, ResultMenuDialog resultDialog, Camera? uiCamera, ItemKit? itemKit, UIMenuHeader? header, long objectId, bool isBlackFrame) =>
        PushStateItemDetailCommonDisplay(s, layer, layerMap, resultDialog, uiCamera, itemKit, header, new ModelItem(objectId, 1), isBlackFrame);

    public static void PushStateItemDetailCommonDisplay(StateStack s, SceneLayerBase? layer, SceneLayerMap layerMap, ResultMenuDialog resultDialog, Camera? uiCamera, ItemKit? itemKit, UIMenuHeader? header, int itemType, long objectId, bool isBlackFrame) =>
        PushStateItemDetailCommonDisplay(s, layer, layerMap, resultDialog, uiCamera, itemKit, header, new ModelItem(itemType, objectId, 1), isBlackFrame);

    public static void PushStateItemDetailCommonDisplay(StateStack s, SceneLayerBase? layer, SceneLayerMap layerMap, ResultMenuDialog resultDialog, Camera? uiCamera, ItemKit? itemKit, UIMenuHeader? header, ModelItem item, bool isBlackFrame) => NotBuilt.Answer();

    public static void PushStateShowSupplyDetail(StateStack s, SceneLayerBase? layer, SceneLayerMap layerMap, ResultMenuDialog resultDialog, Camera? uiCamera, ItemKit? itemKit, int itemType, long objectId, bool isBlack) =>
        PushStateShowSupplyDetail(s, layer, layerMap, resultDialog, uiCamera, itemKit, new ModelItem(itemType, objectId, 1), isBlack);

    public static void PushStateShowSupplyDetail(StateStack s, SceneLayerBase? layer, SceneLayerMap layerMap, ResultMenuDialog resultDialog, Camera? uiCamera, ItemKit? itemKit, ModelItem item, bool isBlack) => NotBuilt.Answer();
    public static void PushStateShowFightBgDetail(StateStack s, SceneLayerBase? layer, SceneLayerMap layerMap, ResultMenuDialog resultDialog, Camera? uiCamera, long fightBgId) => NotBuilt.Answer();
    public static void PushStateShowOpenTitleDetail(StateStack s, SceneLayerBase? layer, ModelMenuBase model, TitleNameRecord title, bool isBlack) => NotBuilt.Answer();

    public static void PushStateShowItemList(StateStack s, SceneLayerBase? layer, ModelMenuBase model, bool calledFromHomeMenu) => NotBuilt.Answer();
    public static void PushStateShowExchangeDialog(StateStack s, SceneLayerBase? layer, ModelMenuBase model, ItemExchangeParcel parcel) => NotBuilt.Answer();

    /// <summary>The chosen count stands in ResultDialogSelectId.</summary>
    public static void PushStateShowCountDialog(StateStack s, SceneLayerBase? layer, ModelMenuBase model, string presetName, CountDialogRecord record) => NotBuilt.Answer();
    public static void PushStateShowCountDialog(StateStack s, SceneLayerBase? layer, SceneLayerMap layerMap, ResultMenuDialog resultDialog, Camera? uiCamera, string titleText, string bodyText, CountDialogRecord record, DialogButtonId backKeyId, DialogButtonId closeId, params string[] buttonTexts) => NotBuilt.Answer();

    public static void PushStateShowShopTournamentEntryDialog(StateStack s, SceneLayerBase? layer, ModelMenuBase model, List<ItemDialogRecord> records, string titleText, string bodyText, DialogButtonId backKeyId, DialogButtonId closeId, params string[] buttonTexts) =>
        PushStateShowShopTournamentEntryDialog(s, layer, model.LoadedLayerMap, model.ResultDialog, model.UICamera, records, model.GetItemKit(), titleText, bodyText, backKeyId, closeId, buttonTexts);

    public static void PushStateShowShopTournamentEntryDialog(StateStack s, SceneLayerBase? layer, SceneLayerMap layerMap, ResultMenuDialog resultDialog, Camera? uiCamera, List<ItemDialogRecord> records, ItemKit? itemKit, string titleText, string bodyText, DialogButtonId backKeyId, DialogButtonId closeId, params string[] buttonTexts) => NotBuilt.Answer();
}
