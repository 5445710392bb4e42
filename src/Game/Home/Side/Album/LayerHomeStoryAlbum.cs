using Client.Scenes.Parcels;
using Nexa;
using Plinth.AssetBundles;
using Plinth.Media.Middleware;

namespace Client.Scenes.Menus;

/// <summary>Past events, each with its banner. After rereading a story, the player returns to its event.</summary>
public sealed class LayerHomeStoryAlbum : LayerMenuButtons<ModelHome, LayerHomeStoryAlbum.LayerHomeStoryAlbumButtonId>
{
    public enum EventType { None, SeasonEvent, ClanEvent, ElementalEvent }
    public enum LayerHomeStoryAlbumButtonId { None, SelectedBanner, Close }

    [Scene] public CircularViewerMenu? BannerScrollView;
    [Scene] private SceneObject? _notFound;

    /// <summary>The album that opens next.</summary>
    private EventBannerRecord? _chosen;

    public MenuListStoryAlbumParcel? Handle { get; private set; }

    protected override (CircularViewerScroll? List, LayerHomeStoryAlbumButtonId Row) Rows => (BannerScrollView, LayerHomeStoryAlbumButtonId.SelectedBanner);

    public static Answer Open(StateStack s, IOpener from, MenuListStoryAlbumParcel parcel) =>
        WayIn.Screen<LayerHomeStoryAlbum>(s, from, "Home_StoryAlbum", parcel);

    /// <param name="argv">The model, and the event to open at once.</param>
    public override void Initialize(object?[]? argv)
    {
        base.Initialize(argv);
        Handle = argv.SafeGetElementAt(1) as MenuListStoryAlbumParcel;
        Fsm.Init(StateIdle_);
        PushStateShow(Fsm);
        Fsm.Push(CoGetAlbums(Fsm));
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        GameData.RemoveApiResponse(GameData.ApiKeyOfGetStoryAlbumList);
    }

    private IEnumerator CoGetAlbums(StateStack s)
    {
        if (LayerHomeMenuList.NeedStoryAlbumApiRequest())
            yield return MenuStateDelegates.CoRequest(s, SharedStateDelegates.PushStateRequestGetStoryAlbumListApi);
        var albums = GameData.Answer<GetStoryAlbumListResponse>();
        var banners = albums?.StoryAlbumInfoList.Select(story => EventBannerRecord.BannerOf(story.EventId)).Distinct() ?? [];
        MenuStateDelegates.PushStateBannerLoader(s, banners.Where(banner => AssetBundleManager.ContainsInManifest(banner.Split(',')[0])), Model!.TextureMap);
        yield return null;
        SetEventBannerList(EventBannerRecord.GetBannerRecordList(albums, Model.TextureMap));
    }

    private void SetEventBannerList(EventBannerRecord[] albums)
    {
        BannerScrollView?.SetRecords(albums);
        GameHelper.SetActive(_notFound, albums.Length == 0);
        // If the event no longer exists, the album opens at its beginning.
        _chosen = Array.Find(albums, album => album.EventId == Handle?.EventId);
    }

    private StateStackResult StateIdle_(StateStack s)
    {
        if (Clicked.Id == LayerHomeStoryAlbumButtonId.SelectedBanner)
        {
            SoundManager.PlayCommon("select");
            _chosen = BannerScrollView!.GetRecordAt(BannerScrollView.SelectedIndex) as EventBannerRecord;
        }

        if (_chosen is { } album)
        {
            _chosen = null;
            LayerHomeStoryAlbumStorySelect.Open(s, this, album);
        }
        else if (Clicked.Id == LayerHomeStoryAlbumButtonId.Close)
        {
            SoundManager.PlayCommon("cancel");
            PushStateClose(s);
        }
        else
        {
            PushStateClickedBars(s);
        }

        return StateStackResult.Yield;
    }
}
