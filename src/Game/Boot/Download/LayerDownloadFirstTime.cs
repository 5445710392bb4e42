using Plinth.AssetBundles;
using Plinth.Media.Middleware;
using Sixfold.Game.Boot;

namespace Client.Scenes.Title;

/// <summary>
/// The download of everything, for players who have played before. If the server has a film, it comes first and runs while the rest arrives;
/// at the end the player taps to continue.
/// </summary>
public sealed class LayerDownloadFirstTime : LayerDownloadBase
{
    public const string MovieName = "download_op.usm";

    [Scene] public MoviePlayer? MoviePlayer;
    [Scene] public SceneObject? ProgressBarObject, TapToStartObject;

    private bool _tapped;

    public static string MoviePath => AssetBundleManager.DownloadClientPath + MovieName;

    /// <summary>A player who is watching a film decides when to stop.</summary>
    protected override bool IsSeen => base.IsSeen && !_tapped;

    private StateStack MovieState => Hfsm[1];

    public override void Initialize(object?[]? argv)
    {
        base.Initialize(argv);
        _tapped = false;
        MoviePlayer?.HideScreen();
        GameHelper.SetActive(ProgressBarObject, true);
        GameHelper.SetActive(TapToStartObject, false);
        if (!FileHelper.ExistsFileAt(MoviePath)) Context.ExtendAssets.Add(new(MovieName, MovieName, 0, 0, 0));
        MovieState.Init(CoStateMovie());
    }

    /// <summary>Waits for the player's tap. Not without a film, nor if the files come from this machine, which only takes a moment.</summary>
    protected override IEnumerator CoEnd()
    {
        if (MoviePlayer?.IsPlaying == true && !AssetUpdate.IsFromHere)
        {
            GameHelper.SetActive(ProgressBarObject, false);
            GameHelper.SetActive(TapToStartObject, true);
            SoundManager.PlayCommon("decide_small");
            while (!Input.Touches.Any(touch => touch.Phase == TouchPhase.Began)) yield return null;
            SoundManager.PlayCommon("decide_big");
            _tapped = true;
        }

        yield return base.CoEnd();
        yield return CoStateDeleteMovie();
    }

    private IEnumerator CoStateMovie()
    {
        while (!DownloadStarted || !FileHelper.ExistsFileAt(MoviePath)) yield return null;
        MusicManager.RequestStop(CueingType.Cliff, 0.25f);
        if (MoviePlayer?.SetFile(MoviePath) != true) yield break;
        MoviePlayer.Prepare();
        while (!MoviePlayer.IsReady && !MoviePlayer.HasStopped) yield return null;
        if (!MoviePlayer.IsReady) yield break;
        MoviePlayer.PlayWithLoop();
        yield return null;
        MoviePlayer.ShowScreen();
    }

    /// <summary>Deletes the film: it's large, and isn't shown again.</summary>
    private IEnumerator CoStateDeleteMovie()
    {
        MoviePlayer?.Stop();
        while (MoviePlayer?.HasStopped == false) yield return null;
        MoviePlayer?.Release();
        MoviePlayer?.HideScreen();
        FileHelper.SafeDeleteFile(MoviePath);
    }
}
