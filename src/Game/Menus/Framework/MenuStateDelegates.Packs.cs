using Client.Scenes.Parcels;

namespace Client.Scenes.Menus;

/// <summary>Buying gems, and opening packs.</summary>
public static partial class MenuStateDelegates
{
    public static void PushStateShowGemDialog(StateStack s, IOpener from, GemDialogParcel? parcel = null) => s.Push(CoShowGemDialog(s, from, parcel));
    public static Answer PushStateShowGemItemDialog(StateStack s, IOpener from, GemDialogParcel parcel) => LayerMenuGemItemDialog.Open(s, from, parcel);

    /// <param name="s">The caller's stack.</param>
    /// <param name="from">The caller.</param>
    /// <param name="purchase">What is paid.</param>
    /// <param name="presetName">A row of content/dialogs with two texts.</param>
    /// <param name="title">The values for {0}, {1} … in the title.</param>
    public static Answer PushStateShowPurchaseDialog(StateStack s, IOpener from, PurchaseData purchase, string presetName, params object?[] title) =>
        Preset(presetName) is { } preset ? LayerMenuPurchaseDialog.Open(s, from, preset, title, [purchase]) : new();

    /// <summary>The seal, then what was in it. The show's scene is unloaded afterwards: it is large and starts afresh each time.</summary>
    public static void PushStateStagingOpenPackSequence(StateStack s, IOpener from, int openCount, ModelDischargeCard[] modelDischargeCards) =>
        s.Push(CoOpenPack(s, from.Opener, openCount, modelDischargeCards));

    public static Answer PushStateShowStagingOpenPack(StateStack s, IOpener from, int openCount, ModelDischargeCard[] modelDischargeCards) =>
        LayerStagingOpenPack.Open(s, from, openCount, modelDischargeCards);
    public static Answer PushStateShowResultOpenPack(StateStack s, IOpener from, ModelDischargeCard[] modelDischargeCards) =>
        LayerResultOpenPack.Open(s, from, modelDischargeCards);

    /// <summary>Shows the cards of packs that were being opened when the program ended.</summary>
    public static void PushStateKeptPacks(StateStack s, IOpener from)
    {
        if (KeptPacks.Load() is { } cards) s.Push(CoShowDrawn(s, from.Opener, cards));
    }

    /// <summary>
    /// The gem shop leads nowhere itself. But the quests that were opened from it can open it again: it starts over and no longer waits for them,
    /// so where they lead is taken from here.
    /// </summary>
    private static IEnumerator CoShowGemDialog(StateStack s, IOpener from, GemDialogParcel? parcel)
    {
        LayerMenuGemDialog.Open(s, from, parcel);
        yield return null;
        if (from.Opener.Model!.TakeWay() is { } way) PushStateGo(s, from, way);
        yield return null;
    }

    private static IEnumerator CoOpenPack(StateStack s, Opener from, int openCount, ModelDischargeCard[] cards)
    {
        KeptPacks.Keep(cards);
        PushStateShowStagingOpenPack(s, from, openCount, cards);
        if (from.Model is ModelOpenPack shop) s.Push(shop.CoTakeInside());
        PushStateFadeOut(s, from.Layer, 0.15f, isPullLayer: false);
        yield return null;
        yield return CoShowDrawn(s, from, cards);
    }

    private static IEnumerator CoShowDrawn(StateStack s, Opener from, ModelDischargeCard[] cards)
    {
        PushStateShowResultOpenPack(s, from, cards);
        yield return null;
        KeptPacks.Forget();
        SceneHelper.UnloadSceneWithName(LayerStagingOpenPack.Screen.Layout);
        foreach (var screen in (ScreenName[])[LayerStagingOpenPack.Screen, LayerResultOpenPack.Screen]) from.Screens.Remove(screen.Name);
    }
}
