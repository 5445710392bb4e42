using Client.Scenes.BootUp;
using Client.Scenes.Menus;
using Sixfold.Game.Boot;

namespace Client.Scenes.Title;

public enum LayerDownloadButtonId { None }

/// <summary>
/// A download that the player sees. One that takes less than a second isn't shown at all; otherwise the screen stays for at least a second.
/// Its <see cref="SceneLayerBase.ExitCode"/> is 0 if everything has arrived, 1 if the player has declined.
/// </summary>
public abstract class LayerDownloadBase : LayerMenuBase<ModelTitle>
{
    private const float FadeSeconds = 0.2f, Unseen = 1, Shown = 1;

    [Scene] public UIGauge? LoadingProgressBar;
    [Scene] public Label? LoadingText;
    private float _seconds;

    /// <summary>The player has agreed, and the first file is on its way.</summary>
    public bool DownloadStarted { get; private set; }
    public bool DownloadEnded { get; private set; }

    protected DownloadContext Context => Model!.DownloadContext!;
    protected virtual bool IsSeen => DownloadStarted && !DownloadEnded && _seconds > Unseen;

    /// <param name="argv">The model, the preset for the question with the size, and whether a newer version is the reason.</param>
    public override void Initialize(object?[]? argv)
    {
        base.Initialize(argv);
        CanvasGroup!.Alpha = _seconds = 0;
        DownloadStarted = DownloadEnded = false;
        Context.DialogId = (string)argv![1]!;
        InitializeInState();
        Fsm.Init(CoMain(Fsm));
    }

    public override void OnTickFrame()
    {
        if (DownloadStarted) _seconds += Director.RealTime;
        CanvasGroup!.Alpha += (IsSeen ? Dt : -Dt) / FadeSeconds;
        base.OnTickFrame();
    }

    public void OnFileDownloadCompleted(int completeCount, int downloadCount)
    {
        LoadingProgressBar?.SetValue(completeCount < downloadCount ? MathF.Min(0.99f, (float)completeCount / downloadCount) : 1);
        LoadingText?.Text = GameData.GetLocalizedTextWithFormat("DOWNLOAD_TEXT_LOADING", completeCount, downloadCount);
    }

    /// <summary>What the player sees after the last file, before the screen leaves.</summary>
    protected virtual IEnumerator CoEnd()
    {
        while (_seconds is > Unseen and < Unseen + Shown) yield return null;
    }

    private void InitializeInState()
    {
        Interactable = true;
        LoadingProgressBar?.SetValue(0);
        LoadingText?.Text = "";
    }

    private IEnumerator CoMain(StateStack s)
    {
        yield return CoFetch(s);
        ExitCode = s.Error;
        if (ExitCode == AssetUpdate.Done) yield return CoEnd();
        DownloadEnded = true;
        while (CanvasGroup!.Alpha > 0) yield return null;
        PullLayer();
        yield return null;
    }

    /// <summary>Fetches the files. A player who has agreed isn't asked again after an error.</summary>
    private IEnumerator CoFetch(StateStack s)
    {
        while (true)
        {
            yield return SceneBootUp.CoDownload(s.Top, Context, _ => DownloadStarted = true, OnFileDownloadCompleted);
            if (s.Error is AssetUpdate.Done or AssetUpdate.Declined) yield break;
            var dialog = SystemUI.Dialog(AssetUpdate.WhyNot());
            while (dialog?.Closed == false) yield return null;
            Model!.DownloadContext = new(DownloadStarted ? "" : Context.DialogId);
        }
    }
}
