using Client.DataModel.Tables;
using Client.Scenes.Parcels;
using Plinth.Media.Middleware;
using Server.Common;

namespace Client.Scenes.Menus;

/// <summary>Goes when nobody calls these any more: call those that take an <see cref="IOpener"/>.</summary>
public static partial class MenuStateDelegates
{
    private const string MenusBundle = "scenes/menus";

    public static void PushStateShowDialog(StateStack s, SceneLayerBase? layer, ModelMenuBase model, string presetName) => PushStateShowDialog(s, layer, model, presetName, null, false, false);
    public static void PushStateShowDialog(StateStack s, SceneLayerBase? layer, ModelMenuBase model, string presetName, bool isBlack) => PushStateShowDialog(s, layer, model, presetName, null, isBlack, false);

    /// <param name="s">The caller's stack.</param>
    /// <param name="layer">The caller.</param>
    /// <param name="model">The scene's.</param>
    /// <param name="presetName">Its row.</param>
    /// <param name="argv">What stands for {0}, {1} … in the preset's texts.</param>
    /// <param name="isBlack">In the dark frame.</param>
    /// <param name="isSeAllDecision">No button sounds like a refusal.</param>
    public static void PushStateShowDialog(StateStack s, SceneLayerBase? layer, ModelMenuBase model, string presetName, object?[]? argv, bool isBlack = false, bool isSeAllDecision = false) =>
        PushStateShowDialog(s, layer, model.LoadedLayerMap, model.ResultDialog, model.UICamera, presetName, argv, isBlack, isSeAllDecision);

    public static void PushStateShowDialog(StateStack s, SceneLayerBase? layer, SceneLayerMap layerMap, ResultMenuDialog resultDialog, Camera? uiCamera, string presetName, object?[]? argv, bool isBlack, bool isSeAllDecision)
    {
        if (Preset(presetName, resultDialog) is not { } preset) return;
        if (SystemUI.Note(preset, argv))
        {
            SoundManager.PlayCommon("pop_up");
            resultDialog.ResetResult();
            return;
        }

        string Fill(string text) => string.Format(text, argv ?? []);
        PushStateShowDialog(s, layer, layerMap, resultDialog, uiCamera, Fill(preset.Caption), Fill(preset.Description), (DialogFormat)preset.Format,
            (DialogButtonId)preset.BackId, (DialogButtonId)preset.CloseId, isBlack, isSeAllDecision, [.. preset.ShownButtons.Select(Fill)]);
    }

    public static void PushStateShowDialog(StateStack s, SceneLayerBase? layer, ModelMenuBase model, string titleText, string bodyText, DialogFormat format, DialogButtonId backKeyId, DialogButtonId closeId, params string[] buttonTexts) =>
        PushStateShowDialog(s, layer, model.LoadedLayerMap, model.ResultDialog, model.UICamera, titleText, bodyText, format, backKeyId, closeId, buttonTexts);

    public static void PushStateShowDialog(StateStack s, SceneLayerBase? layer, SceneLayerMap layerMap, ResultMenuDialog resultDialog, Camera? uiCamera, string titleText, string bodyText, DialogFormat format, DialogButtonId backKeyId, DialogButtonId closeId, params string[] buttonTexts) =>
        PushStateShowDialog(s, layer, layerMap, resultDialog, uiCamera, titleText, bodyText, format, backKeyId, closeId, false, false, buttonTexts);

    public static void PushStateShowDialog(StateStack s, SceneLayerBase? layer, SceneLayerMap layerMap, ResultMenuDialog resultDialog, Camera? uiCamera, string titleText, string bodyText, DialogFormat format, DialogButtonId backKeyId, DialogButtonId closeId, bool isBlack, bool isSeAllDecision, params string[] buttonTexts) =>
        PushStateAddSceneLayerSequence(s, layer, layerMap, MenusBundle, "Menus_Dialog", InFrame("Menus_Dialog", isBlack), true, true,
            resultDialog, uiCamera, titleText, bodyText, format, backKeyId, closeId, buttonTexts, isSeAllDecision);

    /// <summary>Some dialogs have two frames: two screens in one layout.</summary>
    private static string InFrame(string scene, bool isBlack) => scene + (isBlack ? "_black" : "_white");

    /// <summary>What isn't asked isn't answered: an earlier yes must not count for it.</summary>
    private static DialogPresetRecord? Preset(string name, ResultMenuDialog result)
    {
        var preset = GameData.DialogPresetTable?[name];
        if (preset != null) return preset;
        Log.Warn($"There is no dialog preset '{name}'");
        result.ResetResult();
        return null;
    }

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

