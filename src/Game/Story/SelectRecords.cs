namespace Client.Scenes.Menus.Story;

/// <summary>A chapter in a list.</summary>
public sealed partial class ChapterSelectRecord(ChapterRecord chapter) : CircularRecordMenu
{
    public int Series { get; } = chapter.Series;
    public int Chapter { get; } = chapter.Chapter;
}

public sealed partial class UIChapterSelectEntity : CircularEntityMenu;

/// <summary>An episode in a list.</summary>
/// <param name="itemIconCallback">Told the reward that was tapped.</param>
public sealed partial class EpisodeSelectRecord(EpisodeRecord episode, ItemKit? itemKit, Action<long>? itemIconCallback) : CircularRecordMenu
{
    public long StoryId { get; } = episode.StoryId;
    public int Episode { get; } = episode.Episode;
    public ItemKit? ItemKit { get; } = itemKit;
    public Action<long>? ItemIconCallback { get; } = itemIconCallback;
    public bool IsClose => NotBuilt.Answer(true);
}

public sealed partial class UIEpisodeSelectEntity : CircularEntityMenu
{
    /// <summary>For entries that stand outside a list: their place and their record.</summary>
    public void SetupForTutorial(object?[] argv) => NotBuilt.Answer();
}
