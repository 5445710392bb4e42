namespace Sixfold.Tests.Fight.Board;

public class CutinTests
{
    private readonly BoardStage _board = new("P1 S=2 R1=3 R2=3 R3=3 | P2 S=2");

    private LayerCutin Screen => _board.Model.GetLayer<LayerCutin>("Fight_Cutin")!;

    public static TheoryData<LayerCutin.Order, string> Orders => new()
    {
        { LayerCutin.Order.Ride, "Ride" }, { LayerCutin.Order.AnimationRide, "Fighter" }, { LayerCutin.Order.Sentinel, "Guard" },
        { LayerCutin.Order.Heal_6, "Heal" }, { LayerCutin.Order.Damege_6, "Blow" },
    };

    /// <summary>Each shows its own part; afterwards the board receives touches again and nothing is left over.</summary>
    [Theory]
    [MemberData(nameof(Orders))]
    public void Every_cut_in_ends_and_gives_the_touches_back(LayerCutin.Order order, string part)
    {
        foreach (var (speed, most) in new[] { (1f, 100), (2f, 55) })
        {
            _board.Model.Context.SetAutoMode(speed > 1);
            _board.Model.Context.SetAutoSpeed(speed);
            var unit = order == LayerCutin.Order.Heal_6 ? null : _board.P1.SpearheadUnit;
            FightUtil.OpenCutin(_board.Model)!.SetupCutin(_board.P1, order, unit);
            Assert.Equal(Screen, _board.Model.FocusedLayer);
            _board.Stage.Frames(20);
            Assert.True(Screen.IsPlaying && Screen.MainCanvas!.Transform.Find(part)!.Object.Active, part);
            Assert.Equal(order is LayerCutin.Order.AnimationRide or LayerCutin.Order.Heal_6 ? 2 : 0, Screen.BustupSkin!.Count);
            // White flashes close together are dangerous for some people.
            Assert.Equal(speed <= 1, Screen.MainCanvas!.Transform.Find("Flash")!.Object.Get<Image>()!.Enabled);
            _board.Stage.Frames(most - 20);
            Assert.False(Screen.IsPlaying, $"{order} doesn't end");
            Assert.Equal((null, null, 0), (_board.Model.FocusedLayer, Screen.Gesture, Screen.BustupSkin.Count));
        }

        _board.Stage.Play("tap P1/S\nuntil TouchedLabel text \"" + _board.P1.SpearheadUnit!.Name + "\"");
    }

    /// <summary>Its card file defines how. It lasts two seconds, or until the player touches the screen.</summary>
    [Theory]
    [InlineData(false, 110, 140)]
    [InlineData(true, 21, 45)]
    public void A_great_card_comes_in_its_own_way(bool tapped, int least, int most)
    {
        var unit = _board.P1.FieldUnits.First(unit => unit?.Name == "Crowned Ember")!;
        FightUtil.OpenCutin(_board.Model)!.SetupCutin(_board.P1, LayerCutin.Order.Ride, unit);
        _board.Stage.Frames(20);
        if (tapped) Input.Feed(new(0, TouchPhase.Began, new(320, 300)));
        _board.Stage.Frames();
        Assert.Equal(["Ground", "Entrance", "Name", "Flash"], Shown("MainCanvas"));
        Assert.Equal(["Sun"], Shown("Lights"));
        Assert.Equal(["Embers"], Shown("Papers"));
        var frames = 20;
        for (; Screen.IsPlaying && frames < 200; frames++) _board.Stage.Frames();
        Assert.InRange(frames, least, most);

        string[] Shown(string parent)
        {
            var parts = parent == "MainCanvas" ? Screen.MainCanvas!.Transform : Screen.MainCanvas!.Transform.Find("Entrance/" + parent);
            return [.. Enumerable.Range(0, parts!.Count).Select(i => parts[i].Object).Where(part => part.Active).Select(part => part.Name)];
        }
    }

    /// <summary>Its own fighter calls first. The board comes back once, and then the card is there.</summary>
    [Theory]
    [InlineData("P1 S=2 hand=3,3,3 | P2 S=2", 0, 1)]
    [InlineData("P1 S=2 | P2 S=2 hand=3,3,3", 1, 0)]
    public void Nobody_sees_a_great_card_before_it_has_come(string position, int player, int calls)
    {
        var board = new BoardStage(position);
        var side = board.Model.Context.Players[player];
        var unit = side.HandUnits.First(unit => unit.Name == "Crowned Ember");
        var cutin = board.Model.GetLayer<LayerCutin>("Fight_Cutin")!;
        List<string> seen = [];
        board.Run("ride", new CommandRide(unit.UniqueId), () =>
        {
            var now = $"{(cutin.IsPlaying ? "picture" : "board")}{(side.GetCircleCardAt(CircleId.S)?.Unit == unit ? " with it" : "")}";
            if (seen.LastOrDefault() != now) seen.Add(now);
        });
        Assert.Equal(["board", "picture", "picture with it", "board with it"], seen);
        Assert.Equal(1, side.GetCircleCardAt(CircleId.S)!.GetCanvasAlpha());
        Assert.Equal(calls, side.AnimationRiddenCount);
    }

    [Fact]
    public void Without_an_animator_it_is_over_at_once()
    {
        World.Destroy(Screen.OrderAnime!.Object);
        _board.Stage.Frames();
        FightUtil.OpenCutin(_board.Model)!.SetupCutin(_board.P2, LayerCutin.Order.Ride, _board.P2.SpearheadUnit);
        _board.Stage.Frames(10);
        Assert.False(Screen.IsPlaying);
    }

    /// <summary>Its unit may have left before the picture has loaded.</summary>
    [Fact]
    public void A_unit_that_leaves_ends_nothing()
    {
        var unit = _board.P1.SpearheadUnit!;
        FightUtil.OpenCutin(_board.Model)!.SetupCutin(_board.P1, LayerCutin.Order.Damege_6, unit);
        _board.Model.DelCard(_board.P1.SetCardToCircle(CircleId.S, null));
        _board.Stage.Frames(100);
        Assert.False(Screen.IsPlaying);
    }
}
