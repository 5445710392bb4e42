using Client.Scenes.Parcels;

namespace Client.Scenes.Menus;

/// <summary>Buying and opening.</summary>
public static partial class MenuStateDelegates
{
    /// <summary>One layout with both screens.</summary>
    private const string PackShow = "Menus_StagingOpenPack", PackCards = "Menus_ResultOpenPack";

    public static Answer PushStateShowGemDialog(StateStack s, IOpener from, GemDialogParcel? parcel = null)
    {
        parcel ??= new(0);
        if (parcel.LayerMap == null) parcel.Setup(from.Opener.Model!);
        return WayIn.Dialog<LayerMenuGemDialog>(s, from, "Menus_GemDialog", parcel);
    }

    public static Answer PushStateShowGemItemDialog(StateStack s, IOpener from, GemDialogParcel parcel, DialogTexts texts) =>
        WayIn.Dialog<LayerMenuGemItemDialog>(s, from, "Menus_GemItemDialog", texts.Title, parcel, texts.Format, texts.BackKey, texts.Cross, texts.Buttons);

    public static Answer PushStateShowPurchaseDialog(StateStack s, IOpener from, PurchaseData purchase, string presetName) => PushStateShowPurchaseDialog(s, from, [purchase], presetName);
    public static Answer PushStateShowPurchaseDialog(StateStack s, IOpener from, List<PurchaseData> purchases, string presetName) => Preset(presetName) is not { } preset ? new()
        : WayIn.Dialog<LayerMenuPurchaseDialog>(s, from, "Menus_PurchaseDialog", preset.Caption, preset.Descriptions[0], preset.Descriptions[1], purchases,
            (DialogButtonId)preset.BackId, (DialogButtonId)preset.CloseId, from.Opener.Model!.SpritePool, preset.ShownButtons);

    /// <summary>The seal, then what was in it. The show's scene goes afterwards: it is large and begins anew each time.</summary>
    public static void PushStateStagingOpenPackSequence(StateStack s, IOpener from, int openCount, ModelDischargeCard[] modelDischargeCards) => s.Push(CoOpenPack(s, from, openCount, modelDischargeCards));

    public static Answer PushStateShowStagingOpenPack(StateStack s, IOpener from, int openCount, ModelDischargeCard[] modelDischargeCards) =>
        WayIn.Screen<LayerStagingOpenPack>(s, from, PackShow, openCount, modelDischargeCards);

    public static Answer PushStateShowResultOpenPack(StateStack s, IOpener from, ModelDischargeCard[] modelDischargeCards) =>
        WayIn.Screen<LayerResultOpenPack>(s, from, new(PackCards, PackShow), [modelDischargeCards]);

    private static IEnumerator CoOpenPack(StateStack s, IOpener from, int openCount, ModelDischargeCard[] cards)
    {
        PushStateShowStagingOpenPack(s, from, openCount, cards);
        PushStateFadeOut(s, from.Opener.Layer, 0.15f, isPullLayer: false);
        yield return null;
        PushStateShowResultOpenPack(s, from, cards);
        yield return null;
        SceneHelper.UnloadSceneWithName(PackShow);
        foreach (var name in (string[])[PackShow, PackCards]) from.Opener.Screens.Remove(name);
    }
}
