using Client.Scenes.Fight.AI;
using Sixfold.Game.FightLab;

namespace Sixfold.Tests.Fight.AI;

public class MindTests
{
    /// <summary>What the default mind does in situations that players would notice.</summary>
    [Theory]
    [InlineData("P1 S=0 hand=1,3h,2,3,1 lib=2,2,2 | P2 S=0", "Mulligan", "Mulligan 0 [6,10] [14,16] [18,6,10]")]
    [InlineData("P1 S=1 hand=3,2,2x | P2 S=1", "Ride", "Ride 6; TurnProgress RidePhase_Check2")]
    [InlineData("P1 S=1 hand=3,1 | P2 S=1", "Ride", "TurnProgress RidePhase_Check2")]
    [InlineData("P1 S=2 hand=1,2 | P2 S=1", "Main", "Call; Call R1 6; CheckProgress DefeatCheck_Start")]
    [InlineData("P1 S=2 R1=2 R2=2 hand=1 | P2 S=1", "Main", "Call; Call R3 8; CheckProgress DefeatCheck_Start")]
    [InlineData("P1 S=2 R4=1 hand=3 | P2 S=1", "Main", "Move; Move 4")]
    [InlineData("P1 S=2 R1=2 hand=1x,3 | P2 S=1", "Main", "End")]
    [InlineData("P1 S=2 R1=2 hand=1x,1x | P2 S=1", "Main", "End")]
    [InlineData("P1 S=2 R1=2 hand=1x,1x,1x | P2 S=1", "Main", "Call; Call R2 6; CheckProgress DefeatCheck_Start")]
    [InlineData("phase=battle P1 S=2 R1=2 R2=1 | P2 S=2", "Battle", "4 -> 3 hits for 0")]
    [InlineData("phase=battle P1 S=3 lib=1,1 | P2 S=2", "Battle", "2 -> 3 hits for 0")]
    [InlineData("phase=battle P1 S=3 lib=1 | P2 S=2", "Battle", "no attack")]
    [InlineData("phase=battle P1 S=2 R1=2* | P2 S=3", "Battle", "2 -> 3 misses")]
    [InlineData("phase=battle P1 S=2* | P2 S=3", "Battle", "no attack")]
    [InlineData("P1 S=2 R1=2 | P2 S=3", "Trigger", "units 2")]
    public void The_default_mind_plays_sensibly(string position, string graph, string expected) => Assert.Equal(expected, Ask(position, graph, LabMinds.Text("phaseai0000")));

    [Fact]
    public void Built_minds_load_under_the_names_that_fights_ask_for()
    {
        LabFight.Begin();
        _ = new AIManager();
        var bundle = Bundle.Open(Assets.PathOf(AIManager.AssetBundleNameOfPhaseAI));
        Assert.All(bundle.Names, name => Assert.NotNull(bundle.Load<SceneObject>(name)?.Get<AIController>()));
        Assert.Contains(AIManager.PlayerToPhaseAIAssetName(new() { ClanId = 11 }), bundle.Names);
        Assert.Contains(AIManager.DefaultAbilityAI, bundle.Names);
    }

    [Theory]
    [InlineData("P1 S=2 R1=2 R4=1 hand=1 | P2 S=1", "ResultCallHand R1", "Call; Retire [4] 0 None; Call R1 8; CheckProgress DefeatCheck_Start")]
    [InlineData("P1 S=2 R1=2 hand=1 | P2 S=1", "ResultCallHand R1", "Call; Move 4; Call R1 6; CheckProgress DefeatCheck_Start")]
    [InlineData("P1 S=2 R3=2 hand=1 | P2 S=1", "ResultCallHand R3", "Call; Retire [4] 0 None; Call R3 6; CheckProgress DefeatCheck_Start")]
    [InlineData("P1 S=2 hand=3 | P2 S=1", "ResultCallHand R3", "End")]
    public void Calls_make_room(string position, string deed, string expected) => Assert.Equal(expected, Ask(position, "Main", $"graph Main\n  {deed}; ResultMainPhaseAction Call\n"));

    [Fact]
    public void A_graph_that_goes_round_in_circles_ends() =>
        Assert.Equal("End", Ask("P1 S=2 | P2 S=2", "Main", "graph Main\n  ResultMainPhaseAction End\n  while BranchExistsUnit MySHCircle\n    ClearSimulationAttackData\n"));

    /// <summary>250 steps are more than two frames may take, whatever the clock says.</summary>
    [Fact]
    public void A_long_decision_is_spread_over_frames()
    {
        var lab = Fixture.Read(LabFight.Begin(), "P1 S=2 | P2 S=2");
        var steps = string.Join("; ", Enumerable.Repeat("ClearSimulationAttackData", 250));
        var before = Clock.Frame;
        new MindLab(lab, $"graph Main\n  {steps}; ResultMainPhaseAction End\n").Ask("Main", 0);
        Assert.InRange(Clock.Frame - before, 3, 6);
    }

    /// <summary>Copies are made unit by unit; a side read from its stored form must be the same, even after both have drawn.</summary>
    [Fact]
    public void A_copy_is_what_its_bytes_would_be()
    {
        var fight = Fixture.Read(LabFight.Begin(), "P1 S=3 R1=2* hand=1,2 soul=1 drop=3 bind=2/ dmg=1,1/ | P2 S=3 R5=1").Fight;
        fight.P1.SpearheadUnit!.AddTriggerPower();
        fight.P1.Random(0, 10);
        var (bytes, read) = (new byte[16], new PlayerContext());
        fight.P1.Serialize(ref bytes, 0);
        read.RestoreSettings(fight.P1.Settings!);
        read.Deserialize(bytes, 0);
        var copy = new AIFightContext(fight, null, 0).MyContext;
        foreach (var side in new[] { read, copy, fight.P1 })
        {
            side.Random(0, 1000);
            side.SpearheadUnit!.AddTriggerPower();
            side.RemoveUnitFromZone(side.HandUnits[0]);
        }
        Assert.Equal(Stored(read), Stored(copy));
        Assert.Equal(10000, fight.P1.SpearheadUnit.GetFluctuationPowerAt(Expiration.Turn));
        Assert.NotSame(copy.SpearheadUnit, fight.P1.SpearheadUnit);
    }

    private static string Stored(PlayerContext side)
    {
        var bytes = new byte[16];
        var end = side.Serialize(ref bytes, 0);
        return Convert.ToHexString(bytes, 0, end);
    }

    private static string Ask(string position, string graph, string text)
    {
        var mind = new MindLab(Fixture.Read(LabFight.Begin(), position), text);
        return mind.Describe(graph, mind.Ask(graph, 0));
    }
}