    public static void PushStateShowHelpDialog(StateStack s, SceneLayerBase? layer, ModelMenuBase model, HelpParcel? parcel) => PushStateShowHelpDialog(s, layer, model.LoadedLayerMap, model.ResultDialog, model.UICamera, parcel);
    public static void PushStateShowHelpDialog(StateStack s, SceneLayerBase? layer, SceneLayerMap layerMap, ResultMenuDialog resultDialog, Camera? uiCamera, HelpParcel? parcel) =>
        PushStateAddSceneLayerSequence(s, layer, layerMap, MenusBundle, "Menus_HelpDialog", true, true, resultDialog, uiCamera, parcel ?? new(0));

    /// <param name="urlFormat">A page of the folder "others".</param>
    public static void PushStateShowWebViewDialog(StateStack s, SceneLayerBase? layer, SceneLayerMap layerMap, ResultMenuDialog resultDialog, Camera? uiCamera, string titleText, string urlFormat, DialogFormat format, DialogButtonId backKeyId, DialogButtonId closeId, params string[] buttonTexts) =>
        PushStateAddSceneLayerSequence(s, layer, layerMap, MenusBundle, "Menus_WebViewDialog", true, true, resultDialog, uiCamera, titleText, urlFormat, format, backKeyId, closeId, buttonTexts);

    public static void PushStateRecoveryStaminaSequence(StateStack s, SceneLayerBase? layer, ModelMenuBase model, bool isShowStaminaShortageLabel) => PushStateRecoveryStaminaSequence(s, model.OpenerFor(layer!), isShowStaminaShortageLabel);
    public static void PushStateMissingGemSequence(StateStack s, SceneLayerBase? layer, ModelMenuBase model) => PushStateMissingGemSequence(s, model.OpenerFor(layer!));
    public static void PushStateClickedPurse(StateStack s, SceneLayerBase layer, ModelMenuBase model) => PushStateClickedPurse(s, model.OpenerFor(layer));

    public static Answer PushStateAddSceneLayerSequence(StateStack s, SceneLayerBase? layer, SceneLayerMap layerMap, string assetBundleName, string sceneName, string migrationLayerName, bool isShowConnectingUI, bool isDialog, params object?[] argv) =>
        PushStateAddSceneLayerSequence(s, FromOf(layer, layerMap, argv)!, new ScreenName(migrationLayerName, sceneName), argv);

    public static Answer PushStateAddSceneLayerSequence(StateStack s, SceneLayerBase? layer, SceneLayerMap layerMap, string assetBundleName, string sceneName, bool isShowConnectingUI, bool isDialog, params object?[] argv) =>
        PushStateAddSceneLayerSequence(s, layer, layerMap, assetBundleName, sceneName, sceneName, isShowConnectingUI, isDialog, argv);

    public static Answer PushStateAddSceneLayerSequence(StateStack s, SceneLayerBase? layer, ModelMenuBase model, string assetBundleName, string sceneName, string migrationLayerName, bool isDialog) =>
        PushStateAddSceneLayerSequence(s, layer, model.LoadedLayerMap, assetBundleName, sceneName, migrationLayerName, true, isDialog, model);

    public static Answer PushStateAddSceneLayerSequence(StateStack s, SceneLayerBase? layer, ModelMenuBase model, string assetBundleName, string sceneName, bool isDialog) =>
        PushStateAddSceneLayerSequence(s, layer, model, assetBundleName, sceneName, sceneName, isDialog);

    public static Answer PushStateMigrationLayer(StateStack s, SceneLayerBase? layer, SceneLayerMap layerMap, string migrationLayerName, bool isShowConnectedUI, params object?[] argv) =>
        PushStateAddSceneLayerSequence(s, FromOf(layer, layerMap, argv)!, migrationLayerName, argv);

    public static Answer PushStateMigrationLayer(StateStack s, SceneLayerBase? layer, ModelMenuBase model, string migrationLayerName) =>
        PushStateMigrationLayer(s, layer, model.LoadedLayerMap, migrationLayerName, false, model);

    private static Opener? FromOf(SceneLayerBase? layer, SceneLayerMap layers, object?[] argv)
    {
        if (layer == null) return null;
        var model = argv.FirstOrDefault() as ModelMenuBase;
        if (model == null) model = (layer as IOpener)?.Opener.Model;
        var camera = argv.ElementAtOrDefault(1) as Camera;
        if (camera == null) camera = model?.UICamera;
        var result = argv.FirstOrDefault() as ResultMenuDialog ?? model?.ResultDialog;
        return result == null ? null : new(layer, layers, result, camera, model);
    }
}
