using Sixfold.Game.FightLab;

namespace Sixfold.Tests.Fight;

/// <summary>What the scene makes of the computer's decisions.</summary>
public class ComputerTests
{
    [Fact]
    public void The_computer_uses_abilities_of_the_main_phase()
    {
        var fights = new SceneFights(LabFight.Begin());
        LabContent.Load();
        LabTexts.Load();
        var user = LabAbilities.Card(GameData.UnitTable![LabCards.Id(1)]!, "act rear: cost SoulBlast 1; do None -> Draw own 1");
        var settings = SceneFights.Settings(1);
        foreach (var side in settings.Players) side.DeckItems = [.. side.DeckItems.Select(item => item.UnitId == LabCards.Id(1) ? item with { UnitId = user.Id } : item)];

        var used = new List<CommandInitializeInvoke>();
        fights.Play(settings, 1, _ =>
        {
            fights.Scene.CommandManager.Executed += Note;
            return true;
        });
        fights.GoOn();
        Assert.NotEmpty(used);
        Assert.All(used, command => Assert.True(command.Ability.IsActivated));

        void Note(ICommand command)
        {
            if (command is CommandInitializeInvoke invoke) used.Add(invoke);
        }
    }
}
