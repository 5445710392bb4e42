using System.Globalization;
using Nexa;

namespace Client.Scenes.Menus;

/// <summary>An event whose stories the player has read.</summary>
public sealed class EventBannerRecord : CircularRecordMenu
{
    /// <param name="stories">All of one event.</param>
    /// <param name="banner">Without one, only the event's name is shown.</param>
    public EventBannerRecord(GetStoryAlbumListResponse.StoryAlbumInfoListParam[] stories, Texture? banner)
    {
        (EventId, EventType, Banner) = (stories[0].EventId, (LayerHomeStoryAlbum.EventType)stories[0].EventType, banner);
        Stories = [.. stories.Select(story => story.StoryId).Order()];
        var (name, start, end) = EventType switch
        {
            LayerHomeStoryAlbum.EventType.SeasonEvent when GameData.SeasonEventTable?[EventId] is { } held => (held.EventNameId, held.StartDate, held.EndDate),
            LayerHomeStoryAlbum.EventType.ClanEvent when GameData.ClanEventTable?[EventId] is { } held =>
                ($"CLAN_EVENT_NAME_{EventId}", held.StartDate, held.EndDate),
            LayerHomeStoryAlbum.EventType.ElementalEvent when GameData.ElementalEventTable?[EventId] is { } held =>
                (held.EventNameId, held.StartDate, held.EndDate),
            _ => ("", "", ""),
        };
        (Name, StartDate, EndDate) = (GameData.GetLocalizedText(name), Periods.Date(start), Periods.Date(end));
    }

    public long EventId { get; }
    public LayerHomeStoryAlbum.EventType EventType { get; }
    public long[] Stories { get; }
    public string Name { get; }
    public DateTime? StartDate { get; }
    public DateTime? EndDate { get; }
    public Texture? Banner { get; }

    public static string BannerOf(long eventId) => $"banners/event/{eventId:D6},info";

    /// <summary>The albums, the earliest event first.</summary>
    public static EventBannerRecord[] GetBannerRecordList(GetStoryAlbumListResponse? response, TextureMap banners) =>
        [.. (response?.StoryAlbumInfoList ?? []).GroupBy(story => story.EventId)
            .Select(stories => new EventBannerRecord([.. stories], banners[BannerOf(stories.Key)]))
            .OrderBy(album => album.StartDate)];
}

public sealed class UIStoryAlbumEventBanner : CircularEntityMenu
{
    private const string DateTextId = "STORYALBUM_DIALOG_DATE";

    private static readonly Dictionary<LayerHomeStoryAlbum.EventType, string> Kinds = new()
    {
        [LayerHomeStoryAlbum.EventType.SeasonEvent] = "STORYALBUM_CATEGORY_SEASON",
        [LayerHomeStoryAlbum.EventType.ClanEvent] = "STORYALBUM_CATEGORY_SHOP",
        [LayerHomeStoryAlbum.EventType.ElementalEvent] = "STORYALBUM_CATEGORY_ELEMENTAL",
    };

    [Scene] private Label? _typeLabel, _nameLabel, _dateLabel, _countLabel;
    [Scene] private RawImage? _bannerImage;

    public override void Setup(object?[] argv)
    {
        base.Setup(argv);
        if (Record is not EventBannerRecord album) return;
        _typeLabel?.Text = GameData.GetLocalizedText(Kinds.GetValueOrDefault(album.EventType, ""));
        _nameLabel?.Text = album.Name;
        _dateLabel?.Text = album.StartDate == null ? "" : GameData.GetLocalizedTextWithFormat(DateTextId, Day(album.StartDate), Day(album.EndDate));
        _countLabel?.Text = GameData.GetLocalizedText("STORYALBUM_STORIES", album.Stories.Length);
        GameHelper.SetActive(_bannerImage, album.Banner != null);
        _bannerImage?.Texture = album.Banner;
    }

    private static string Day(DateTime? date) => date?.ToString("d MMMM", CultureInfo.InvariantCulture) ?? "";
}

/// <summary>One of an event's stories.</summary>
/// <param name="storyId">Its id.</param>
/// <param name="name">Its title.</param>
/// <param name="storyTitle">A picture of the place where it is set; without one the row stays plain.</param>
public sealed class EventStoryRecord(long storyId, string name, Texture? storyTitle) : CircularRecordMenu
{
    public long StoryId { get; } = storyId;
    public string Name { get; } = name;
    public Texture? StoryTitle { get; } = storyTitle;

    /// <summary>The ids of the story's picture and of its title.</summary>
    public static (string Picture, string Name) NamesOf(LayerHomeStoryAlbum.EventType type, long eventId, long storyId) => type switch
    {
        LayerHomeStoryAlbum.EventType.ClanEvent => (GameData.ClanEventIdToStoryAssetBundleName(eventId, storyId), $"CLAN_EVENT_STORY_NAME_{storyId}"),
        LayerHomeStoryAlbum.EventType.ElementalEvent =>
            (GameData.ElementalEventIdToStoryAssetBundleName(eventId, storyId), $"SEASON_EVENT_STORY_NAME_{storyId}"),
        _ => (GameData.SeasonEventIdToStoryAssetBundleName(eventId, storyId), $"SEASON_EVENT_STORY_NAME_{storyId}"),
    };

    public static EventStoryRecord[] GetReleasedStoryRecordList(EventBannerRecord album, TextureMap pictures) =>
    [
        .. from story in album.Stories
           let names = NamesOf(album.EventType, album.EventId, story)
           select new EventStoryRecord(story, GameData.GetLocalizedText(names.Name), pictures[names.Picture]),
    ];
}

public sealed class UIStoryAlbumEventStory : CircularEntityMenu
{
    [Scene] private Label? _titleLabel;
    [Scene] private RawImage? _storyTitleImage;

    public override void Setup(object?[] argv)
    {
        base.Setup(argv);
        if (Record is not EventStoryRecord story) return;
        _titleLabel?.Text = story.Name;
        GameHelper.SetActive(_storyTitleImage, story.StoryTitle != null);
        _storyTitleImage?.Texture = story.StoryTitle;
    }
}
