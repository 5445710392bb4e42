using System.Collections;
using Plinth.Process;
using Sixfold.Game.FightLab;

namespace Sixfold.Tests.Fight;

public class StreamTests
{
    private readonly Stage _stage = LabFight.Begin();

    [Theory]
    [InlineData(2)]
    [InlineData(3)]
    [InlineData(7)]
    public void Two_clients_over_a_bad_line_run_the_same_commands_once_and_in_order(int loseEvery)
    {
        var room = new LabRoom(loseEvery);
        Client[] clients = [new(room, own: 0), new(room, own: 1)];
        for (int turn = 0, number = 0; turn < 6; turn++)
        {
            var issuer = clients[turn & 1];
            for (var batch = 0; batch < 5; batch++)
            {
                issuer.Commands.SendAndEnqueueImmediate(new CommandSetEffectOption(number++), new CommandDoCloseStep());
                Frame(room, clients);
            }

            for (var frames = 0; !issuer.Commands.IsSendBufferEmpty; frames++)
            {
                Assert.True(frames < 200, "the turn is never acknowledged");
                issuer.Commands.Resend();
                Frame(room, clients);
            }
            foreach (var client in clients) client.Fight.SwitchInitiative();
        }

        Assert.True(room.Lost > 0);
        Assert.Equal(60, clients[0].Ran.Count);
        Assert.Equal(clients[0].Ran, clients[1].Ran);
        Assert.DoesNotContain(clients, client => client.Fight.HasCommandLost);
    }

    /// <summary>If the winner's connection breaks at the moment of victory, the loser has no other way to learn of it.</summary>
    [Fact]
    public void Commands_issued_offline_arrive_after_reconnecting()
    {
        var room = new LabRoom();
        Client[] clients = [new(room, own: 0), new(room, own: 1)];
        var (winner, rooms) = (clients[0], clients[0].Fight.P1.Model!.CommManager);
        var line = rooms.Room;
        rooms.Room = null;
        winner.Commands.SendAndEnqueueImmediate(new CommandDoCloseStep());
        rooms.Room = line;
        for (var frames = 0; frames < 200; frames++)
        {
            winner.Commands.Resend();
            Frame(room, clients);
        }

        Assert.Single(clients[1].Ran);
    }

    /// <summary>Sequence numbers in order of arrival, and those that run; "!" = there is a gap.</summary>
    [Theory]
    [InlineData("7 8", "7 8")]
    [InlineData("7 9", "7 !")]
    [InlineData("5 6 6 5 8 7 8", "5 6 7 8")]
    [InlineData("5 0 6", "5 0 6")]
    public void Only_the_next_number_is_taken(string arriving, string runs)
    {
        var client = new Client(new(), own: 1);
        foreach (var number in arriving.Split(' ').Select(int.Parse)) client.Commands.NetRpcSendCommands(Bytes(new CommandDoCloseStep(), number, serialNo: 0));
        var ran = client.Commands.QueuedItems.Select(command => $"{command.ShippingNo}").ToList();
        if (client.Fight.HasCommandLost) ran.Add("!");
        Assert.Equal(runs, string.Join(' ', ran));
    }

    /// <summary>A modified client may claim anything about its opponent. Players lose only by what their own board shows.</summary>
    [Fact]
    public void Nobody_loses_because_the_other_client_says_so()
    {
        var (client, state, number) = (new Client(new(), own: 1), new StateStack(), 0);
        var own = client.Fight.P1;
        own.SetUnitToCircle(CircleId.S, own.TakeUnitFromLibrary());
        foreach (var reason in Enum.GetValues<JudgeReason>()) Hear(new CommandJudgement(1, reason));
        Hear(new CommandGiveUpRequest(1));
        Hear(new CommandTimeOut(1, 1));
        Assert.Equal((false, false, 0), (client.Fight.HasJudged, own.GiveUpRequested, own.TimeOutCount));

        while (own.Damage < own.MaxDamage) own.IncDamage();
        Hear(new CommandJudgement(-1, JudgeReason.MaxDamage));
        Assert.False(client.Fight.HasJudged);
        Hear(new CommandJudgement(1, JudgeReason.MaxDamage));
        Assert.True(client.Fight.IsLoser);

        void Hear(CommandBase command)
        {
            client.Commands.NetRpcSendCommands(Bytes(command, ++number, serialNo: number * 2));
            state.Push(client.Commands.SqStateExecute);
            for (var i = 0; i < 3; i++) state.Tick();
        }
    }

    [Fact]
    public void What_cannot_be_read_ends_a_batch()
    {
        var client = new Client(new(), own: 1);
        byte[] good = [0x01, 7, 2, 14, 0x44, 8, 4], unknown = [26, 9, 6, 0x44, 10, 8], cut = [0x01, 9];
        client.Commands.NetRpcSendCommands([.. good, .. unknown]);
        client.Commands.NetRpcSendCommands(cut);
        Assert.Equal(["TurnProgress 7 2", "DoCloseStep 8 4"], client.Commands.QueuedItems.Select(command => $"{command.Id} {command.ShippingNo} {command.SerialNo}"));
    }

