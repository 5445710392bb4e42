using Client.Scenes.Parcels;

namespace Client.Scenes.Menus;

/// <summary>Buying and opening.</summary>
public static partial class MenuStateDelegates
{
    public static void PushStateShowGemDialog(StateStack s, SceneLayerBase? layer, ModelMenuBase model, GemDialogParcel? parcel) => NotBuilt.Answer();
    public static void PushStateShowGemDialog(StateStack s, SceneLayerBase? layer, ResultMenuDialog resultDialog, Camera? uiCamera, GemDialogParcel parcel) => NotBuilt.Answer();
    public static void PushStateShowGemItemDialog(StateStack s, SceneLayerBase? layer, SceneLayerMap layerMap, ResultMenuDialog resultDialog, Camera? uiCamera, string titleText, GemDialogParcel parcel, DialogFormat format, DialogButtonId backKeyId, DialogButtonId closeId, params string[] buttonTexts) => NotBuilt.Answer();

    public static void PushStateShowPurchaseDialog(StateStack s, SceneLayerBase? layer, ModelMenuBase model, PurchaseData purchase, SpritePool spritePool, string presetName) => PushStateShowPurchaseDialog(s, layer, model, [purchase], spritePool, presetName);
    public static void PushStateShowPurchaseDialog(StateStack s, SceneLayerBase? layer, ModelMenuBase model, List<PurchaseData> purchases, SpritePool spritePool, string presetName) => NotBuilt.Answer();
    public static void PushStateShowPurchaseDialog(StateStack s, SceneLayerBase? layer, SceneLayerMap layerMap, ResultMenuDialog resultDialog, Camera? uiCamera, string titleText, string bodyText, string subText, PurchaseData purchase, DialogButtonId backKeyId, DialogButtonId closeId, SpritePool spritePool, params string[] buttonTexts) =>
        PushStateShowPurchaseDialog(s, layer, layerMap, resultDialog, uiCamera, titleText, bodyText, subText, [purchase], backKeyId, closeId, spritePool, buttonTexts);

    public static void PushStateShowPurchaseDialog(StateStack s, SceneLayerBase? layer, SceneLayerMap layerMap, ResultMenuDialog resultDialog, Camera? uiCamera, string titleText, string bodyText, string subText, List<PurchaseData> purchases, DialogButtonId backKeyId, DialogButtonId closeId, SpritePool spritePool, params string[] buttonTexts) => NotBuilt.Answer();

    public static void PushStateStagingOpenPackSequence(StateStack s, SceneLayerBase? layer, ModelMenuBase model, int openCount, ModelDischargeCard[] modelDischargeCards) => NotBuilt.Answer();
    public static void PushStateShowStagingOpenPack(StateStack s, SceneLayerBase? layer, ModelMenuBase model, int openCount, ModelDischargeCard[] modelDischargeCards) => NotBuilt.Answer();
    public static void PushStateShowResultOpenPack(StateStack s, SceneLayerBase? layer, ModelMenuBase model, ModelDischargeCard[] modelDischargeCards) => NotBuilt.Answer();
}
