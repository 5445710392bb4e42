using Client.DataModel.Tables;

namespace Client.Scenes.Menus.Story;

public enum ChapterStatus { Close, New, NotClear, Clear, Complete }

/// <summary>The episodes of a chapter in both difficulties, as far as the player has got.</summary>
public sealed class ChapterRecord(int series, int chapter)
{
    private const int Normal = 1, Hard = 2;

    /// <summary>Null if the tables don't have this chapter; its number is then 0.</summary>
    public MainStoryChapterDataRecord? ChapterDataRecord { get; } =
        GameData.MainStoryChapterDataTable?.Records.Find(row => (row.Series, row.Chapter) == (series, chapter));
    public Dictionary<int, EpisodeRecord> EpisodeNormalTable { get; } = [];
    public Dictionary<int, EpisodeRecord> EpisodeHardTable { get; } = [];

    public int Series => ChapterDataRecord?.Series ?? 0;
    public int Chapter => ChapterDataRecord?.Chapter ?? 0;
    public string HardOpenDescripstionText => ChapterDataRecord == null ? "" : GameData.GetLocalizedText(ChapterDataRecord.HardOpenDescripstion);
    public string MovieName => ChapterDataRecord?.MovieName ?? "";
    public ChapterStatus ChapterStatusOfNormal => StatusOf(Normal);
    public ChapterStatus ChapterStatusOfHard => StatusOf(Hard);

    /// <summary>Of several episodes with the same number the first one stays.</summary>
    public void AddEpisodeRecord(EpisodeRecord record) => EpisodesOf(record.Difficulity).TryAdd(record.Episode, record);
    public EpisodeRecord? GetEpisodeRecord(int difficulity, int episode) => EpisodesOf(difficulity).GetValueOrDefault(episode);
    public Dictionary<int, EpisodeRecord> EpisodesOf(int difficulity) => difficulity == Normal ? EpisodeNormalTable : EpisodeHardTable;
    public ChapterStatus StatusOf(int difficulity)
    {
        var played = EpisodesOf(difficulity);
        if (!played.TryGetValue(1, out var first)) return ChapterStatus.Close;
        if (first.IsNew) return ChapterStatus.New;
        if (!first.IsClear) return ChapterStatus.NotClear;
        var length = (GameData.MainStoryDataTable?.Records ?? []).Where(row => (row.Series, row.Chapter, row.Difficulity) == (Series, Chapter, difficulity))
            .Select(row => row.Episode).DefaultIfEmpty().Max();
        if (played.Values.Where(episode => episode.IsClear).Max(episode => episode.Episode) < length) return ChapterStatus.NotClear;
        return played.Values.Count(episode => episode.IsComplete) >= length ? ChapterStatus.Complete : ChapterStatus.Clear;
    }
}
