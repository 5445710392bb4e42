using Client.Scenes.Parcels;

namespace Client.Scenes.Menus;

/// <summary>Buying and opening.</summary>
public static partial class MenuStateDelegates
{
    /// <summary>One layout with both screens.</summary>
    private const string PackShow = "Menus_StagingOpenPack", PackCards = "Menus_ResultOpenPack";

    public static void PushStateShowGemDialog(StateStack s, SceneLayerBase? layer, ModelMenuBase model, GemDialogParcel? parcel)
    {
        parcel ??= new(0);
        if (parcel.LayerMap == null) parcel.Setup(model);
        PushStateShowGemDialog(s, layer, model.ResultDialog, model.UICamera, parcel);
    }

    public static void PushStateShowGemDialog(StateStack s, SceneLayerBase? layer, ResultMenuDialog resultDialog, Camera? uiCamera, GemDialogParcel parcel) =>
        PushStateAddSceneLayerSequence(s, layer, parcel.LayerMap!, MenusBundle, "Menus_GemDialog", true, true, resultDialog, uiCamera, parcel);

    public static void PushStateShowGemItemDialog(StateStack s, SceneLayerBase? layer, SceneLayerMap layerMap, ResultMenuDialog resultDialog, Camera? uiCamera, string titleText, GemDialogParcel parcel, DialogFormat format, DialogButtonId backKeyId, DialogButtonId closeId, params string[] buttonTexts) =>
        PushStateAddSceneLayerSequence(s, layer, layerMap, MenusBundle, "Menus_GemItemDialog", true, true, resultDialog, uiCamera, titleText, parcel, format, backKeyId, closeId, buttonTexts);

    public static void PushStateShowPurchaseDialog(StateStack s, SceneLayerBase? layer, ModelMenuBase model, PurchaseData purchase, SpritePool spritePool, string presetName) => PushStateShowPurchaseDialog(s, layer, model, [purchase], spritePool, presetName);
    public static void PushStateShowPurchaseDialog(StateStack s, SceneLayerBase? layer, ModelMenuBase model, List<PurchaseData> purchases, SpritePool spritePool, string presetName)
    {
        if (Preset(presetName, model.ResultDialog) is not { } preset) return;
        PushStateShowPurchaseDialog(s, layer, model.LoadedLayerMap, model.ResultDialog, model.UICamera, preset.Caption, preset.Descriptions[0], preset.Descriptions[1], purchases,
            (DialogButtonId)preset.BackId, (DialogButtonId)preset.CloseId, spritePool, preset.ShownButtons);
    }

    public static void PushStateShowPurchaseDialog(StateStack s, SceneLayerBase? layer, SceneLayerMap layerMap, ResultMenuDialog resultDialog, Camera? uiCamera, string titleText, string bodyText, string subText, PurchaseData purchase, DialogButtonId backKeyId, DialogButtonId closeId, SpritePool spritePool, params string[] buttonTexts) =>
        PushStateShowPurchaseDialog(s, layer, layerMap, resultDialog, uiCamera, titleText, bodyText, subText, [purchase], backKeyId, closeId, spritePool, buttonTexts);

    public static void PushStateShowPurchaseDialog(StateStack s, SceneLayerBase? layer, SceneLayerMap layerMap, ResultMenuDialog resultDialog, Camera? uiCamera, string titleText, string bodyText, string subText, List<PurchaseData> purchases, DialogButtonId backKeyId, DialogButtonId closeId, SpritePool spritePool, params string[] buttonTexts) =>
        PushStateAddSceneLayerSequence(s, layer, layerMap, MenusBundle, "Menus_PurchaseDialog", true, true, resultDialog, uiCamera, titleText, bodyText, subText, purchases, backKeyId, closeId, spritePool, buttonTexts);

    /// <summary>The seal, then what was in it. The show's scene goes afterwards: it is large and begins anew each time.</summary>
    public static void PushStateStagingOpenPackSequence(StateStack s, SceneLayerBase? layer, ModelMenuBase model, int openCount, ModelDischargeCard[] modelDischargeCards) =>
        s.Push(CoOpenPack(s, layer, model, openCount, modelDischargeCards));

    public static void PushStateShowStagingOpenPack(StateStack s, SceneLayerBase? layer, ModelMenuBase model, int openCount, ModelDischargeCard[] modelDischargeCards) =>
        PushStateAddSceneLayerSequence(s, layer, model.LoadedLayerMap, MenusBundle, PackShow, true, false, model, openCount, modelDischargeCards);

    public static void PushStateShowResultOpenPack(StateStack s, SceneLayerBase? layer, ModelMenuBase model, ModelDischargeCard[] modelDischargeCards) =>
        PushStateAddSceneLayerSequence(s, layer, model.LoadedLayerMap, MenusBundle, PackShow, PackCards, true, false, model, modelDischargeCards);

    private static IEnumerator CoOpenPack(StateStack s, SceneLayerBase? layer, ModelMenuBase model, int openCount, ModelDischargeCard[] cards)
    {
        PushStateShowStagingOpenPack(s, layer, model, openCount, cards);
        PushStateFadeOut(s, layer, 0.15f, isPullLayer: false);
        yield return null;
        PushStateShowResultOpenPack(s, layer, model, cards);
        yield return null;
        SceneHelper.UnloadSceneWithName(PackShow);
        foreach (var name in (string[])[PackShow, PackCards]) model.LoadedLayerMap.Remove(name);
    }
}
