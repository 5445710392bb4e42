using Plinth.AssetBundles;
using static Client.Scenes.Menus.ModelMenuBase;

namespace Client.Scenes.Menus;

/// <summary>The tabs' screens load before they are needed: the first one while the server is asked, the others while the player looks around.</summary>
public sealed partial class LayerHomeField
{
    /// <summary>Seconds without any movement before the next screen is loaded: that costs a frame or two.</summary>
    private const float Calm = 0.6f;

    private static readonly (HomeTopScene Tab, string Screen)[] Screens =
    [
        (HomeTopScene.Home, "Home_Top"),
        (HomeTopScene.Fight, "FightReception_Top"),
        (HomeTopScene.Card, "CardMenu_Top"),
        (HomeTopScene.Shop, "Home_ShopTop"),
    ];

    /// <summary>
    /// Where players usually go from here, the most likely first. Their pictures are unpacked in the background
    /// meanwhile, even for scenes that begin only when Home is left.
    /// </summary>
    private static readonly string[] Near = ["FightReception_Top", "CardMenu_Top", "CardMenu_CardList", "Home_ShopTop", "Menus_DeckList", "OpenPack_Top"];

    private readonly List<AssetBundleHandle> _near = [];
    /// <summary>The bundles to open ahead, and what to unpack from each.</summary>
    private (string Bundle, Action Expect)[]? _soon;
    private SceneLoader? _ahead;
    private int _there, _expected;
    private float _calm;

    /// <summary>A player who wants to open a screen waits until this has ended: nothing is loaded twice.</summary>
    private bool IsLoadingAhead => _ahead != null;

    /// <summary>A tab's screen; null for the room, which is a scene.</summary>
    private static string? ScreenOf(HomeTopScene tab) => Array.Find(Screens, s => s.Tab == tab).Screen;

    private static string BundleOf(string screen) => "scenes/" + screen.Split('_')[0].ToLowerInvariant();

    protected override void OnDestroyed()
    {
        _ahead?.CleanUp();
        foreach (var bundle in _near) AssetBundleManager.ReleaseHandle(bundle);
        base.OnDestroyed();
    }

    private void LoadAhead()
    {
        // A failure is reported when the player wants to go there.
        if (_ahead?.IsDone == true)
        {
            _ahead.CleanUp();
            _ahead = null;
        }

        if (_ahead != null || _there == Screens.Length || Model == null) return;
        var wanted = ScreenOf(MenuScenesToTopScene(ModelHome.SceneOf(Model.HomeTopParcel?.Contents) ?? MenuScenes.Home));
        _calm = NextLayer != null && _timeline?.Playing != true ? _calm + Director.RealTime : 0;
        if (wanted != null && Model.LoadedLayerMap[wanted] == null) Begin(wanted);
        else if (_calm >= Calm) Begin(Screens[_there++].Screen);
    }

    private void ExpectNear()
    {
        if (!Picture.LooksAhead || NextLayer == null) return;
        _soon ??= [.. Near.Select(screen => (BundleOf(screen), (Action)(() => Layouts.Expect(screen)))), .. Packs()];
        if (_expected == _soon.Length) return;
        var (bundle, expect) = _soon[_expected];
        if (!AssetBundleManager.ContainsInManifest(bundle)) _expected++;
        else if (_near.Count == 0 || _near[^1].AssetBundleName != bundle) _near.Add(AssetBundleManager.RequestHandle(bundle)!);
        else if (_near[^1].Loaded)
        {
            _expected++;
            expect();
        }
    }

    /// <summary>Packs on sale are on the counter as soon as the player enters.</summary>
    private static IEnumerable<(string Bundle, Action Expect)> Packs() =>
        from bundle in (GameData.GachaTable?.Records ?? []).Select(pack => pack.BannerName).Distinct()
        where bundle != ""
        select (bundle, (Action)(() => Array.ForEach(OpenPackRecord.Outside, part => AssetBundleManager.LoadAhead(bundle, part))));

    private void Begin(string screen)
    {
        _calm = 0;
        if (Model!.LoadedLayerMap[screen] != null || SceneHelper.IsLoaded(screen) || !AssetBundleManager.ContainsInManifest(BundleOf(screen))) return;
        _ahead = MenuStateDelegates.LoadLayers(BundleOf(screen), screen, Model.LoadedLayerMap);
    }
}
