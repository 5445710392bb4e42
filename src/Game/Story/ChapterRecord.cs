using Client.DataModel.Tables;
using Server.Common;

namespace Client.Scenes.Menus.Story;

public enum ChapterStatus { Close, New, NotClear, Clear, Complete }

/// <summary>The episodes of a chapter in both difficulties, as far as the player has come.</summary>
public sealed partial class ChapterRecord(int series, int chapter)
{
    private const int Normal = 1;
    private readonly Dictionary<int, EpisodeRecord> _normal = [], _hard = [];

    public int Series { get; } = series;
    public int Chapter { get; } = chapter;
    public ChapterStatus ChapterStatusOfNormal => NotBuilt.Answer(ChapterStatus.Close);
    public ChapterStatus ChapterStatusOfHard => NotBuilt.Answer(ChapterStatus.Close);

    /// <summary>The first of a number stays.</summary>
    public void AddEpisodeRecord(EpisodeRecord record) => EpisodesOf(record.Difficulity).TryAdd(record.Episode, record);
    public EpisodeRecord? GetEpisodeRecord(int difficulity, int episode) => EpisodesOf(difficulity).GetValueOrDefault(episode);

    private Dictionary<int, EpisodeRecord> EpisodesOf(int difficulity) => difficulity == Normal ? _normal : _hard;
}

/// <summary>An episode, and how the player stands with it.</summary>
public sealed partial class EpisodeRecord(MainStoryDataRecord? localRecord)
{
    public EpisodeRecord(gv.UserStory serverRecord) : this(GameData.MainStoryDataTable?[serverRecord.StoryId]) => ServerRecord = serverRecord;

    public MainStoryDataRecord? LocalRecord { get; } = localRecord;
    /// <summary>None for an episode that the player hasn't reached.</summary>
    public gv.UserStory? ServerRecord { get; }

    public long StoryId => LocalRecord?.Id ?? 0;
    public int Series => LocalRecord?.Series ?? 0;
    public int Chapter => LocalRecord?.Chapter ?? 0;
    public int Episode => LocalRecord?.Episode ?? 0;
    public int Difficulity => LocalRecord?.Difficulity ?? 0;
    public bool IsChapterEnd => LocalRecord?.ChapterLast > 0;
    public bool IsClear => ServerRecord?.IsClear ?? false;
    public bool ShouldMovieCache => LocalRecord?.MovieName.Any(name => !string.IsNullOrEmpty(name)) ?? false;
    public bool HasMovieCache => NotBuilt.Answer(false);
}
