using Plinth.Networking;
using Plinth.Process;
using Sixfold.Game.FightLab;

namespace Sixfold.Tests.Fight;

/// <summary>Two clients wait for each other by means of their room's properties.</summary>
public class BarrierTests
{
    private readonly LabRoom _room = new();
    private readonly IRoom _other;
    private readonly LabScene _played;

    public BarrierTests()
    {
        var settings = LabFight.Settings();
        settings.IsSinglePlayer = false;
        _played = new(new(LabFight.Begin(), settings, _room.Join()));
        _other = _room.Join();
        _other.SetOwn(FightDefines.PlayerPropRole, (int)FightRole.Player);
        _played.Lab.Model.CommManager.SetPlayerCustomProperty(FightDefines.PlayerPropRole, FightRole.Player);
    }

    [Theory]
    [InlineData(FightRole.Player, FightSyncId.EndOfVs, false)]
    [InlineData(FightRole.Player, FightSyncId.EndOfMulligan, true)]
    [InlineData(FightRole.Player, FightSyncId.EndOfStandUp, true)]
    [InlineData(FightRole.Spectator, FightSyncId.EndOfStandUp, false)]
    public void Nobody_goes_on_before_the_other_player_is_there(FightRole role, FightSyncId reached, bool passes)
    {
        _other.SetOwn(FightDefines.PlayerPropRole, (int)role);
        _other.SetOwn(FightDefines.PlayerPropSync, (int)reached);
        Assert.Equal(passes, Wait(FightSyncId.EndOfMulligan, _ => false));
        Assert.Equal(passes ? FightSyncId.EndOfMulligan : FightSyncId.Default, FightUtil.GetRoomSyncId(_played.Fight, FightSyncId.Default));
    }

    [Fact]
    public void A_caller_may_give_up() => Assert.True(Wait(FightSyncId.EndOfVs, value => (value.Error = 2) > 0));

    /// <summary>The client that reached a later barrier first has already reported it to the room.</summary>
    [Fact]
    public void What_the_room_knows_only_grows()
    {
        _other.Set(FightDefines.RoomPropSync, (int)FightSyncId.EndOfMulligan);
        _other.SetOwn(FightDefines.PlayerPropSync, (int)FightSyncId.EndOfMulligan);
        Assert.True(Wait(FightSyncId.EndOfVs, null));
        Assert.Equal(FightSyncId.EndOfMulligan, FightUtil.GetRoomSyncId(_played.Fight, FightSyncId.Default));
    }

    /// <summary>Others: what the opponent has reported to the room. A modified client may claim at any time that it has won.</summary>
    [Theory]
    [InlineData("was away", 0, 1)]
    [InlineData("was away", 1, -1)]
    [InlineData("was there", 1, 1)]
    [InlineData("was away and has caught up", 1, 1)]
    [InlineData("had parted from him", 1, -1)]
    [InlineData("came back to his old question", 1, -1)]
    public void A_missed_result_is_learnt_from_the_room(string player, int others, int judgement)
    {
        var (fight, model, main) = (_played.Fight, _played.Lab.Model, _played.Scene.MainState);
        fight.Settings!.Reboot = player.StartsWith("was away", StringComparison.Ordinal);
        if (player == "was away and has caught up")
        {
            main.Init(_played.Scene.CoStateSyncAsGuest(main, reboot: false));
            _played.Lab.Stage.Frames(2);
            model.SetResyncState(new(ResyncPhase.Done, model.OppoRoomsPlayer!.Id, model.SelfRoomsPlayer!.Id, fight, null));
            _played.Lab.Stage.Frames(2);
            Assert.True(main.IsEmpty);
        }
        else if (player == "had parted from him")
        {
            _other.SetOwn(FightDefines.PlayerPropWaits, true);
            WaitForOther();
        }
        else if (player == "came back to his old question")
        {
            model.SetResyncState(new(ResyncPhase.ReJoinRequest, model.OppoRoomsPlayer!.Id, model.SelfRoomsPlayer!.Id, fight, null));
            main.Init(_played.Scene.CoStateSyncAsHost(main));
            _played.Lab.Stage.Frames(2);
            main.Init(_played.Scene.CoStateSyncAsGuest(main, reboot: false));
        }

        _other.Set(FightDefines.RoomPropSync, (int)FightSyncId.EndOfGame);
        _other.Set(ModelFight.VerdictKey(fight.P2), others);
        for (var i = 0; i < 3000 && !fight.HasJudged; i++) _played.Lab.Stage.Frames();
        Assert.Equal((judgement, JudgeReason.Unseen), (fight.Judgement, fight.JudgeReason));
    }

