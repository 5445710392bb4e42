using Sixfold.Game.FightLab;

namespace Sixfold.Tests.Fight.AI;

public class StrengthTests
{
    /// <summary>Opponents get stronger from phaseai0001 to the default. Each pair plays the same fights from both sides; the ranges allow for chance.</summary>
    [Theory]
    [InlineData("phaseai0001", "phaseai0000", 0, 0.2)]
    [InlineData("phaseai0003", "phaseai0000", 0.05, 0.4)]
    [InlineData("phaseai0004", "phaseai0000", 0.15, 0.45)]
    [InlineData("phaseai0006", "phaseai0004", 0, 0.3)]
    [InlineData("phaseai0000", "quick", 0.85, 1)]
    public void Minds_are_as_strong_as_their_place_says(string first, string second, double least, double most)
    {
        const int Seeds = 20;
        var fights = new SceneFights(LabFight.Begin());
        var won = 0;
        for (uint seed = 1; seed <= Seeds; seed++)
        {
            LabMinds.Choose($"{first},{second}");
            won += fights.Play(SceneFights.Settings(seed), seed).IsWinner ? 1 : 0;
            LabMinds.Choose($"{second},{first}");
            won += fights.Play(SceneFights.Settings(seed), seed).IsLoser ? 1 : 0;
        }
        Assert.InRange(won / (2.0 * Seeds), least, most);
    }

    /// <summary>An opponent who stands alone with a full hand is a dull one, however hard the deck hits.</summary>
    [Fact]
    public void Opponents_in_episodes_and_grades_fill_their_field()
    {
        const int Fights = 20;
        var fights = new SceneFights(LabFight.Begin());
        LabContent.Load();
        var minds = GameData.CharacterFightDeckTable!.Records.Select(grade => grade.Mind)
            .Concat(GameData.MainStoryDataTable!.Records.Select(episode => episode.Mind)).Distinct().Order().ToArray();
        Assert.All(minds, mind =>
        {
            LabMinds.Choose($"phaseai0000,phaseai{mind:D4}");
            List<int> wings = [];
            for (uint seed = 1; seed <= Fights; seed++)
            {
                fights.Begin(LabDecks.Take(SceneFights.Settings(seed), "1100,1102"), seed);
                fights.Scene.CommandManager.Executed += Look;
                fights.GoOn();
                fights.Scene.CommandManager.Executed -= Look;
            }
            Assert.True(wings.Average() >= 2, $"phaseai{mind:D4} has {wings.Average():0.0} wings");

            void Look(ICommand command)
            {
                if (command is CommandTurnProgress { Progress: TurnProgressId.BattlePhase_End } && fights.Scene.Context is { TurnCount: >= 3, TurnPlayer: { Index: 1 } player })
                    wings.Add(player.FieldUnits.Count(unit => UnitContext.IsValid(unit) && unit!.IsRearguard));
            }
        });
    }
}
