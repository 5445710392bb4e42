using Client.Scenes.Adventure;
using Plinth.Foundation;
using Sixfold.Game.FightLab;

namespace Sixfold.Tests.Fight;

/// <summary>A fight's way in and out.</summary>
public class StartTests
{
    [Theory]
    [InlineData(7, 8, 7, 0)]
    [InlineData(7, 8, 8, 1)]
    [InlineData(7, 8, 0, 0)]
    [InlineData(8, 7, 0, 1)]
    [InlineData(7, 8, 99, 0)]
    public void Both_clients_find_the_same_first_player(long own, long other, long wanted, int index)
    {
        var settings = new SettingData { PreemptiveUserId = wanted };
        (settings.P1!.UserId, settings.P2!.UserId) = (own, other);
        // The seed belongs to the user, on whichever side they sit.
        foreach (var player in settings.Players) player.RandSeed = (uint)player.UserId * 1000;
        Assert.Equal(index, SceneFight.CommitPreemptive(settings));
        Assert.Equal(settings.Players[index].UserId, settings.PreemptiveUserId);
    }

    [Fact]
    public void Against_a_computer_without_an_id_the_first_player_is_drawn_once()
    {
        var settings = new SettingData();
        (settings.P1!.UserId, settings.P2!.UserId) = (7, 0);
        var first = new int[2];
        for (uint seed = 0; seed < 400; seed++)
        {
            (settings.PreemptiveUserId, settings.P1.RandSeed, settings.P2.RandSeed) = (0, seed * 151, seed * 67 + 5);
            var index = SceneFight.CommitPreemptive(settings);
            Assert.Equal(index, SceneFight.CommitPreemptive(settings));
            first[index]++;
        }

        Assert.All(first, times => Assert.InRange(times, 150, 250));
    }

    [Fact]
    public void Fights_follow_each_other_on_one_scene_and_repeat_from_their_seeds()
    {
        var fights = new SceneFights(LabFight.Begin());
        string Play(uint seed) => Fingerprint.Text(fights.Play(SceneFights.Settings(seed), seed));
        var first = Play(1);
        Assert.NotEqual(first, Play(2));
        Assert.Equal(first, Play(1));
        Assert.Equal("FightResult", fights.Exit!.NextScene);
    }

    [Theory]
    [InlineData(FightType.Character, "FightResult")]
    [InlineData(FightType.Debug, "DebugMenu")]
    [InlineData(FightType.Friend, "FightReception")]
    [InlineData(FightType.Training, "Home")]
    // From a saved fight in the workshop; after an episode; after the one whose story continues.
    [InlineData(FightType.Tutorial, "DebugMenu")]
    [InlineData(FightType.Tutorial, "Story", 1)]
    [InlineData(FightType.Tutorial, "Adventure", 3)]
    public void Each_kind_of_fight_leads_to_its_own_scene(FightType type, string scene, int episode = 0)
    {
        var fights = new SceneFights(LabFight.Begin());
        if (episode > 0) ModelAdventure.SetStoryData(new MainStoryData { Episode = episode });
        var settings = SceneFights.Settings(1);
        settings.FightType = type;
        var fight = fights.Play(settings, 1, fight => fight.StandUpFinished);
        fight.P2.RequestGiveUp();
        fights.GoOn();
        Assert.True(fight.IsWinner);
        Assert.Equal((JudgeReason.GiveUp, scene), (fight.JudgeReason, fights.Exit!.NextScene));
        Assert.Null(ModelFight.GetSettingData());
    }

    /// <summary>The server's clock may be an hour ahead of the player's.</summary>
    [Theory]
    [InlineData(-2, 0)]
    [InlineData(2, 1)]
    public void A_computer_wins_a_ranked_fight_that_begins_too_late(int seconds, int dialogs)
    {
        var fights = new SceneFights(LabFight.Begin());
        var settings = SceneFights.Settings(1);
        Director.SetStartupTime(Clock.Now.AddHours(1));
        (settings.FightType, settings.StartTime) = (FightType.Rank, Director.CurrentTime.AddMinutes(-GameData.GetFightCPUWinMinutes()).AddSeconds(-seconds));
        fights.Play(settings, 1, fight => fight.StandUpFinished || fights.Dialogs.Count > 0);
        Assert.Equal(dialogs, fights.Dialogs.Count);
    }
}
