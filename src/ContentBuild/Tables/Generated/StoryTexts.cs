using Client.DataModel.Tables;
using Sixfold.Shared;

namespace Sixfold.ContentBuild.Tables;

/// <summary>Titles and synopses of stories, under all the keys that menus, quests and the skip ask for.</summary>
public static class StoryTexts
{
    private static readonly Reading<StoryWords> Words = new(StoryFolder.Words, "art", "fonts", "sound", "story");

    public static IEnumerable<StoryText> Add(Rows rows, string content, IEnumerable<(string Path, string Text)> files)
    {
        var words = new Lazy<StoryWords>(() => Words.Of(content));
        foreach (var (path, text) in files)
        {
            if (StoryReader.Read(path, text, words.Value, rows.Wrong) is not { } story) continue;
            // Reports already here what makes a story unplayable: the sets are bound much later.
            StoryWriter.Write(story, rows.Wrong);
            foreach (var key in Titles(story, rows)) rows.Add(new TextRecord { Id = key, ja = story.Title }, new(path, story.Number));
            foreach (var part in story.Parts)
                foreach (var key in Synopses(story, part, rows)) rows.Add(new TextRecord { Id = key, ja = part.Synopsis }, new(path, part.Number));
            yield return story;
        }
    }

    private static IEnumerable<string> Titles(StoryText story, Rows rows) => story.Kind switch
    {
        StoryKind.Main => ["EPISODE_NAME_" + Place(story), .. Number(story, rows).Prepend(Place(story)).Select(episode => "STORY_EPISODE_CAPTION_" + episode)],
        StoryKind.Season or StoryKind.Clan => [$"{story.Kind.ToString().ToUpperInvariant()}_EVENT_STORY_NAME_{story.Id}"],
        // The list of such stories asks for the season's names, the album for their own.
        StoryKind.Elemental => [$"SEASON_EVENT_STORY_NAME_{story.Id}", $"ELEMENTAL_EVENT_STORY_NAME_{story.Id}"],
        StoryKind.Bond => [$"CHARACTER_STORY_NAME_{story.Id}"],
        _ => [],
    };

    private static IEnumerable<string> Synopses(StoryText story, StoryPart part, Rows rows) => story.Kind switch
    {
        StoryKind.Main => Number(story, rows).Prepend(Place(story)).Select(key => $"ADVENTURE_SYNOPSIS_{key}{char.ToUpperInvariant(part.Half)}"),
        StoryKind.Season or StoryKind.Clan => [$"ADVENTURE_{story.Kind.ToString().ToUpperInvariant()}_SYNOPSIS_{story.Id}"],
        _ => [],
    };

    private static string Place(StoryText story) => $"{story.Episode.Series:D2}{story.Episode.Chapter:D2}{story.Episode.Episode:D2}";

    /// <summary>An episode's number without its difficulty.</summary>
    private static IEnumerable<string> Number(StoryText story, Rows rows) =>
        rows.Of<MainStoryDataRecord>().Where(row => (row.Series, row.Chapter, row.Episode) == story.Episode).Select(row => $"{row.Id / 10:D7}").Distinct();
}
