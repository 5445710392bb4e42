using Plinth.UI;

namespace Plinth.Process;

/// <summary>What is on top of every screen: dialogs, the mask, the waiting sign, the loading card.</summary>
public sealed partial class SystemUI : Singleton<SystemUI>
{
    [Scene] private LetterBox? _letterBox;
    [Scene] private UGuiMask? _mask;
    [Scene] private Transform? _extraNode;
    [Scene] private LayerNotice? _layerNotice;
    [Scene] private PassingNote? _passingNote;
    [Scene] private LoadingCanvas? _loadingCanvas;
    [Scene] private Processing? _processing;
    [Scene] private FrameCounter? _frameCounter;
    [Scene] private FpsCounter? _fpsCounter;

    public static LetterBox? LetterBox => Instance?._letterBox;
    public static UGuiMask? Mask => Instance?._mask;
    /// <summary>A place for anything else that has to be on top of every screen.</summary>
    public static Transform? ExtraNode => Instance?._extraNode;
    public static LayerNotice? NoticeLayer => Instance?._layerNotice;
    public static LoadingCanvas? LoadingCanvas => Instance?._loadingCanvas;
    public static Processing? Processing => Instance?._processing;
    public static FrameCounter? FrameCounter => Instance?._frameCounter;
    public static FpsCounter? FpsCounter => Instance?._fpsCounter;

    protected override void OnCreate() => Persist();

    public static bool MaskEnabled => Mask?.Enabled == true;
    public static void ResetMask() => Mask?.Reset();
    public static void SetMaskEnabled(bool value) => Mask?.SetEnabled(value);
    public static Color SetMaskColor(Color color) => Mask?.SetColor(color) ?? color;

    public static bool SetLetterBoxEnabled(bool value) => LetterBox?.SetEnabled(value) ?? value;
    public static void SetLetterBoxDirty() => LetterBox?.SetDirty();
    public static void SetLetterBoxType(int type) => LetterBox?.SetFrameType(type);

    public static void ResetLoading() => LoadingCanvas?.Reset();
    public static void ShowLoadingAtRandom() => LoadingCanvas?.ShowAtRandom();
    /// <summary>Shows a card for what happens behind the cover, unless that is quick.</summary>
    public static void ShowLoadingIfLong() => LoadingCanvas?.ShowAtRandom(isCovered: true);
    public static void ShowLoadingWithUnitId(long unitId) => LoadingCanvas?.ShowWithUnitId(unitId);
    public static void HideLoading() => LoadingCanvas?.Hide();

    /// <summary>True after a second: a shorter wait needs no sign.</summary>
    public static bool HasProcessingIndicatorShown => Processing?.HasShown == true;
    public static bool HasProcessingIndicatorHidden => Processing?.HasHidden != false;
    /// <summary>Shows the sign with the word it had.</summary>
    public static void SetProcessingIndicatorEnabled(bool value) => Processing?.SetEnabled(value);
    public static void SetConnectingEnabled(bool value) => Processing?.SetEnabledAs(ProcessingType.Connecting, value);
    public static void SetLoadingEnabled(bool value) => Processing?.SetEnabledAs(ProcessingType.Loading, value);
    public static void SetMatchingEnabled(bool value) => Processing?.SetEnabledAs(ProcessingType.Matching, value);
    public static void SetWaitingEnabled(bool value) => Processing?.SetEnabledAs(ProcessingType.Waiting, value);

    public static void SetProcessingIndicatorActive(bool value)
    {
        if (!value) SetProcessingIndicatorEnabled(false);
        GameHelper.SetActive(Processing, value);
    }

    public static void ShowFrameCounter(bool value) => GameHelper.SetActive(FrameCounter, value);
    public static void HideFrameCounter() => ShowFrameCounter(false);
    public static void ShowFpsCounter(bool value) => GameHelper.SetActive(FpsCounter, value);
    public static void HideFpsCounter() => ShowFpsCounter(false);
}
