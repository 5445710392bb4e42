using System.Numerics;

namespace Sixfold.Tests.Fight.Board;

public class BoardTests
{
    private readonly BoardStage _board = new("P1 S=3 R4=1 hand=1,2,3 dmg=1,1 | P2 S=3 hand=1,2");

    [Fact]
    public void Touched_cards_show_their_names()
    {
        foreach (var (path, card) in new[] { ("P1/hand/2", _board.P1.HandCards[2]), ("P2/S", _board.P2.GetCircleCardAt(CircleId.S)), ("P1/R4", _board.P1.GetCircleCardAt(CircleId.R4)) })
            _board.Stage.Play($"tap {path}\nuntil TouchedLabel text \"{card!.Unit!.Name}\"");
    }

    /// <summary>On its way between hand and board, a card stays at the same pixel when the camera changes.</summary>
    [Fact]
    public void Cards_change_cameras_in_place()
    {
        foreach (var side in _board.Model.Context.Players)
        {
            var card = side.HandCards[0];
            var before = side.Camera2D!.ToScreen(card.Transform.Position);
            side.SetCardTo3D(card);
            Near(before, side.Camera3D!.ToScreen(card.Transform.Position));
            side.SetCardTo2D(card);
            Near(before, side.Camera2D!.ToScreen(card.Transform.Position));
        }

        static void Near(Vector3 wanted, Vector3 found) => Assert.True(Vector2.Distance(new(wanted.X, wanted.Y), new(found.X, found.Y)) < 1, $"{wanted} became {found}");
    }

    /// <summary>The screen has eight places; six damages fill the whole row.</summary>
    [Fact]
    public void Damage_is_spread_over_the_whole_row()
    {
        var zone = _board.P1.DamageZone!;
        float At(int index) => zone.LocatorAt(index)!.Position.Z;
        var (first, last) = (At(0), At(5));
        Assert.Equal(zone.Locators[7].Position.Z, last, 3);
        for (var i = 1; i < 5; i++) Assert.Equal(first + (last - first) * i / 5, At(i), 3);
    }

    /// <summary>Two damages at once may exceed the limit, and a lucky heal may still save the player.</summary>
    [Fact]
    public void A_restored_board_shows_damage_beyond_the_limit()
    {
        _board.P1.MaxDamage = 1;
        _board.P1.RemoveAllFieldObjects();
        for (var i = 0; i < 2; i++) Assert.Null(_board.P1.GetDamageCardAt(i));
        _board.P1.SyncFieldObjects();
        for (var i = 0; i < 2; i++) Assert.Same(_board.P1.GetDamageUnitAt(i), _board.P1.GetDamageCardAt(i)?.Unit);
    }

    /// <summary>A change of zero duration is complete at once, even in a frame of zero duration.</summary>
    [Fact]
    public void Camera_changes_may_take_no_time()
    {
        var camera = _board.Model.CameraControl!;
        camera.ToggleAngle();
        camera.OnUpdate(0);
        Assert.Equal((CameraAngleType.OrthoView, new Vector3(0, 40.5f, -1.2f)), (camera.Angle, camera.Transform.LocalPosition));
        Assert.False(camera.SetAngleIndex(CameraAngleType.StoS, 1));
        camera.ToggleAngle();
        Assert.True(camera.SetAngleIndex(CameraAngleType.StoS, 0.3f) && camera.IsBusy);
        _board.Stage.Frames(20);
        Assert.True(camera.IsIdle);
    }

    /// <summary>Lights and the battle's powers stay in place on the screen, just below the enemy's front row.</summary>
    [Fact]
    public void The_front_row_stays_off_the_lights_while_the_camera_travels()
    {
        var (camera, side) = (_board.Model.CameraControl!, _board.P2);
        var number = side.GetCircleController(CircleId.R1)!.Transform.Position - 1.25f * Vector3.UnitZ;
        List<float> heights = [];
        foreach (var view in (CameraAngleType[])[CameraAngleType.Default, CameraAngleType.StoS, CameraAngleType.Heal_S_P1, CameraAngleType.R1toR2, CameraAngleType.DamageP2, CameraAngleType.R2toS, CameraAngleType.Default])
        {
            camera.SetAngleIndex(view, 0.2f);
            do
            {
                _board.Stage.Frames();
                heights.Add(side.Camera3D!.ToScreen(number).Y);
            }
            while (camera.IsBusy);
        }

        Assert.InRange(heights.Max() - heights.Min(), 1, 20);
    }

    /// <summary>A card's motions wait for each other. A second one of a kind replaces the first. A fast fight shortens them, but not their delays.</summary>
    [Theory]
    [InlineData("rest 0.2", 1, 13)]
    [InlineData("rest 0.2, stand 0.1", 1, 20)]
    [InlineData("rest 0.2, rest 0.1", 1, 8)]
    [InlineData("rest 0.2 after 0.3", 1, 31)]
    [InlineData("rest 0.2 after 0.3", 5, 22)]
    public void Motions_run_one_by_one(string motions, float speed, int frames)
    {
        var card = _board.P1.GetCircleCardAt(CircleId.S)!;
        card.LocalTimeScale = speed;
        foreach (var words in motions.Split(", ").Select(motion => motion.Split(' ')))
        {
            CardTweener motion = words[0] == "rest" ? card.AddTweener<CardTweenRest>() : card.AddTweener<CardTweenStand>();
            (motion.Duration, motion.Delay) = (float.Parse(words[1]), words.Length > 2 ? float.Parse(words[3]) : 0);
        }

        var taken = 0;
        for (; !card.TweenFinished; taken++) _board.Stage.Frames();
        Assert.InRange(taken, frames - 1, frames + 1);
    }

    [Fact]
    public void A_card_turns_over_even_after_a_frame_of_no_duration()
    {
        var card = _board.P1.GetCircleCardAt(CircleId.S)!;
        card.AddTweener<CardTweenFlip>().ShouldOpen = false;
        card.OnUpdate(0);
        _board.Stage.Frames(15);
        Assert.True(card.TweenFinished && card.Flipped);
    }
}