    [Fact]
    public void The_log_shows_where_a_command_is_if_developers_want_it()
    {
        var client = new Client(new(), own: 1);
        DebugOptions.GetFightCommandLog = true;
        client.Commands.NetRpcSendCommands(Bytes(new CommandDoCloseStep(), 7, serialNo: 4));
        client.Commands.Enqueue(new CommandCheckProgress(CheckProgressId.None));
        DebugOptions.GetFightCommandLog = false;
        client.Commands.Enqueue(new CommandDoCloseStep());
        Assert.Equal(["<color=#40ffff>[command] decoded", "<color=#40ffff>[command] enqueued", "<color=#207f7f>[command] progress"], _stage.Said.Select(line => line.Split('\n')[0]));
    }

    [Fact]
    public void Clocks_sent_before_the_first_turn_take_no_numbers()
    {
        var client = new Client(new(), own: 0);
        client.Fight.SetTurnProgress(TurnProgressId.StandUp_Main);
        client.Commands.SendImmediate(new CommandSyncTime(client.Fight.P1));
        client.Commands.NetRpcSendCommands(Bytes(new CommandSyncTime(preemptiveId: 1, timeLimit: 50, restTime: 20), 1, 2));
        Assert.Equal((1, 0), (client.Fight.LatestShippingNo, client.Commands.QueuedItems.Count));
    }

    [Fact]
    public void Breaks_are_never_queued_and_a_failing_command_ends_alone()
    {
        var client = new Client(new(), own: 0);
        client.Commands.Enqueue(new CommandEndOfTurn(), null, new CommandEndOfCheck(), new Failing(), new CommandDoCloseStep { SerialNo = 2 });
        Assert.Equal([(CommandId.DrawUnit, 2), (CommandId.DoCloseStep, 2)], client.Commands.QueuedItems.Select(command => (command.Id, command.SerialNo)));

        var ended = new List<ICommand>();
        client.Commands.Executed += ended.Add;
        var state = new StateStack();
        state.Push(client.Commands.Run(client.Commands.NextAccepted()!, state));
        for (var i = 0; i < 5; i++) state.Tick();
        Assert.Single(ended);
        Assert.Contains("Failing ends here", _stage.TakeErrors());
        Assert.Null(client.Commands.NextAccepted());
    }

    /// <summary>Local turn and progress, remote turn and progress → which client is ahead. The first player's client is local.</summary>
    [Theory]
    [InlineData(3, 20, 0, 2, 20, 0, 1)]
    [InlineData(2, 20, 0, 3, 20, 0, -1)]
    [InlineData(1, 11, 0, 1, 5, 0, 0)]
    [InlineData(1, 12, 0, 1, 5, 1, 1)]
    [InlineData(2, 20, 1, 2, 20, 1, 1)]
    [InlineData(2, 20, 0, 2, 20, 0, -1)]
    [InlineData(2, 20, 1, 2, 20, 0, -1)]
    public void The_client_that_is_ahead_is_found(int turn, int progress, int acts, int otherTurn, int otherProgress, int otherActs, int expected)
    {
        var fight = new Client(new(), own: 0).Fight;
        while (fight.TurnCount < turn) fight.GoNextTurn();
        fight.SetTurnProgress((TurnProgressId)progress);
        fight.InitiativeIndex = acts;
        var other = new CommandSync { TurnCount = otherTurn, TurnProgress = (TurnProgressId)otherProgress, InitiativeIndex = otherActs };
        Assert.Equal(expected, other.CompareProgress(fight));
        Assert.Equal(1, new CommandSync { PlayerRole = FightRole.Spectator }.CompareProgress(fight));
    }

    private void Frame(LabRoom room, Client[] clients)
    {
        _stage.Frames();
        room.Deliver();
        foreach (var client in clients) client.Run();
    }

    private static byte[] Bytes(CommandBase command, int shippingNo, int serialNo)
    {
        (command.ShippingNo, command.SerialNo) = (shippingNo, serialNo);
        var bytes = new byte[16];
        var length = command.Serialize(ref bytes, 0);
        return bytes[..length];
    }

    private sealed class Failing : CommandBase
    {
        public override CommandId Id => CommandId.DrawUnit;
        public override IEnumerator ExecuteCoroutine(ModelFight model, FightContext context, StateStack state) => throw new InvalidOperationException("Failing ends here");
    }

    /// <summary>One client of a fight between two people, in its first turn.</summary>
    private sealed class Client
    {
        public Client(LabRoom room, int own)
        {
            var settings = LabFight.Settings();
            settings.IsSinglePlayer = false;
            if (own == 1) Array.Reverse(settings.Players);
            var model = FightWiring.New();
            model.CommManager = new() { Room = room.Join() };
            Fight = model.Context;
            Fight.SetPreemptiveIndex(own);
            model.Setup(settings);
            Fight.Validate();
            Fight.SetTurnProgress(TurnProgressId.StandPhase_Start);
            model.CommManager.Room.Called += (_, name, bytes) =>
            {
                if (name == "NetRpcSendCommands") Commands.NetRpcSendCommands(bytes);
            };
        }

        public FightContext Fight { get; }
        public CommandManager Commands => Fight.CommandManager!;
        public List<string> Ran { get; } = [];

        /// <summary>What the scene does in a frame: runs the queued commands, and reports its progress.</summary>
        public void Run()
        {
            while (Commands.NextAccepted() is { } command) Ran.Add(command.ToString()!);
            Fight.P1.Model!.CommManager.SetPlayerCustomProperty(FightDefines.PlayerPropShippingNo, Fight.LatestShippingNo);
        }
    }
}
