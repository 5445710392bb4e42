namespace Sixfold.Tests.Fight.Board;

public class FigureTests
{
    private readonly BoardStage _board = new("phase=battle turn=3 P1 S=3 R1=1 R4=1 | P2 S=3 R1=2");

    private FightContext Fight => _board.Model.Context;
    private int Standing => Fight.Players.Sum(player => player.UIContext!.Circles.Count(circle => circle.Substance != null));
    /// <summary>Including those that are still folding up.</summary>
    private int Shown => World.FindAll<Substance>().Count;

    /// <summary>Units that may fight stand up. A lead behind an interceptor can't be attacked.</summary>
    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    public void Figures_stand_up_and_step_back(float speed)
    {
        Fight.SetAutoMode(true);
        Fight.SetAutoSpeed(speed);
        Assert.Equal((4, 4), (Standing, Shown));
        var (leader, guard) = (_board.P1.GetCircleController(CircleId.S)!.Substance!, _board.P2.GetCircleController(CircleId.R1)!.Substance!);
        Assert.Equal((1f, 1f), (leader.Ratio, leader.Image!.Color.A));
        Assert.NotNull(leader.Image.Texture);
        Assert.True(guard.InterceptIcon!.Object.Active);
        // Both totals are above their owner's front row.
        Assert.True(leader.Image.Transform.LocalScale.X < guard.Image!.Transform.LocalScale.X);

        Fight.SetTurnProgress(TurnProgressId.BattlePhase_End);
        _board.Stage.Frames(20);
        Assert.Equal((0, 0), (Standing, Shown));
        Fight.SetTurnProgress(TurnProgressId.BattlePhase_Playable);
        _board.Stage.Frames(30);
        Assert.Equal((4, 4), (Standing, Shown));
    }

    [Fact]
    public void A_figure_goes_with_its_card()
    {
        _board.Run("retire", new CommandRetire(_board.P1.GetFieldUnitAt(CircleId.R4)!.UniqueId, CommandRetire.RetireReason.None, 0));
        Assert.Equal((3, 3), (Standing, Shown));
    }

    [Fact]
    public void Without_a_template_the_cards_fight()
    {
        Fight.SetTurnProgress(TurnProgressId.BattlePhase_End);
        _board.Stage.Frames(20);
        _board.Model.RemovePrefab("Substance");
        foreach (var figure in World.FindAll<Substance>(hidden: true)) World.Destroy(figure.Object);
        _board.Stage.Frames();
        Fight.SetTurnProgress(TurnProgressId.BattlePhase_Playable);
        _board.Stage.Frames(10);
        Assert.Equal(0, Standing);
    }

    /// <summary>A single reason loops; two take turns, and the last one left continues alone.</summary>
    [Fact]
    public void Reasons_that_hold_a_unit_back_take_turns()
    {
        var unit = _board.P1.GetFieldUnitAt(CircleId.R1)!;
        unit.Restrainted = true;
        Assert.Equal(["restraint loops"], Seen(3));
        unit.Paralyzed = true;
        Assert.Equal(["restraint", "paralyze", "restraint"], Seen(300));
        unit.Restrainted = false;
        Assert.Equal(["paralyze loops"], Seen(3));
        _board.Run("retire", new CommandRetire(unit.UniqueId, CommandRetire.RetireReason.None, 0));
        Assert.Empty(Seen(3));
    }

    /// <summary>A restraint affects only the turn player.</summary>
    [Fact]
    public void The_enemy_shows_no_restraint()
    {
        _board.P2.GetFieldUnitAt(CircleId.R1)!.Restrainted = true;
        Assert.Empty(Seen(3));
    }

    private List<string> Seen(int frames)
    {
        var seen = new List<string>();
        for (var i = 0; i < frames; i++)
        {
            _board.Stage.Frames();
            if (i < 2) continue;
            var now = string.Join('+', World.FindAll<VFXUnitStatusObject>().Select(effect => effect.Object.Name + (effect.IsLooping ? " loops" : "")));
            if (now != "" && seen.LastOrDefault() != now) seen.Add(now);
        }

        return seen;
    }
}
