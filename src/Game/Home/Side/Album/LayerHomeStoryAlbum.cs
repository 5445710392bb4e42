using Client.Scenes.Adventure;
using Client.Scenes.Parcels;
using Nexa;
using Plinth.AssetBundles;
using Plinth.Media.Middleware;

namespace Client.Scenes.Menus;

/// <summary>Stories of events that are over, to be read again. A read one leads back to its event.</summary>
public sealed class LayerHomeStoryAlbum : LayerMenuBase<ModelHome>
{
    public enum EventType { None, SeasonEvent, ClanEvent, ElementalEvent }
    public enum LayerHomeStoryAlbumButtonId { None, SelectedBanner, SelectedStory, Back, Close }

    private const float Seconds = 0.15f;

    private readonly Clicked<LayerHomeStoryAlbumButtonId> _clicked = new();

    [Scene] public CircularViewerMenu? BannerScrollView, StoryScrollView;
    [Scene] private SceneObject? _notFound, _events, _stories;
    [Scene] private Label? _eventName;

    private EventBannerRecord? _opened;

    public MenuListStoryAlbumParcel? Handle { get; private set; }

    /// <param name="argv">The model, and which event to open at once.</param>
    public override void Initialize(object?[]? argv)
    {
        base.Initialize(argv);
        Handle = argv.SafeGetElementAt(1) as MenuListStoryAlbumParcel;
        _clicked.Clear();
        Fsm.Init(StateIdle_);
        PushStateTransitionInAnimation(Fsm, Seconds, playSe: true);
        Fsm.Push(StateGetStoryAlbumList_);
    }

    public override void Reset()
    {
        base.Reset();
        BannerScrollView?.ClearRecords();
        StoryScrollView?.ClearRecords();
    }

    public override void OnTickFrame()
    {
        if (BannerScrollView?.IsSelected == true) _clicked.Take(LayerHomeStoryAlbumButtonId.SelectedBanner, Interactable);
        if (StoryScrollView?.IsSelected == true) _clicked.Take(LayerHomeStoryAlbumButtonId.SelectedStory, Interactable);
        base.OnTickFrame();
        BannerScrollView?.Tick();
        StoryScrollView?.Tick();
        _clicked.Clear();
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        GameData.RemoveApiResponse(GameData.ApiKeyOfGetStoryAlbumList);
    }

    [SceneCall] private void OnClickedButton(string name) => _clicked.Take(name, Interactable);

    private StateStackResult StateGetStoryAlbumList_(StateStack s)
    {
        switch (s.Phase++)
        {
            case 0 when LayerHomeMenuList.NeedStoryAlbumApiRequest(): SharedStateDelegates.PushStateRequestGetStoryAlbumListApi(s); break;
            case 0: break;
            case 1: MenuStateDelegates.PushStateSoftwareResetByRebootError(s, s.Reply); break;
            case 2:
                var banners = GameData.Answer<GetStoryAlbumListResponse>()?.StoryAlbumInfoList.Select(story => EventBannerRecord.BannerOf(story.EventId)).Distinct() ?? [];
                MenuStateDelegates.PushStateBannerLoader(s, banners.Where(banner => AssetBundleManager.ContainsInManifest(banner.Split(',')[0])), Model!.TextureMap);
                break;
            default:
                s.Pull();
                var albums = EventBannerRecord.GetBannerRecordList(GameData.Answer<GetStoryAlbumListResponse>(), Model!.TextureMap);
                BannerScrollView?.SetRecords(albums);
                GameHelper.SetActive(_notFound, albums.Length == 0);
                // An event that isn't there any more leaves the album where it begins.
                Open(Array.Find(albums, album => album.EventId == Handle?.EventId));
                break;
        }

        return StateStackResult.Yield;
    }

    private void Open(EventBannerRecord? album)
    {
        _opened = album;
        GameHelper.SetActive(_events, album == null);
        GameHelper.SetActive(_stories, album != null);
        _eventName?.Text = album?.Name ?? "";
        StoryScrollView?.SetRecords((album?.Stories ?? []).Select((story, i) => new EventStoryRecord(story, i + 1)));
    }

    private StateStackResult StateIdle_(StateStack s)
    {
        var clicked = _clicked.Id;
        if (clicked == LayerHomeStoryAlbumButtonId.None)
        {
            PushStateClickedBars(s);
            return StateStackResult.Yield;
        }

        SoundManager.PlayCommon(clicked is LayerHomeStoryAlbumButtonId.Close or LayerHomeStoryAlbumButtonId.Back ? "cancel" : "select");
        switch (clicked)
        {
            case LayerHomeStoryAlbumButtonId.SelectedBanner: Open(BannerScrollView!.GetRecordAt(BannerScrollView.SelectedIndex) as EventBannerRecord); break;
            case LayerHomeStoryAlbumButtonId.SelectedStory when StoryScrollView!.GetRecordAt(StoryScrollView.SelectedIndex) is EventStoryRecord story: PushStatePlayStory(s, story.StoryId); break;
            // The way back leads out of the event first.
            case LayerHomeStoryAlbumButtonId.Close when _opened == null: PushStateTransitionOutAnimation(s, Seconds, isPullLayer: true); break;
            default: Open(null); break;
        }

        return StateStackResult.Yield;
    }

    private void PushStatePlayStory(StateStack s, long story)
    {
        var (album, back) = (_opened!.EventId, new Parcel(new MenuListStoryAlbumParcel(_opened.EventId)));
        AdventureEventData data = _opened.EventType switch
        {
            EventType.ClanEvent => new AdventureClanData(story, album, true, back, 0, false),
            EventType.ElementalEvent => new AdventureElementalEventData(story, album, true, back, 0, false),
            _ => new AdventureSeasonData(story, album, true, back, 0, false),
        };
        MenuStateDelegates.PushStateMenuScenesTransition(s, MenuScenes.Adventure, 0.05f, 0, null, new(data), true, false, TransitionCheck.AssetBundle);
    }
}
