using Client.Scenes.Adventure;
using Nexa;
using Server.Common;

namespace Client.Scenes.Menus.Story;

/// <summary>The chapters that the player has reached, and the episode that is being chosen.</summary>
public sealed class ModelStory : ModelMenuBase
{
    private static readonly PerWorld<List<GetItemRecord>> Rewards = new(() => []);

    /// <summary>Rewards that are still to be shown, whatever scene comes first.</summary>
    public static List<GetItemRecord> GetItemRecords => Rewards.Value;

    /// <summary>The story's end was reported to the server while the scenes changed. This notes its rewards; what it opened is passed to the caller.</summary>
    public static IEnumerator CoHearOfStory(StateStack s, Action<StartStoryResponse> learn)
    {
        const string key = GameData.ApiKeyOfStartStory;
        while (!ApiReceiver.IsDone(key)) yield return null;
        if (ApiReceiver.GetResultCode(key) != 0)
        {
            ApiReceiver.ClearAllRequests();
            MenuStateDelegates.PushStateTransition(s, "Title");
            yield return null;
        }

        if (GameData.GetApiResponse<StartStoryResponse>(key) is { } answer)
        {
            GetItemRecords.AddRange((answer.ItemTradeList ?? [])
                .Where(item => item.Type != (int)gv.ItemType.HomeSkin)
                .Select(item => new GetItemRecord(GetItemDialog.Story, (gv.ItemType)item.Type, item.ObjectId, item.Count)));
            learn(answer);
        }

        yield return MenuStateDelegates.CoStateGetQuestList(s);
    }

    public Dictionary<int, ChapterRecord> ChapterTable { get; } = [];
    public MainStoryData AdventureData { get; } = new();
    /// <summary>The episode that has just been reported as cleared for the first time, and what it opened.</summary>
    public long StoryIdClearedJustBefore { get; set; }
    public long[]? StoryIdsOpenedJustBefore { get; set; }

    /// <summary>Series and chapter as one number: 1 and 3 are 103.</summary>
    public static int GetChapterTableKey(int series, int chapter) => int.Parse($"{series:D2}{chapter:D2}", System.Globalization.CultureInfo.InvariantCulture);

    public void SetEpisodeRecord(EpisodeRecord record)
    {
        var key = GetChapterTableKey(record.Series, record.Chapter);
        if (!ChapterTable.TryGetValue(key, out var chapter)) ChapterTable[key] = chapter = new(record.Series, record.Chapter);
        chapter.AddEpisodeRecord(record);
    }

    public Dictionary<int, ChapterRecord> GetSeriesChapterTable(int series) => ChapterTable.Where(pair => pair.Value.Series == series).ToDictionary();
    public ChapterRecord? GetChapterRecord(int series, int chapter) => ChapterTable.GetValueOrDefault(GetChapterTableKey(series, chapter));
    public EpisodeRecord? GetEpisodeRecord(int series, int chapter, int difficulity, int episode) =>
        GetChapterRecord(series, chapter)?.GetEpisodeRecord(difficulity, episode);
    public EpisodeRecord? GetEpisodeRecord(long mainstoryId) =>
        GameData.MainStoryDataTable?[mainstoryId] is { } story ? GetEpisodeRecord(story.Series, story.Chapter, story.Difficulity, story.Episode) : null;

    public ChapterRecord? GetCurrentChapterRecord() => GetChapterRecord(AdventureData.Series, AdventureData.Chapter);
    public EpisodeRecord? GetCurrentEpisodeRecord() => GetCurrentChapterRecord()!.GetEpisodeRecord(AdventureData.Difficulity, AdventureData.Episode);
}
