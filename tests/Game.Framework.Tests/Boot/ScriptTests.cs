namespace Sixfold.Game.Framework.Tests;

/// <summary>The scripts that play the built game from its start.</summary>
public class ScriptTests
{
    private static string Play(string name) => new Stage().Play(File.ReadAllText(Path.Combine(Home.Root, "tests/scripts", name)), name);

    [Fact]
    public void Three_rounds_leave_nothing_behind() => Assert.Contains("round 3", Play("lobby.txt"));

    /// <summary>Whatever was saved before the end is there, the rest is lost.</summary>
    [Fact]
    public void A_crashed_program_restarts_with_the_same_folder()
    {
        var stage = new Stage();
        Prefs.Set("Saved", 1);
        stage.Frames();
        stage.Play(File.ReadAllText(Path.Combine(Home.Root, "tests/scripts/crash.txt")), "crash.txt");
        Prefs.Set("Unsaved", 1);
        stage.Play("crash");
        Assert.Equal((true, false), (Prefs.Has("Saved"), Prefs.Has("Unsaved")));
    }

    [Fact]
    public void The_workshop_leads_to_any_fight() => Assert.Contains("shot h.png", Play("workshop.txt"));

    [Fact]
    public void A_damaged_file_is_the_only_one_that_is_fetched_again() => Assert.Contains("loading 0  fetched 1", Play("recover.txt"));

    [Fact]
    public void An_unreadable_fight_has_a_way_out() => Assert.Contains("SqStateTurn", Play("cut-save.txt"));

    [Fact]
    public void Damaged_saves_lead_back_and_missing_effects_hold_no_fight() => Assert.EndsWith("There is no effect 'spearhead_bottom'", Play("bad-saves.txt"));

    [Fact]
    public void Damaged_files_and_a_finger_that_never_leaves_hold_no_fight()
    {
        var stage = new Stage();
        Chance.Seed(1);
        Assert.EndsWith("until Fight_Main/Next usable", stage.Play(File.ReadAllText(Path.Combine(Home.Root, "tests/scripts/bad-fight.txt")), "bad-fight.txt"));
    }

    /// <summary>Rides, calls, moves and attacks by touch, with the messages for wrong moves, up to the winner. Anything else stops the script.</summary>
    [Fact]
    public void A_fight_is_played_by_hand()
    {
        var stage = new Stage();
        Chance.Seed(1);
        Assert.Contains("until DebugMenu shows", stage.Play(File.ReadAllText(Path.Combine(Home.Root, "tests/scripts/whole-fight.txt")), "whole-fight.txt"));
    }

    /// <summary>Reached through the button, the lead's own page and a called unit's ability; declined, paid and resolved.</summary>
    [Fact]
    public void Abilities_are_used_by_hand() => Assert.EndsWith("until Fight_Main/UnitInfo/Help gone", Play("ability.txt"));

    [Fact]
    public void Fingers_without_patience_hold_no_fight() => Assert.EndsWith("until Fight_Main/Next usable", Play("fumble.txt"));
}
