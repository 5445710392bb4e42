using Client.DataModel.Tables;
using Client.Scenes.Parcels;
using Server.Common;

namespace Client.Scenes.Menus;

/// <summary>Things that a player gets, pays or looks at.</summary>
public static partial class MenuStateDelegates
{
    public static void PushStateShowItemDialog(StateStack s, SceneLayerBase? layer, ModelMenuBase model, List<ItemDialogRecord> records, string presetName, bool isBlackFrame, params object?[] argv) =>
        PushStateShowItemDialog(s, layer, model.LoadedLayerMap, model.ResultDialog, model.UICamera, records, model.GetItemKit(), model.MenuHeader, presetName, isBlackFrame, argv);

    public static void PushStateShowItemDialog(StateStack s, SceneLayerBase? layer, SceneLayerMap layerMap, ResultMenuDialog resultDialog, Camera? uiCamera, List<ItemDialogRecord> records, ItemKit? itemKit, UIMenuHeader? header, string presetName, bool isBlackFrame, params object?[] argv)
    {
        if (Preset(presetName, resultDialog) is not { } preset) return;
        PushStateShowItemDialog(s, layer, layerMap, resultDialog, uiCamera, records, itemKit, header, string.Format(preset.Caption, argv), string.Format(preset.Description, argv),
            (DialogButtonId)preset.BackId, (DialogButtonId)preset.CloseId, isBlackFrame, preset.ShownButtons);
    }

    public static void PushStateShowItemDialog(StateStack s, SceneLayerBase? layer, ModelMenuBase model, List<ItemDialogRecord> records, string titleText, string bodyText, DialogButtonId backKeyId, DialogButtonId closeId, bool isBlackFrame, params string[] buttonTexts) =>
        PushStateShowItemDialog(s, layer, model.LoadedLayerMap, model.ResultDialog, model.UICamera, records, model.GetItemKit(), model.MenuHeader, titleText, bodyText, backKeyId, closeId, isBlackFrame, buttonTexts);

    public static void PushStateShowItemDialog(StateStack s, SceneLayerBase? layer, SceneLayerMap layerMap, ResultMenuDialog resultDialog, Camera? uiCamera, List<ItemDialogRecord> records, ItemKit? itemKit, UIMenuHeader? header, string titleText, string bodyText, DialogButtonId backKeyId, DialogButtonId closeId, bool isBlackFrame, params string[] buttonTexts) =>
        PushStateShowItems(s, layer, layerMap, "Menus_ItemDialog", resultDialog, uiCamera, records, itemKit, header, titleText, bodyText, backKeyId, closeId, isBlackFrame, buttonTexts);

    public static void PushStateShowItemDetail(StateStack s, SceneLayerBase? layer, ModelMenuBase model, List<ItemDialogRecord> records, string presetName, bool isBlackFrame, params object?[] argv) =>
        PushStateShowItemDetail(s, layer, model.LoadedLayerMap, model.ResultDialog, model.UICamera, records, model.GetItemKit(), model.MenuHeader, presetName, isBlackFrame, argv);

    public static void PushStateShowItemDetail(StateStack s, SceneLayerBase? layer, SceneLayerMap layerMap, ResultMenuDialog resultDialog, Camera? uiCamera, List<ItemDialogRecord> records, ItemKit? itemKit, UIMenuHeader? header, string presetName, bool isBlackFrame, params object?[] argv)
    {
        if (Preset(presetName, resultDialog) is not { } preset) return;
        PushStateShowItemDetail(s, layer, layerMap, resultDialog, uiCamera, records, itemKit, header, string.Format(preset.Caption, argv), string.Format(preset.Description, argv),
            (DialogButtonId)preset.BackId, (DialogButtonId)preset.CloseId, isBlackFrame, preset.ShownButtons);
    }

    public static void PushStateShowItemDetail(StateStack s, SceneLayerBase? layer, ModelMenuBase model, List<ItemDialogRecord> records, UIMenuHeader? header, string titleText, string bodyText, DialogButtonId backKeyId, DialogButtonId closeId, bool isBlackFrame, params string[] buttonTexts) =>
        PushStateShowItemDetail(s, layer, model.LoadedLayerMap, model.ResultDialog, model.UICamera, records, model.GetItemKit(), header, titleText, bodyText, backKeyId, closeId, isBlackFrame, buttonTexts);

