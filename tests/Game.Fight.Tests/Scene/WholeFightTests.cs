using Sixfold.Game.FightLab;

namespace Sixfold.Tests.Fight;

/// <summary>Whole fights through the scene, both sides by the quick rules.</summary>
public class WholeFightTests
{
    [Fact]
    public void Fights_end()
    {
        var ends = Enumerable.Range(1, 8).Select(seed => LabScene.Dealt((uint)seed).PlayToEnd().Fight).Select(fight => (fight.Judgement, fight.TurnCount)).ToArray();
        Assert.All(ends, end => Assert.InRange(end.TurnCount, 3, 15));
        Assert.Equal([-1, 1], ends.Select(end => end.Judgement).Distinct().Order());
    }

    [Fact]
    public void Neither_frame_length_nor_repeated_ticks_decide_a_fight()
    {
        var fight = Fingerprint.Text(LabScene.Dealt(2).PlayToEnd().Fight);
        Assert.Equal(fight, Fingerprint.Text(LabScene.Dealt(2, step: 1 / 60.0).PlayToEnd().Fight));

        var slow = LabScene.Dealt(2);
        slow.Scene.RunsOn = false;
        Assert.Equal(fight, Fingerprint.Text(slow.PlayToEnd().Fight));
    }
}
