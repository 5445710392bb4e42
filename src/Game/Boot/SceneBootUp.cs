using Client.Scenes.Menus;
using Client.Scripts.IAP;
using Plinth.AssetBundles;
using Sixfold.Game.Boot;

namespace Client.Scenes.BootUp;

public sealed class ModelBootUp : SceneModel;

/// <summary>
/// The scene that every start and every reset goes through. The title appears at once, with what came with the program, and downloads the rest
/// in front of the player. For any other scene everything is downloaded and loaded first: if it is entered before that, it sends the player here,
/// and gets the player back with the same parcel.
/// </summary>
public sealed partial class SceneBootUp : SceneFrame<ModelBootUp>, IParcelRecipient
{
    public const string TitleSceneName = "Title";
    private const float BarWidth = 434, BarHeight = 16;

    [Scene] private SceneObject? _sky, _loadingRoot;
    [Scene] private Transform? _loadingProgressBar;
    [Scene] private Label? _loadingPercent;
    private AssetUpdate? _update;
    private Parcel? _parcel;

    static SceneBootUp() => World.Resetting += () => (FirstScene, NextScene, FilesFetched) = (Beginning, "", 0);

    /// <summary>Where every reset leads, and every start without a destination. For developers that's a fight.</summary>
    public static string FirstScene { get; set; } = Beginning;

    /// <summary>Where to go after booting.</summary>
    public static string NextScene { get; set; } = "";

    /// <summary>How many files the last start had to fetch.</summary>
    public static int FilesFetched { get; internal set; }

    private static string Next => NextScene == "" ? FirstScene : NextScene;
    private static string Beginning => DebugHelper.IsDebugBuild ? "Fight" : TitleSceneName;

    protected override void OnStart()
    {
        base.OnStart();
        Director.Reboot();
        TutorialManager.Forget();
        Purchaser.Forget();
        SystemUI.ShowFpsCounter(DebugOptions.ShowsFpsCounter);
        RegisterShippedSounds();
        GameData.ClearObjectCatalog();
        GameData.ClearSpriteAtlas();
        GameData.ClearDepositData();
        AssetBundleManager.SetSourceAssetBundleUri(Director.AssetBundleServerRoot);
        if (Next == TitleSceneName) Layouts.Expect(TitleSceneName);
        Fsm.Init(CoBoot(Fsm));
    }

    /// <summary>The parcel arrives one tick after the start; a boot without a scene change before it gets none.</summary>
    public void OnReceiveParcel(Parcel? parcel) => _parcel = parcel;

    public override void OnTickFrame()
    {
        base.OnTickFrame();
        if (_loadingRoot == null || _update is not { Count: > 0 }) return;
        var done = (float)_update.Arrived / _update.Count;
        _loadingRoot.Active = true;
        _loadingProgressBar!.Resize(float.Lerp(BarHeight, BarWidth, done), BarHeight);
        _loadingPercent!.Text = $"{(int)(done * 100)}%";
    }

    private IEnumerator CoBoot(StateStack s)
    {
        yield return null;
        var next = Next;
        NextScene = "";
        if (next != TitleSceneName || DebugOptions.AutoDownloadEnabled) yield return CoFetch();
        if (next != TitleSceneName) yield return CoStateLoadDownloaded(s);
        Director.BootUpFinished = true;
        SharedStateDelegates.PushStateTransitionWithParcel(s, next, _parcel, next == TitleSceneName ? 0 : 0.5f);
    }

    private IEnumerator CoFetch()
    {
        GameHelper.SetActive(_sky, true);
        _update = new(new());
        yield return _update.Run();
        FilesFetched = _update.Arrived;
    }
}