    public static void PushStateShowItemDetail(StateStack s, SceneLayerBase? layer, SceneLayerMap layerMap, ResultMenuDialog resultDialog, Camera? uiCamera, List<ItemDialogRecord> records, ItemKit? itemKit, UIMenuHeader? header, string titleText, string bodyText, DialogButtonId backKeyId, DialogButtonId closeId, bool isBlackFrame, params string[] buttonTexts) =>
        PushStateShowItems(s, layer, layerMap, "Menus_ItemDetail", resultDialog, uiCamera, records, itemKit, header, titleText, bodyText, backKeyId, closeId, isBlackFrame, buttonTexts);

    private static void PushStateShowItems(StateStack s, SceneLayerBase? layer, SceneLayerMap layerMap, string scene, ResultMenuDialog resultDialog, Camera? uiCamera, List<ItemDialogRecord> records, ItemKit? itemKit, UIMenuHeader? header, string titleText, string bodyText, DialogButtonId backKeyId, DialogButtonId closeId, bool isBlackFrame, string[] buttonTexts) =>
        PushStateAddSceneLayerSequence(s, layer, layerMap, MenusBundle, scene, InFrame(scene, isBlackFrame), true, true,
            resultDialog, uiCamera, records, layerMap, itemKit, header, titleText, bodyText, backKeyId, closeId, isBlackFrame, buttonTexts);

    /// <summary>The detail that fits the thing: a card's, a board's, a supply's or the common one.</summary>
    public static void PushStateItemDetailCommonDisplay(StateStack s, SceneLayerBase? layer, ModelMenuBase model, long objectId, bool isBlackFrame) => PushStateItemDetailCommonDisplay(s, layer, model, new ModelItem(objectId, 1), isBlackFrame);
    public static void PushStateItemDetailCommonDisplay(StateStack s, SceneLayerBase? layer, ModelMenuBase model, int itemType, long objectId, bool isBlackFrame) => PushStateItemDetailCommonDisplay(s, layer, model, new ModelItem(itemType, objectId, 1), isBlackFrame);
    public static void PushStateItemDetailCommonDisplay(StateStack s, SceneLayerBase? layer, ModelMenuBase model, ModelItem item, bool isBlackFrame) =>
        PushStateItemDetailCommonDisplay(s, layer, model.LoadedLayerMap, model.ResultDialog, model.UICamera, model.GetItemKit(), model.MenuHeader, item, isBlackFrame);

    public static void PushStateItemDetailCommonDisplay(StateStack s, SceneLayerBase? layer, SceneLayerMap layerMap, ResultMenuDialog resultDialog, Camera? uiCamera, ItemKit? itemKit, UIMenuHeader? header, long objectId, bool isBlackFrame) =>
        PushStateItemDetailCommonDisplay(s, layer, layerMap, resultDialog, uiCamera, itemKit, header, new ModelItem(objectId, 1), isBlackFrame);

    public static void PushStateItemDetailCommonDisplay(StateStack s, SceneLayerBase? layer, SceneLayerMap layerMap, ResultMenuDialog resultDialog, Camera? uiCamera, ItemKit? itemKit, UIMenuHeader? header, int itemType, long objectId, bool isBlackFrame) =>
        PushStateItemDetailCommonDisplay(s, layer, layerMap, resultDialog, uiCamera, itemKit, header, new ModelItem(itemType, objectId, 1), isBlackFrame);

    public static void PushStateItemDetailCommonDisplay(StateStack s, SceneLayerBase? layer, SceneLayerMap layerMap, ResultMenuDialog resultDialog, Camera? uiCamera, ItemKit? itemKit, UIMenuHeader? header, ModelItem item, bool isBlackFrame)
    {
        switch ((gv.ItemType)item.TypeId)
        {
            case gv.ItemType.FightBg:
                PushStateShowFightBgDetail(s, layer, layerMap, resultDialog, uiCamera, item.ObjectId);
                break;
            case gv.ItemType.Sleeve or gv.ItemType.FightSkin or gv.ItemType.HomeSkin:
                PushStateShowSupplyDetail(s, layer, layerMap, resultDialog, uiCamera, itemKit, item, isBlack: false);
                break;
            case gv.ItemType.Card or gv.ItemType.SpCard:
                PushStateShowCardDetail(s, layer, layerMap, resultDialog, uiCamera, itemKit, header, item.ObjectId);
                break;
            default:
                PushStateShowItemDetail(s, layer, layerMap, resultDialog, uiCamera, [new(item)], itemKit, header, "MENUS_ITEM_DETAIL", isBlackFrame, item.Description);
                break;
        }
    }

