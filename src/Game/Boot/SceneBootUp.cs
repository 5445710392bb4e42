using Client.DataModel;
using Client.Scripts;
using Plinth.AssetBundles;
using Plinth.Media.Middleware;
using Sixfold.Game.Boot;

namespace Client.Scenes.BootUp;

/// <summary>
/// The scene that every start and every reset goes through. Whoever enters another scene first is sent here
/// and comes back to it with the same parcel.
/// </summary>
public sealed class SceneBootUp : SceneFrame<SceneModel>, IParcelRecipient
{
    private const float BarWidth = 434, BarHeight = 16;
    private const string CommonAtlas = "atlases/common", ItemAtlas = "atlases/itemicon", Cards = "cards/common";

    [Scene] private SceneObject? _loadingRoot;
    [Scene] private Transform? _loadingProgressBar;
    [Scene] private Label? _loadingPercent;
    private AssetUpdate? _update;
    private Parcel? _parcel;

    static SceneBootUp() => World.Resetting += () => (FirstScene, NextScene, FilesFetched) = ("Fight", "", 0);

    /// <summary>Where a start without a destination leads, and every reset.</summary>
    public static string FirstScene { get; set; } = "Fight";

    /// <summary>Where to go when the game has booted.</summary>
    public static string NextScene { get; set; } = "";

    /// <summary>How many files the last start had to fetch.</summary>
    public static int FilesFetched { get; private set; }

    protected override void OnStart()
    {
        base.OnStart();
        Director.Reboot();
        // The download may have to ask something: dialogs sound from the program's own file until then.
        CueManager.RegisterWithFullPath("common", "mw/atom/common.acb");
        GameData.ClearObjectCatalog();
        GameData.ClearSpriteAtlas();
        GameData.ClearDepositData();
        AssetBundleManager.SetSourceAssetBundleUri(Director.AssetBundleServerRoot);
        Fsm.Init(CoBoot(Fsm));
    }

    /// <summary>It arrives one tick after the start; a boot without a scene change before it gets none.</summary>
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
        _update = new(s);
        yield return _update.Run();
        FilesFetched = _update.Arrived;
        SharedStateDelegates.PushStateLoadManifest(s, true);
        yield return null;
        SharedStateDelegates.PushStateLoadClientTables(s, true);
        yield return null;
        yield return CoLoadResidentResources(s);
        RegisterSounds();
        Director.BootUpFinished = true;
        var next = NextScene == "" ? FirstScene : NextScene;
        NextScene = "";
        SharedStateDelegates.PushStateTransitionWithParcel(s, next, _parcel);
    }

    /// <summary>Sheets that always sound; screens bring their own.</summary>
    private static void RegisterSounds()
    {
        CueManager.RegisterAcfWithPath(GameData.ToCueSheetAssetBundlePath("nexa.acf"));
        // The downloaded one may know more cues than the program's own.
        CueManager.Unregister("common");
        CueManager.Register("common", "common.acb");
        CueManager.Register("bgm", "bgm.acb", "bgm.awb");
    }

    /// <summary>What all screens use: the shared atlases, and the cache of card pictures. Fonts and shaders come with the program.</summary>
    private static IEnumerator CoLoadResidentResources(StateStack s)
    {
        var bundles = SharedStateDelegates.PushStateAssetLoader(s, [CommonAtlas, ItemAtlas, Cards]);
        yield return null;
        foreach (var name in new[] { CommonAtlas, ItemAtlas })
            if (bundles[name]!.LoadOneAsset<Atlas>(Path.GetFileName(name)) is var atlas && atlas != null) GameData.AddSpriteAtlas(atlas);
        var cards = bundles[Cards]!.LoadOneAsset<SceneObject>(nameof(IllustManager));
        if (IllustManager.Instance == null && cards != null) World.Copy(cards);
        IllustManager.Kit?.Reset();
        // The common atlas stays open: layouts look for its sprites.
        bundles.Release(ItemAtlas);
        bundles.Release(Cards);
    }
}
