using Client.DataModel;
using Client.DataModel.Tables;
using Client.Scenes.Adventure;
using Client.Scenes.Fight.AI;
using Client.Scenes.Menus.Story;
using Scenario;

namespace Sixfold.Game.Menus.Tests;

public class StoryTests
{
    private const int Series = 1, Chapter = 2;

    [Theory]
    // Kind and numbers, then bundle, set, chapter, book, settings, label and synopsis.
    [InlineData("main 1 2 3", "adv/mainstoryscenariosseries01 MainStoryScenariosSeries01 Chapter_02 ep_0102030.book ChapterSettings_0102.book 0102030a ADVENTURE_SYNOPSIS_010203A")]
    [InlineData("second 12 100 3", "adv/mainstoryscenariosseries12 MainStoryScenariosSeries12 Chapter_100 ep_12100030.book ChapterSettings_12100.book 12100030b ADVENTURE_SYNOPSIS_1210003B")]
    [InlineData("bond 4567 34", "adv/kizunastoryscenario KizunaStoryScenarios Character_0000034 ep_0000045670.book ChapterSettings_0000034.book 0000045670 ")]
    [InlineData("season 4567 34", "adv/seasonstoryscenario SeasonStoryScenarios Chapter_000034 ep_000045670.book ChapterSettings_000034.book 000045670 ADVENTURE_SEASON_SYNOPSIS_4567")]
    [InlineData("clan 4567 34", "adv/clanstoryscenario ClanStoryScenarios Chapter_000034 ep_000045670.book ChapterSettings_000034.book 000045670 ADVENTURE_CLAN_SYNOPSIS_4567")]
    [InlineData("elemental 4567 34", "adv/elementalstoryscenario ElementalStoryScenarios Chapter_000034 ep_000045670.book ChapterSettings_000034.book 000045670 ")]
    public void A_story_is_found_by_its_numbers(string story, string names)
    {
        Binder.Open(null, new CharacterStoryDataRecord { Id = 4567, CharacterId = 34 });
        var words = story.Split(' ');
        var (first, second) = (int.Parse(words[1]), int.Parse(words[2]));
        IAdventureData data = words[0] switch
        {
            "bond" => new AdventureKizunaData(first, 0, null, 0, false),
            "season" => new AdventureSeasonData(first, second, false, null, 0, false),
            "clan" => new AdventureClanData(first, second, false, null, 0, false),
            "elemental" => new AdventureElementalEventData(first, second, false, null, 0, false),
            _ => new MainStoryData { Series = first, Chapter = second, Episode = int.Parse(words[3]), Progress = words[0] == "second" ? 1 : 0 },
        };
        Assert.Equal(names, string.Join(' ', data.GetScenarioAssetBundleName(), data.GetScenarioAssetName(), data.GetChapterName(), data.GetEpisodeBookFileName(), data.GetSettingBookFileName(), data.GetScenarioLabel(), data.GetSynopsisTextKey()));
    }

    [Theory]
    // The player's progress in two episodes: n new, o open, c clear, m clear with all missions.
    [InlineData("", ChapterStatus.Close)]
    [InlineData("n", ChapterStatus.New)]
    [InlineData("o", ChapterStatus.NotClear)]
    [InlineData("mn", ChapterStatus.NotClear)]
    [InlineData("cm", ChapterStatus.Clear)]
    [InlineData("mm", ChapterStatus.Complete)]
    public void Episodes_set_their_chapters_status(string played, ChapterStatus status)
    {
        MainStoryDataRecord[] episodes = [.. Enumerable.Range(1, 2).Select(i => new MainStoryDataRecord { Id = i, Series = Series, Chapter = Chapter, Episode = i, Difficulity = 1, SquareType = 1, StoryMissionId = [1] })];
        Binder.Open(null, [new MainStoryChapterDataRecord { Id = 1, Series = Series, Chapter = Chapter }, .. episodes]);
        var chapter = new ChapterRecord(Series, Chapter);
        foreach (var (i, state) in played.Index())
            chapter.AddEpisodeRecord(new(episodes[i]) { ServerRecord = new() { StoryId = i + 1, IsNew = state == 'n', IsClear = state is 'c' or 'm', MissionCleared1 = state == 'm', MissionCleared2 = state == 'm', MissionCleared3 = state == 'm' } });
        Assert.Equal(status, chapter.ChapterStatusOfNormal);
    }

    /// <summary>It is there at once: nothing has to be loaded.</summary>
    [Theory]
    [InlineData("z2e_local_WebPage", "WebPage")]
    [InlineData("z2e_local_nobody,there", null)]
    public void A_figure_may_come_with_the_program(string file, string? figure)
    {
        _ = new Stage();
        var files = new ScenarioFiles { FindAsset = { new NexaAssetsForScenario().FindAsset } };
        var setting = new GraphicSetting("Somebody", file, "Custom");
        Assert.Equal((figure, true), (files.Get<Puppet2dForScenario>(setting)?.Loaded?.Name, files.IsReady(setting)));
    }

    [Theory]
    [InlineData(FightType.Story, "phaseai0005")]
    [InlineData(FightType.Training, null)]
    public void An_episodes_opponent_thinks_as_its_row_says(FightType type, string? mind)
    {
        Binder.Open(null, [new MainStoryDataRecord { Id = 7, Mind = 5 }]);
        Assert.Equal(mind, AIManager.OpponentMind(new() { FightType = type, FightId = 7 }));
    }

    [Theory]
    // Which half, whether it has a fight, skipped by choice, in the tutorial, from the workshop; then where it leads.
    [InlineData(0, false, false, false, false, StoryWay.Menu)]
    [InlineData(0, true, false, false, false, StoryWay.Fight)]
    [InlineData(0, true, true, false, false, StoryWay.SecondHalf)]
    [InlineData(1, true, true, false, false, StoryWay.Menu)]
    [InlineData(1, true, false, false, false, StoryWay.Menu)]
    [InlineData(0, false, false, true, false, StoryWay.Fight)]
    [InlineData(1, false, false, true, false, StoryWay.Menu)]
    [InlineData(0, true, false, true, true, StoryWay.Workshop)]
    public void An_episode_leads_on(int half, bool hasFight, bool isSkipped, bool isTutorial, bool isWorkshop, StoryWay way)
    {
        Binder.Open(null, new MainStoryDataRecord { Id = 1, Series = 1, Chapter = 1, Episode = 1, Difficulity = 1, SquareType = (byte)(hasFight ? 1 : 0) });
        Assert.Equal(way, LayerAdventureScenarioViewer.WayOf(new() { Progress = half, IsFightSkip = isSkipped, IsDebugMenu = isWorkshop }, isTutorial));
    }
}
