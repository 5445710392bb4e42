using System.Globalization;
using Nexa;

namespace Client.Scenes.Menus;

/// <summary>An event whose stories the player has read.</summary>
public sealed class EventBannerRecord : CircularRecordMenu
{
    private static readonly Dictionary<LayerHomeStoryAlbum.EventType, string> Names = new()
    {
        [LayerHomeStoryAlbum.EventType.SeasonEvent] = "STORYALBUM_CATEGORY_SEASON",
        [LayerHomeStoryAlbum.EventType.ClanEvent] = "STORYALBUM_CATEGORY_SHOP",
        [LayerHomeStoryAlbum.EventType.ElementalEvent] = "STORYALBUM_CATEGORY_ELEMENTAL",
    };

    /// <param name="stories">All of one event.</param>
    /// <param name="banner">Without one the event's name stands alone.</param>
    public EventBannerRecord(GetStoryAlbumListResponse.StoryAlbumInfoListParam[] stories, Texture? banner)
    {
        (EventId, EventType, Banner) = (stories[0].EventId, (LayerHomeStoryAlbum.EventType)stories[0].EventType, banner);
        Stories = [.. stories.Select(story => story.StoryId).Order()];
        var season = EventType == LayerHomeStoryAlbum.EventType.SeasonEvent ? GameData.SeasonEventTable?[EventId] : null;
        var clan = EventType == LayerHomeStoryAlbum.EventType.ClanEvent ? GameData.ClanEventTable?[EventId] : null;
        var elemental = EventType == LayerHomeStoryAlbum.EventType.ElementalEvent ? GameData.ElementalEventTable?[EventId] : null;
        StartDate = Periods.Date(season?.StartDate ?? clan?.StartDate ?? elemental?.StartDate ?? "");
        Name = GameData.GetLocalizedText(season?.EventNameId ?? Names.GetValueOrDefault(EventType, ""));
    }

    public long EventId { get; }
    public LayerHomeStoryAlbum.EventType EventType { get; }
    public long[] Stories { get; }
    public string Name { get; }
    public DateTime? StartDate { get; }
    public Texture? Banner { get; }

    public static string BannerOf(long eventId) => $"banners/event/{eventId:D6},info";

    /// <summary>The earliest event first.</summary>
    public static EventBannerRecord[] GetBannerRecordList(GetStoryAlbumListResponse? response, TextureMap banners) =>
        [.. (response?.StoryAlbumInfoList ?? []).GroupBy(story => story.EventId).Select(stories => new EventBannerRecord([.. stories], banners[BannerOf(stories.Key)])).OrderBy(album => album.StartDate)];
}

public sealed class UIStoryAlbumEventBanner : CircularEntityMenu
{
    [Scene] private Label? _nameLabel, _dateLabel, _countLabel;
    [Scene] private RawImage? _bannerImage;

    public override void Setup(object?[] argv)
    {
        base.Setup(argv);
        if (Record is not EventBannerRecord album) return;
        _nameLabel?.Text = album.Name;
        _dateLabel?.Text = album.StartDate?.ToString("MMMM yyyy", CultureInfo.InvariantCulture) ?? "";
        _countLabel?.Text = string.Format(GameData.GetLocalizedText(album.Stories.Length == 1 ? "STORYALBUM_STORY" : "STORYALBUM_STORIES"), album.Stories.Length);
        GameHelper.SetActive(_bannerImage, album.Banner != null);
        _bannerImage?.Texture = album.Banner;
    }
}

/// <summary>One of an event's stories.</summary>
/// <param name="number">Counted within the event.</param>
public sealed class EventStoryRecord(long storyId, int number) : CircularRecordMenu
{
    public long StoryId { get; } = storyId;
    public int Number { get; } = number;
}

public sealed class UIStoryAlbumEventStory : CircularEntityMenu
{
    [Scene] private Label? _titleLabel;

    public override void Setup(object?[] argv)
    {
        base.Setup(argv);
        if (Record is EventStoryRecord story) _titleLabel?.Text = string.Format(GameData.GetLocalizedText("STORYALBUM_NUMBER"), story.Number);
    }
}
