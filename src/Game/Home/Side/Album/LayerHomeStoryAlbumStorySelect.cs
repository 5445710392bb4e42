using Client.Scenes.Adventure;
using Client.Scenes.Parcels;
using Plinth.AssetBundles;
using Plinth.Media.Middleware;
using ButtonId = Client.Scenes.Menus.LayerHomeStoryAlbumStorySelectButtonId;

namespace Client.Scenes.Menus;

public enum LayerHomeStoryAlbumStorySelectButtonId { None, SelectedStory, ShowStill, Close }

/// <summary>An event's stories. A player who has read all of a season's stories may look at the boss whom they have defeated.</summary>
public sealed class LayerHomeStoryAlbumStorySelect : LayerMenuButtons<ModelHome, LayerHomeStoryAlbumStorySelectButtonId>
{
    [Scene] private CircularViewerMenu? _storyScrollView;
    [Scene] private Label? _eventName, _stillLabel;
    [Scene] private RawImage? _bannerImage;
    [Scene] private Button? _stillButton;

    private EventBannerRecord _album = null!;

    protected override (CircularViewerScroll? List, LayerHomeStoryAlbumStorySelectButtonId Row) Rows =>
        (_storyScrollView, ButtonId.SelectedStory);

    public static Answer Open(StateStack s, IOpener from, EventBannerRecord album) =>
        WayIn.Screen<LayerHomeStoryAlbumStorySelect>(s, from, new("Home_StoryAlbumStorySelect", "Home_StoryAlbum"), album);

    /// <param name="argv">The model and the event.</param>
    public override void Initialize(object?[]? argv)
    {
        base.Initialize(argv);
        _album = (EventBannerRecord)argv![1]!;
        _eventName?.Text = _album.Name;
        GameHelper.SetActive(_bannerImage, _album.Banner != null);
        _bannerImage?.Texture = _album.Banner;
        Fsm.Init(StateIdle_);
        PushStateShow(Fsm);
        Fsm.Push(CoShowStories(Fsm));
    }

    /// <summary>How many stories an event has; 0 for kinds of events whose stories aren't counted.</summary>
    public static int GetStoryNum(LayerHomeStoryAlbum.EventType type, long eventId) => type switch
    {
        LayerHomeStoryAlbum.EventType.SeasonEvent =>
            GameData.SeasonEventStoryTable?.Records.Count(story => story.StoryGroupId == GameData.SeasonEventTable?[eventId]?.StoryGroupId) ?? 0,
        LayerHomeStoryAlbum.EventType.ClanEvent =>
            GameData.ClanEventStoryTable?.Records.Count(story => story.GroupId == GameData.ClanEventTable?[eventId]?.StoryGroupId) ?? 0,
        _ => 0,
    };

    private IEnumerator CoShowStories(StateStack s)
    {
        var pictures = _album.Stories.Select(story => EventStoryRecord.NamesOf(_album.EventType, _album.EventId, story).Picture)
            .Where(AssetBundleManager.ContainsInManifest);
        MenuStateDelegates.PushStateBundleLoader<Texture>(
            s, pictures, static name => name[(name.LastIndexOf('/') + 1)..], Model!.TextureMap.ContainsKey,
            (name, texture) => Model.TextureMap.Add(name, texture));
        yield return null;
        _storyScrollView?.SetRecords(EventStoryRecord.GetReleasedStoryRecordList(_album, Model.TextureMap));
        var (read, all) = (_album.Stories.Length, GetStoryNum(_album.EventType, _album.EventId));
        GameHelper.SetActive(_stillButton, _album.EventType == LayerHomeStoryAlbum.EventType.SeasonEvent);
        _stillButton?.Interactable = read >= all;
        _stillLabel?.Text = read >= all ? GameData.GetLocalizedText("STORYALBUM_STILL") : GameData.GetLocalizedText("STORYALBUM_STILL_CLOSED", all - read);
    }

    private StateStackResult StateIdle_(StateStack s)
    {
        switch (Clicked.Id)
        {
            case ButtonId.Close:
                SoundManager.PlayCommon("cancel");
                PushStateClose(s);
                break;
            case ButtonId.ShowStill:
                SoundManager.PlayCommon("select");
                LayerHomeStoryAlbumStillDialog.Open(s, this, _album.EventId);
                break;
            case ButtonId.SelectedStory when _storyScrollView!.GetRecordAt(_storyScrollView.SelectedIndex) is EventStoryRecord story:
                SoundManager.PlayCommon("select");
                PushStatePlayStory(s, story.StoryId);
                break;
            default: PushStateClickedBars(s); break;
        }

        return StateStackResult.Yield;
    }

    private void PushStatePlayStory(StateStack s, long story)
    {
        var (album, back) = (_album.EventId, new Parcel(new MenuListStoryAlbumParcel(_album.EventId)));
        AdventureEventData data = _album.EventType switch
        {
            LayerHomeStoryAlbum.EventType.ClanEvent => new AdventureClanData(story, album, true, back, 0, false),
            LayerHomeStoryAlbum.EventType.ElementalEvent => new AdventureElementalEventData(story, album, true, back, 0, false),
            _ => new AdventureSeasonData(story, album, true, back, 0, false),
        };
        MenuStateDelegates.PushStateMenuScenesTransition(s, MenuScenes.Adventure, new(data), TransitionCheck.AssetBundle, showUnitLoading: false);
    }
}
