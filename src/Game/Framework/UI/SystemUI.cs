using Client.DataModel;

namespace Plinth.Process;

/// <summary>What lies over every screen: dialogs, the mask, the sign that tells to wait, the loading card.</summary>
public sealed class SystemUI : Singleton<SystemUI>
{
    [Scene] private LayerNotice? _layerNotice;

    public static LayerNotice? NoticeLayer => Instance?._layerNotice;
    public static bool MaskEnabled => NotBuilt.Answer(false);
    public static bool HasProcessingIndicatorShown => NotBuilt.Answer(false);
    public static bool HasProcessingIndicatorHidden => NotBuilt.Answer(true);

    /// <summary>Null when there is no such preset.</summary>
    public static LayerNotice.Handle? Dialog(string presetName, Action<LayerNotice.Result>? onSelected = null) => Dialog(presetName, null, onSelected);
    public static LayerNotice.Handle? Dialog(string presetName, object?[]? argv, Action<LayerNotice.Result>? onSelected) => NotBuilt.Answer<LayerNotice.Handle>();
    public static LayerNotice.Handle? Dialog(string caption, string description, DialogFormat format, string[] buttons, Action<LayerNotice.Result>? onSelected = null) => NotBuilt.Answer<LayerNotice.Handle>();

    public static void ResetMask() => NotBuilt.Answer();
    public static void SetMaskEnabled(bool value) => NotBuilt.Answer();
    public static Color SetMaskColor(Color color) => NotBuilt.Answer(color);
    public static bool SetLetterBoxEnabled(bool value) => NotBuilt.Answer(value);
    public static void SetLetterBoxDirty() => NotBuilt.Answer();
    public static void SetLetterBoxType(int type) => NotBuilt.Answer();

    public static void ResetLoading() => NotBuilt.Answer();
    public static void ShowLoadingAtRandom() => NotBuilt.Answer();
    public static void ShowLoadingWithUnitId(long unitId) => NotBuilt.Answer();
    public static void HideLoading() => NotBuilt.Answer();

    public static void SetProcessingIndicatorEnabled(bool value) => NotBuilt.Answer();
    public static void SetProcessingIndicatorActive(bool value) => NotBuilt.Answer();
    public static void SetConnectingEnabled(bool value) => NotBuilt.Answer();
    public static void SetLoadingEnabled(bool value) => NotBuilt.Answer();
    public static void SetMatchingEnabled(bool value) => NotBuilt.Answer();
    public static void SetWaitingEnabled(bool value) => NotBuilt.Answer();

    public static void ShowFrameCounter(bool value) => NotBuilt.Answer();
    public static void HideFrameCounter() => ShowFrameCounter(false);
    public static void ShowFpsCounter(bool value) => NotBuilt.Answer();
    public static void HideFpsCounter() => ShowFpsCounter(false);
}
