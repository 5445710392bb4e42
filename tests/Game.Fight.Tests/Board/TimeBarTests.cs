namespace Sixfold.Tests.Fight.Board;

/// <summary>The thinking time as players see it, on the real screen.</summary>
public class TimeBarTests
{
    private const int Cells = 10;

    private readonly BoardStage _board = new("P1 S=3 | P2 S=3");

    private UISegmentedTimer Bar => _board.Model.SegmentedTimer!;
    /// <summary>The visible segments, starting with the first: l full, c running, b blinking.</summary>
    private string Standing => string.Concat(Enumerable.Range(1, Cells).Select(i => Bar.CellAt(i)!).Where(cell => cell.Mode == SegmentedTimerCellMode.Idle).Select(cell => cell.Pace.Clip[0]));

    [Theory]
    // Seconds left, the segments, how much colour the running one still has, and whether the clock for the last seconds shows.
    [InlineData(120, "llllllllll", 1, false)]
    [InlineData(90, "lllllllc", 0.75, false)]
    [InlineData(36.5, "lllb", 0.52, false)]
    [InlineData(15, "lb", 0.625, true)]
    [InlineData(11, "c", 0.917, true)]
    [InlineData(3, "b", 0.25, true)]
    [InlineData(0, "", 0, false)]
    public void The_time_left_shows_in_segments(float seconds, string segments, double colours, bool warns)
    {
        Rest(seconds);
        Bar.RequestReset();
        _board.Stage.Frames(60 * 5);
        Assert.Equal(segments, Standing);
        if (segments != "") Assert.Equal(colours, Bar.CellAt(segments.Length)!.GradientRatio, 0.01);

        _board.P1.Timer.Enabled = true;
        _board.P1.SetRestTime(seconds);
        _board.Stage.Frames(15);
        Assert.Equal(warns, World.Find<UITimer>()!.CanvasGroup!.Alpha > 0);
    }

    [Fact]
    public void Segments_break_one_by_one_and_come_back_only_with_an_extension()
    {
        Rest(60);
        Bar.RequestReset();
        _board.Stage.Frames(60 * 5);
        Rest(40);
        _board.Stage.Frames();
        Assert.Equal((4, SegmentedTimerCellMode.Break), (Bar.LastSegment, Bar.CellAt(5)!.Mode));

        Rest(20);
        _board.Stage.Frames();
        Assert.Equal(3, Bar.LastSegment);
        _board.Stage.Frames();
        Assert.Equal(2, Bar.LastSegment);

        Rest(60);
        _board.Stage.Frames(60);
        Assert.Equal(2, Bar.LastSegment);
        Bar.RequestExtend();
        _board.Stage.Frames(60);
        Assert.Equal((5, "lllll"), (Bar.LastSegment, Standing));
    }

    /// <summary>An attack hides the time behind its totals, but a player who is asked something during it has to decide.</summary>
    [Fact]
    public void A_question_in_battle_shows_the_time()
    {
        var time = Bar.Object.Get<Group>()!;
        Rest(60);
        _board.Model.Context.SetTurnProgress(TurnProgressId.DamageStep_HitCheck);
        _board.Stage.Frames(30);
        Assert.Equal(0, time.Alpha);

        _board.Model.SetFocusLayer(new SceneObject("Question").Add<LayerChooseFieldUnit>());
        _board.Stage.Frames(30);
        Assert.Equal(1, time.Alpha);
    }

    /// <summary>It is shown above whatever covers the board.</summary>
    [Fact]
    public void The_time_stays_visible_above_a_leads_soul()
    {
        _board.Stage.Frames(30);
        var home = Bar.Transform.AnchoredPosition.Y;
        _board.Model.EnqueueOverlay(new(new SceneObject("Soul").Add<LayerSoul>(), _board.P1, OverlayId.None));
        _board.Stage.Frames(30);
        Assert.Equal((1, true), (Bar.Object.Get<Group>()!.Alpha, Bar.Object.Get<Canvas>()!.OverrideOrder));
        Assert.True(Bar.Transform.AnchoredPosition.Y > home + 400);
    }

    /// <summary>A player who leaves before drawing the turn's card loses time there, and the opponent waits for that.</summary>
    [Theory]
    [InlineData(false, 0)]
    [InlineData(true, 1)]
    public void Before_the_draw_the_time_shows_only_if_it_is_running(bool runs, float alpha)
    {
        _board.Model.Context.SetTurnProgress(TurnProgressId.StandPhase_Start);
        if (runs) _board.P1.StartCountDown();
        else _board.P1.StopCountDown();
        _board.Stage.Frames(30);
        Assert.Equal(alpha, Bar.Object.Get<Group>()!.Alpha);
    }

    [Fact]
    public void Only_a_long_choice_of_the_opponents_is_announced()
    {
        var (fight, label) = (_board.Model.Context, World.Find<UIThinkingNode>()!);
        fight.InitiativeIndex = 1;
        fight.SetAbilityProgress(AbilityProgressId.Effect_SelectTarget);
        _board.Stage.Frames(60);
        Assert.Equal(0, label.CanvasGroup!.Alpha);
        _board.Stage.Frames(60);
        Assert.Equal(1, label.CanvasGroup.Alpha);

        fight.InitiativeIndex = 0;
        _board.Stage.Frames(60);
        Assert.Equal((false, 0), (label.RequestShowing, label.CanvasGroup.Alpha));
    }

    private void Rest(float seconds) => _board.P1.SetTimeLimit(seconds);
}