    public static void PushStateShowSupplyDetail(StateStack s, SceneLayerBase? layer, SceneLayerMap layerMap, ResultMenuDialog resultDialog, Camera? uiCamera, ItemKit? itemKit, int itemType, long objectId, bool isBlack) =>
        PushStateShowSupplyDetail(s, layer, layerMap, resultDialog, uiCamera, itemKit, new ModelItem(itemType, objectId, 1), isBlack);

    public static void PushStateShowSupplyDetail(StateStack s, SceneLayerBase? layer, SceneLayerMap layerMap, ResultMenuDialog resultDialog, Camera? uiCamera, ItemKit? itemKit, ModelItem item, bool isBlack) =>
        PushStateAddSceneLayerSequence(s, layer, layerMap, MenusBundle, "Menus_SupplyDetail", InFrame("Menus_SupplyDetail", isBlack), true, true, resultDialog, uiCamera, itemKit, item);

    public static void PushStateShowFightBgDetail(StateStack s, SceneLayerBase? layer, SceneLayerMap layerMap, ResultMenuDialog resultDialog, Camera? uiCamera, long fightBgId) =>
        PushStateAddSceneLayerSequence(s, layer, layerMap, MenusBundle, "Menus_FightBGDetail", true, true, resultDialog, uiCamera, new FightBGDetailParcel(fightBgId));

    public static void PushStateShowOpenTitleDetail(StateStack s, SceneLayerBase? layer, ModelMenuBase model, TitleNameRecord title, bool isBlack) =>
        PushStateShowItemDetail(s, layer, model, [new(new ModelItem(title.Type, title.Id, 1))], "PROFILE_TITLE_OPEN_DETAIL", isBlack, GameData.GetLocalizedText(title.DescId));

    public static void PushStateShowItemList(StateStack s, SceneLayerBase? layer, ModelMenuBase model, bool calledFromHomeMenu) =>
        PushStateAddSceneLayerSequence(s, layer, model.LoadedLayerMap, "scenes/home", "Home_ItemList", false, false, model, calledFromHomeMenu);

    public static void PushStateShowExchangeDialog(StateStack s, SceneLayerBase? layer, ModelMenuBase model, ItemExchangeParcel parcel) =>
        PushStateAddSceneLayerSequence(s, layer, model.LoadedLayerMap, MenusBundle, "Menus_ExchangeDialog", true, true, model, parcel);

    /// <summary>The chosen count stands in ResultDialogSelectId.</summary>
    public static void PushStateShowCountDialog(StateStack s, SceneLayerBase? layer, ModelMenuBase model, string presetName, CountDialogRecord record)
    {
        if (Preset(presetName, model.ResultDialog) is not { } preset) return;
        PushStateShowCountDialog(s, layer, model.LoadedLayerMap, model.ResultDialog, model.UICamera, preset.Caption, preset.Description, record,
            (DialogButtonId)preset.BackId, (DialogButtonId)preset.CloseId, preset.ShownButtons);
    }

    public static void PushStateShowCountDialog(StateStack s, SceneLayerBase? layer, SceneLayerMap layerMap, ResultMenuDialog resultDialog, Camera? uiCamera, string titleText, string bodyText, CountDialogRecord record, DialogButtonId backKeyId, DialogButtonId closeId, params string[] buttonTexts) =>
        PushStateAddSceneLayerSequence(s, layer, layerMap, MenusBundle, "Menus_CountDialog", true, true, resultDialog, uiCamera, titleText, bodyText, record, backKeyId, closeId, buttonTexts);

    public static void PushStateShowShopTournamentEntryDialog(StateStack s, SceneLayerBase? layer, ModelMenuBase model, List<ItemDialogRecord> records, string titleText, string bodyText, DialogButtonId backKeyId, DialogButtonId closeId, params string[] buttonTexts) =>
        PushStateShowShopTournamentEntryDialog(s, layer, model.LoadedLayerMap, model.ResultDialog, model.UICamera, records, model.GetItemKit(), titleText, bodyText, backKeyId, closeId, buttonTexts);

    public static void PushStateShowShopTournamentEntryDialog(StateStack s, SceneLayerBase? layer, SceneLayerMap layerMap, ResultMenuDialog resultDialog, Camera? uiCamera, List<ItemDialogRecord> records, ItemKit? itemKit, string titleText, string bodyText, DialogButtonId backKeyId, DialogButtonId closeId, params string[] buttonTexts) =>
        PushStateAddSceneLayerSequence(s, layer, layerMap, MenusBundle, "Menus_ShopTournamentEntryDialog", true, true, resultDialog, uiCamera, records, itemKit, titleText, bodyText, backKeyId, closeId, buttonTexts, layerMap);
}
