using Client.DataModel.Tables;
using Sixfold.Game.FightLab;

namespace Sixfold.Tests.Fight;

/// <summary>What a check does with events, and the order in which abilities then wait.</summary>
public class TriggerTests
{
    private const string Two = "P1 S=3@ R1=2@ | P2 S=3";
    private UnitRecord? _card;

    [Theory]
    [InlineData("", 4)]
    [InlineData(" once all", 2)]
    [InlineData(" once ability", 2)]
    [InlineData(" once card", 4)]
    public void Two_events_trigger_two_units_abilities_as_often_as_allowed(string once, int times)
    {
        var (abilities, units) = Begin(Two, $"auto field: when EndOfTurn turn=own{once}; do None -> Draw own 1");
        abilities.AddInduction([new InductionEndOfTurn(), new InductionEndOfTurn(), new InductionBeginOfTurn()]);
        abilities.InductionCheck(units);
        Assert.Equal(times, abilities.Triggereds.Count);
        Assert.Equal(2, abilities.Triggereds[^1].Inductions.Count);

        abilities.InductionCheck(units);
        Assert.Equal(times, abilities.Triggereds.Count);
    }

    [Fact]
    public void Abilities_sort_by_turn_player_then_type_then_trigger_order()
    {
        var (abilities, units) = Begin("P1 S=3@ | P2 S=3@ R1=1@",
            "forerunner field: when EndOfTurn; do None -> Draw own 1 & auto field: when EndOfTurn; do None -> Draw own 1 & first field: when EndOfTurn; do None -> Draw own 1");
        units.Reverse();
        abilities.AddInduction([new InductionEndOfTurn()]);
        abilities.InductionCheck(units);
        abilities.RegistActiveList();
        Assert.Equal(["2 201", "2 202", "2 203", "5 201", "3 201", "5 202", "3 202", "5 203", "3 203"], abilities.Actives.List.Select(ability => $"{ability.OwnerId} {(int)ability.Type}"));
        Assert.Empty(abilities.Triggereds);
    }

    [Fact]
    public void Repeated_triggers_have_different_numbers_whatever_was_removed()
    {
        var (abilities, units) = Begin("P1 S=3@ | P2 S=3", "auto field: when EndOfTurn turn=own; do None -> Draw own 1");
        abilities.AddInduction([new InductionEndOfTurn(), new InductionEndOfTurn()]);
        abilities.InductionCheck(units);
        abilities.RegistActiveList();
        abilities.RemoveForActives(abilities.Actives.List[0]);
        abilities.ClearInduction();
        abilities.AddInduction([new InductionEndOfTurn()]);
        abilities.InductionCheck(units);
        abilities.RegistActiveList();
        Assert.Equal([1, 2], abilities.Actives.List.Select(ability => ability.Number));
    }

    [Theory]
    [InlineData("lb 4", "1,1,1", 0)]
    [InlineData("lb 4", "1,1,1,1", 1)]
    [InlineData("hand", "1", 0)]
    public void Damage_and_place_decide_too(string head, string damage, int times)
    {
        var (abilities, units) = Begin($"P1 S=3@ dmg={damage} | P2 S=3", $"auto {head}: when EndOfTurn turn=own; do None -> Draw own 1");
        abilities.AddInduction([new InductionEndOfTurn()]);
        abilities.InductionCheck(units);
        Assert.Equal(times, abilities.Triggereds.Count);
    }

    /// <summary>Every check applies continuous abilities again.</summary>
    [Fact]
    public void A_lasting_status_is_logged_once()
    {
        var lab = Read("P1 S=3@ | P2 S=3", "cont field: do OneSelf -> LostTwinDrive");
        lab.Run(new CommandResetContinuous());
        lab.Run(new CommandResetContinuous());
        Assert.Equal("FIGHT-LOG-STATUS_LOST_TWIN_DRIVE", Assert.Single(lab.Model.LogManager.Records).Text);
    }

    private (AbilityManager Abilities, List<UnitContext> Units) Begin(string position, string ability)
    {
        var fight = Read(position, ability).Fight;
        var units = new List<UnitContext>();
        fight.GetSearchUnitsToList(units);
        return (fight.AbilityManager!, units);
    }

    private LabFight Read(string position, string ability)
    {
        var stage = LabFight.Begin();
        LabContent.Load();
        return Fixture.Read(stage, position, like => _card ??= LabAbilities.Card(like, ability));
    }
}