    /// <summary>The winner's last commands may still arrive. But the wait is limited.</summary>
    [Fact]
    public void A_disconnected_winner_is_waited_for()
    {
        _other.Set(FightDefines.RoomPropSync, (int)FightSyncId.EndOfGame);
        _other.Self.IsInactive = true;
        _played.Lab.Stage.Frames(200);
        Assert.False(_played.Fight.HasJudged);
        _played.Lab.Stage.Frames(100);
        Assert.True(_played.Fight.HasJudged);
    }

    /// <summary>A victory counts only once the loser has admitted it.</summary>
    [Fact]
    public void The_winner_leaves_once_the_loser_has_seen_the_result()
    {
        var (fight, scene, left) = (_played.Fight, _played.Scene, false);
        scene.Left = _ => left = true;
        (scene.LoadingFinished, scene.Shown) = (true, false);
        fight.SetJudgement(fight.P1.PreemptiveId == 0 ? 1 : -1, JudgeReason.MaxDamage);
        _played.Lab.Stage.Frames(30);
        Assert.False(left);
        _other.Set(ModelFight.VerdictKey(fight.P2), 0);
        _played.Lab.Stage.Frames(30);
        Assert.True(left);
    }

    /// <summary>A modified client may make claims that let both clients follow each other.</summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void When_both_wait_one_asks_for_the_others_fight(bool waits)
    {
        _other.SetOwn(FightDefines.PlayerPropWaits, waits);
        Assert.Equal((waits, false), (WaitForOther(), _played.Fight.HasJudged));
    }

    /// <summary>A client that asks for the whole fight accepts no commands until it has received it, and those that end the turn would wait for it.</summary>
    [Fact]
    public void A_client_ending_its_turn_answers_an_opponent_out_of_step()
    {
        _played.Fight.SetFightPhase(FightPhase.Loop);
        _played.Scene.MainState.Init(_played.Scene.SqStateLoopPhase);
        _played.Lab.Stage.Frames(100);
        Assert.False(_played.Scene.MainState.IsEmpty);
        Assert.True(Answers());
    }

    /// <summary>Before the first turn neither client follows the other, and a restarted one would ask in vain.</summary>
    [Theory]
    [InlineData(FightSyncId.EndOfMulligan)]
    [InlineData(FightSyncId.EndOfStandUp)]
    public void A_waiting_client_answers_its_restarted_opponent(FightSyncId id)
    {
        Assert.False(Wait(id, null));
        Assert.True(Answers());
        Assert.False(_played.Scene.MainState.IsEmpty);
    }

    /// <summary>A client killed before its player had chosen resumes where the other one is: there the choice is over, and both would wait.</summary>
    [Fact]
    public void A_client_that_resumes_after_the_mulligan_keeps_its_hand()
    {
        var (fight, main) = (_played.Fight, _played.Scene.MainState);
        FightUtil.SetEmptyMulliganCommand(_played.Lab.Model, fight, fight.P2);
        fight.SetFightPhase(FightPhase.Mulligan);
        fight.SetTurnProgress(TurnProgressId.Mulligan_Sync);
        main.Init(_played.Scene.SqStateMulligan);
        _played.Lab.Stage.Frames(100);
        Assert.Equal(TurnProgressId.Mulligan_Changed, fight.TurnProgress);
    }

    /// <summary>True when this client answers the other one's question about its progress.</summary>
    private bool Answers()
    {
        var (model, answered) = (_played.Lab.Model, false);
        _other.Called += (_, name, _) => answered |= name == "NetRpcSendContext";
        model.SetResyncState(new(ResyncPhase.ReJoinRequest, model.OppoRoomsPlayer!.Id, model.SelfRoomsPlayer!.Id, _played.Fight, null));
        _played.Lab.Stage.Frames(10);
        _room.Deliver();
        return answered;
    }

    /// <summary>True when this client finally asks for the other's fight.</summary>
    private bool WaitForOther()
    {
        var rooms = _played.Lab.Model.CommManager;
        _played.Scene.MainState.Init(_played.Scene.SqStateSync);
        for (var i = 0; i < 600 && !IsCatchingUp(); i++) _played.Lab.Stage.Frames();
        return IsCatchingUp();

        bool IsCatchingUp() => rooms.GetPlayerCustomProperty(rooms.Player, FightDefines.PlayerPropCatchingUp, false);
    }

    private bool Wait(FightSyncId id, Func<StateValue, bool>? exit)
    {
        var main = _played.Scene.MainState;
        main.Init(_played.Scene.CoStateSyncing(main, new(), id, exit, setIndicator: false));
        _played.Lab.Stage.Frames(10);
        return main.IsEmpty;
    }
}
