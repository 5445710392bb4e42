using Server.Common;

namespace Client.Scenes.Menus.Story;

/// <summary>A chapter in a list.</summary>
public sealed class ChapterSelectRecord(ChapterRecord chapter) : CircularRecordMenu
{
    public int Series { get; set; } = chapter.Series;
    public int Chapter { get; set; } = chapter.Chapter;
    public string MovieName { get; set; } = chapter.MovieName;
}

/// <summary>An episode in a list.</summary>
public sealed class EpisodeSelectRecord : CircularRecordMenu
{
    /// <param name="episode">Copied in its current state.</param>
    /// <param name="itemKit">Draws the reward.</param>
    /// <param name="itemIconCallback">Receives the reward that was tapped.</param>
    public EpisodeSelectRecord(EpisodeRecord episode, ItemKit? itemKit, Action<long>? itemIconCallback)
    {
        (StoryId, Series, Chapter, Episode, Difficulity, Ride, OpenFG) =
            (episode.StoryId, episode.Series, episode.Chapter, episode.Episode, episode.Difficulity, episode.Ride, episode.OpenFG);
        (IsNew, IsClear, IsComplete, ClearMissions) = (episode.IsNew, episode.IsClear, episode.IsComplete, episode.ClearMissions);
        (UseStamina, HasBattle, CaptionText) = (episode.UseStamina, episode.HasBattle, episode.TitleText);
        (ItemKit, ItemIconCallback, ObjectId, ItemCount) = (itemKit, itemIconCallback, episode.ObjectId, episode.ItemCount);
        PrefabKey = HasBattle ? "FightEntity" : "StoryEntity";
    }

    public long StoryId { get; set; }
    public int Series { get; set; }
    public int Chapter { get; set; }
    public int Episode { get; set; }
    public int Difficulity { get; set; }
    public int Ride { get; set; }
    public int OpenFG { get; set; }
    public bool IsNew { get; set; }
    public bool IsClear { get; set; }
    public bool IsComplete { get; set; }
    public bool[] ClearMissions { get; set; }
    public int UseStamina { get; set; }
    public bool HasBattle { get; set; }
    public string CaptionText { get; set; }
    public ItemKit? ItemKit { get; set; }
    public Action<long>? ItemIconCallback { get; set; }
    public long ObjectId { get; set; }
    public int ItemCount { get; set; }

    /// <summary>Checked again each time: the grade may have risen.</summary>
    public bool IsClose => gv.Instance == null || gv.Instance.UserStoriesList?.Exists(story => story.StoryId == StoryId) != true || gv.Instance.My?.Fg < OpenFG;
}
