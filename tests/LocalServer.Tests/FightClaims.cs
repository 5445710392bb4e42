using Client.DataModel;
using Sixfold.Shared.Rooms;

namespace Sixfold.LocalServer.Tests;

/// <summary>Two players in a ranked fight, and the server has only their word. A modified client may claim anything.</summary>
public sealed class FightClaims : IDisposable
{
    private const int Won = 11, Lost = 12;

    private readonly Caller _player = new(null, [], "legend");
    private readonly Side[] _sides;
    /// <summary>What they have reported to their room.</summary>
    private readonly Dictionary<string, object?> _room = [];

    public FightClaims() => _sides = [.. new[] { _player.Uuid, new('a', 32) }.Select(uuid =>
    {
        _player.Uuid = uuid;
        _player.Login();
        return new Side(_player.Session, _player.See(c => c.FriendId), _player.Server.Rooms.Open(Hear));
    })];

    public void Dispose() => _player.Dispose();

    /// <summary>"Won" and "lost" are sent to the server; "admits" and "claims" to the room, where "forges" claims that the other player has lost.</summary>
    [Theory]
    [InlineData("2 admits, 1 won, 2 lost", "+-")]
    [InlineData("2 lost, 1 won", "+-")]
    // The loser has closed the program, or lost the connection.
    [InlineData("2 leaves, 1 won", "+ ")]
    [InlineData("2 leaves, 1 won, 2 won", "+ ")]
    [InlineData("1 won, 2 won", "  ")]
    [InlineData("2 claims, 1 won", "  ")]
    // The fight is still running.
    [InlineData("1 forges, 1 won", "  ")]
    [InlineData("1 leaves, 1 won, 2 won", "  ")]
    [InlineData("1 leaves, 2 won, 1 lost", "-+")]
    public void A_victory_needs_the_losers_word_or_absence(string course, string gains)
    {
        Play(course);
        Assert.Equal(gains, string.Concat(_sides.Select(Gain)));
    }

    /// <summary>A player whose program ends at that point learns of it at the next start: from the server, or from the room when they return to it.</summary>
    [Theory]
    [InlineData("1 won", false)]
    [InlineData("2 leaves, 1 won", true)]
    public void The_loser_learns_only_of_a_victory_that_counts(string course, bool isLost)
    {
        Play(course);
        _sides[0].Say(RoomMessage.Write(RoomWord.Sign));
        Assert.Equal((FightRoom.EndOfGame, isLost ? 1 : 0), (_room[FightRoom.Sync], _room[FightRoom.FirstPlayerJudge]));
        _player.Session = _sides[1].Session;
        Assert.Equal(isLost, _player.Ask<LaunchResponse>(("Uuid", _player.Uuid), ("Platform", 1)).IsFightLost);
    }

    [Theory]
    [InlineData("against a computer", '+')]
    [InlineData("against nobody", ' ')]
    [InlineData("against one who plays with somebody else", ' ')]
    [InlineData("without a room", ' ')]
    [InlineData("against himself", ' ')]
    public void Nobody_is_paid_for_an_opponent_they_never_met(string how, char gain)
    {
        var (one, two) = (_sides[0], _sides[1]);
        if (how != "without a room") foreach (var side in _sides) Enter(side);
        Begin(two, how == "without a room" ? one.Friend : 123);
        Begin(one, how switch { "against a computer" => 0, "against nobody" => 123, "against himself" => one.Friend, _ => two.Friend });
        foreach (var side in _sides) side.Say(null);
        Report(one, Won);
        Assert.Equal(gain, Gain(one));
    }

    private void Play(string course)
    {
        foreach (var side in _sides) Enter(side);
        foreach (var side in _sides) Begin(side, Other(side).Friend);
        _sides[0].Say(RoomMessage.Write(RoomWord.SetRoom, FightRoom.Sync, FightRoom.EndOfGame - 1));
        foreach (var step in course.Split(", "))
        {
            var side = _sides[step[0] - '1'];
            switch (step[2..])
            {
                case "won": Report(side, Won); break;
                case "lost": Report(side, Lost); break;
                case "admits": Tell(side, side, 0); break;
                case "claims": Tell(side, side, 1); break;
                case "forges": Tell(side, Other(side), 0); break;
                case "leaves": side.Say(null); break;
            }
        }
    }

    private Side Other(Side side) => _sides[side == _sides[0] ? 1 : 0];

    private void Enter(Side side)
    {
        var own = new Dictionary<string, object?> { [FightRoom.Role] = FightRoom.Fights, [FightRoom.Preemptive] = side == _sides[0] ? 0 : 1 };
        side.Say(RoomMessage.Write(RoomWord.Hello, side.Session, false, own));
        side.Say(RoomMessage.Write(RoomWord.JoinOrCreate, "one", 2, new Dictionary<string, object?>(), Array.Empty<object?>(), ""));
    }

    private void Tell(Side speaker, Side about, int verdict) =>
        speaker.Say(RoomMessage.Write(RoomWord.SetRoom, about == _sides[0] ? FightRoom.FirstPlayerJudge : FightRoom.SecondPlayerJudge, verdict));

    private void Hear(byte[]? message)
    {
        if (message != null && RoomMessage.Read(message) is { Word: RoomWord.RoomSet } set) _room[set.At<string>(1)] = set.Value(2);
    }

    private void Begin(Side side, long opponent)
    {
        _player.Session = side.Session;
        side.Fight = FightTests.Start(_player, FightType.Rank, 1100, opponent: opponent).FightSessionId!;
    }

    private void Report(Side side, int end)
    {
        _player.Session = side.Session;
        FightTests.Result(_player, side.Fight, [end]);
    }

    private char Gain(Side side)
    {
        _player.Session = side.Session;
        return _player.See(c => c.Doc<Ranking>().Points).CompareTo(250) switch { > 0 => '+', < 0 => '-', _ => ' ' };
    }

    private sealed record Side(string Session, long Friend, Action<byte[]?> Say)
    {
        public string Fight = "";
    }
}
