using Client.DataModel.Tables;
using Sixfold.Shared;

namespace Sixfold.ContentBuild.Tables;

/// <summary>Every story that a table names has its file, with the parts that it needs, and every episode's file is played by some row.</summary>
public sealed partial class TableRules
{
    private const int Tutorial = 0, LastTutorial = 3;

    private void StoryFiles()
    {
        var files = compiler.Stories.GroupBy(s => s.Names().Book).ToDictionary(g => g.Key, g => g.First());
        foreach (var twice in compiler.Stories.Where(s => files[s.Names().Book] != s))
            Wrong(twice, $"this story is there already: {files[twice.Names().Book].File}");

        var episodes = All<MainStoryDataRecord>();
        foreach (var episode in episodes) Needs(episode, StoryNames.Main(episode.Series, episode.Chapter, episode.Episode), PartsOf(episode));
        foreach (var row in All<CharacterStoryDataRecord>()) Needs(row, StoryNames.Bond(row.CharacterId, row.Id), "a");
        foreach (var row in All<SeasonEventStoryRecord>()) Needs(row, StoryNames.Event("Season", row.StoryGroupId, row.Id), "a");
        foreach (var row in All<ClanEventStoryRecord>()) Needs(row, StoryNames.Event("Clan", row.GroupId, row.Id), "a");
        foreach (var row in All<ElementalEventStoryRecord>()) Needs(row, StoryNames.Event("Elemental", row.StoryGroupId, row.Id), "a");
        foreach (var lost in compiler.Stories.Where(s => s.Kind == StoryKind.Main && !episodes.Exists(e => (e.Series, e.Chapter, e.Episode) == s.Episode)))
            Wrong(lost, "no row of MainStoryData plays this episode: copy one in content/tables/server/MainStoryData.csv");

        foreach (var story in compiler.Stories.Where(s => episodes.Exists(e => (e.Series, e.Chapter, e.Episode) == s.Episode && e.SquareType == Fight)))
            foreach (var moment in Enum.GetValues<FightMoment>().Where(moment => !story.Talks.Exists(talk => talk.When == moment)))
                Wrong(story, $"its opponent says nothing at '@fight {moment.ToString().ToLowerInvariant()}'");

        void Needs(object row, StoryNames names, string parts)
        {
            if (!files.TryGetValue(names.Book, out var story)) Wrong(row, $"there is no story for it in content/story: {names.Book}");
            else if (string.Concat(story.Parts.Select(p => p.Half)) is var there && parts.Any(p => !there.Contains(p)))
                Wrong(story, $"its way needs part {string.Join(" and ", parts.Except(there))}");
        }
    }

    /// <summary>The first tutorial leads into a fight, the second is one, the third comes from one.</summary>
    private static string PartsOf(MainStoryDataRecord episode) => (episode.Series, episode.Chapter, episode.Episode) switch
    {
        (1, Tutorial, 1) => "a",
        (1, Tutorial, LastTutorial) => "b",
        (1, Tutorial, _) => "",
        _ => episode.SquareType == Fight ? "ab" : "a",
    };

    private void Wrong(StoryText story, string text) => compiler.Rows.Wrong(new Place(story.File, story.Number), text);
}
