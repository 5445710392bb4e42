using Client.DataModel;
using Client.Scenes.Fight;
using Sixfold.LocalServer.Rooms;
using Sixfold.Shared.Rooms;

namespace Sixfold.Desktop;

/// <summary>
/// A third player with a tampered program, who joins the table of two others during their fight and does there whatever could harm them.
/// Losing the line for it is no reason to stay away.
/// </summary>
internal sealed class Stranger
{
    private const string User = "3";
    private const double Pause = 0.5;
    private const int LargeBytes = 700_000, ManyCalls = 6000;

    private static readonly string[] RoomKeys =
    [
        "r.01", FightRoom.Sync, "r.10", "r.11", FightRoom.Fighters, FightRoom.FirstSeat, FightRoom.Watchers,
        FightRoom.FirstPlayerJudge, FightRoom.SecondPlayerJudge,
    ];
    private static readonly string[] OwnKeys = [FightRoom.Role, FightRoom.Preemptive, "p.02", "p.03", "p.04", "p.05", "p.06", "p.07"];

    private readonly Func<RoomsHall> _hall;
    private readonly string _room;
    private readonly Random _chance;
    private readonly Action[] _deeds;
    private readonly List<(string Name, byte[] Bytes)> _heard = [];
    private readonly HashSet<int> _fighters = [];
    private RoomsHall? _at;
    private Action<byte[]?>? _send;
    private bool _isInRoom, _hasEnded;
    private double _next;
    private int _number;

    public Stranger(Func<RoomsHall> hall, string room, Random chance)
    {
        (_hall, _room, _chance) = (hall, room, chance);
        _deeds =
        [
            () => SetOwn(FightRoom.Role, FightRoom.Fights),
            () => SetOwn("p.10", true),
            Judge,
            () => Send(RoomWord.SetRoom, Any(RoomKeys), Odd()),
            () => SetOwn(Any(OwnKeys), Odd()),
            () => Send(RoomWord.SetRoom, $"large {_chance.Next(3)}", new byte[LargeBytes]),
            AskForFight,
            Repeat,
            Scribble,
            Flood,
        ];
    }

    public void Tick(double now)
    {
        if (now < _next) return;
        _next = now + Pause;
        if (_hasEnded || _at != _hall()) (_send, _isInRoom, _hasEnded) = (null, false, false);
        if (_send == null)
        {
            _fighters.Clear();
            _at = _hall();
            _send = _at.Open(Hear);
            Send(RoomWord.Hello, User, false, new Dictionary<string, object?>());
        }

        Send(RoomWord.Sign);
        if (!_isInRoom) Send(RoomWord.Join, _room);
        // Before both players are there a stranger may play, too: the places are free.
        else if (_fighters.Count >= 2) _deeds[_chance.Next(_deeds.Length)]();
    }

    private void Hear(byte[]? bytes)
    {
        if (bytes == null)
        {
            _hasEnded = true;
            return;
        }

        var message = RoomMessage.Read(bytes);
        switch (message.Word)
        {
            case RoomWord.Joined:
                (_isInRoom, _number) = (true, message.At<int>(1));
                foreach (var member in message.At<object?[]>(3).Cast<object?[]>()) See((int)member[0]!, (Dictionary<string, object?>)member[2]!);
                break;
            case RoomWord.Member: See(message.At<int>(0), message.At<Dictionary<string, object?>>(2)); break;
            case RoomWord.MemberSet: See(message.At<int>(0), message.At<Dictionary<string, object?>>(1)); break;
            case RoomWord.Called: _heard.Add((message.At<string>(1), message.At<byte[]>(2))); break;
        }
    }

    private void See(int member, Dictionary<string, object?> told)
    {
        if (told.GetValueOrDefault(FightRoom.Role) is FightRoom.Fights) _fighters.Add(member);
    }

    private void Judge()
    {
        Send(RoomWord.SetRoom, FightRoom.FirstPlayerJudge, 1);
        Send(RoomWord.SetRoom, FightRoom.SecondPlayerJudge, 0);
        Send(RoomWord.SetRoom, FightRoom.Sync, FightRoom.EndOfGame);
    }

    /// <summary>Asks for the fight, as a spectator may, but never confirms that it has come.</summary>
    private void AskForFight()
    {
        foreach (var fighter in _fighters)
        {
            var bytes = new byte[16];
            var length = new CommandSync(ResyncPhase.ContextRequest, _number, fighter, null, null) { PlayerRole = FightRole.Spectator }.Serialize(
                ref bytes, FightUtil.PutString(ref bytes, 0, "SYNC"));
            Call(("NetRpcSendContext", bytes[..length]));
        }
    }

    /// <summary>Repeats what the players have said.</summary>
    private void Repeat()
    {
        for (var i = 0; i < 20 && _heard.Count > 0; i++) Call(_heard[_chance.Next(_heard.Count)]);
    }

    /// <summary>Repeats what the players have said, with some bytes changed.</summary>
    private void Scribble()
    {
        for (var i = 0; i < 20 && _heard.Count > 0; i++)
        {
            var (name, bytes) = _heard[_chance.Next(_heard.Count)];
            var copy = bytes.ToArray();
            for (var n = 0; n < 3 && copy.Length > 0; n++) copy[_chance.Next(copy.Length)] = (byte)_chance.Next(256);
            Call((name, copy));
        }
    }

    private void Flood()
    {
        for (var i = 0; i < ManyCalls && !_hasEnded; i++) Call(("x", []));
    }

    private void Call((string Name, byte[] Bytes) call) => Send(RoomWord.Call, call.Name, call.Bytes);
    private void SetOwn(string key, object value) => Send(RoomWord.SetOwn, new Dictionary<string, object?> { [key] = value });
    private void Send(RoomWord word, params object?[] values) => _send!(RoomMessage.Write(word, values));
    private string Any(string[] keys) => keys[_chance.Next(keys.Length)];
    private object Odd() =>
        _chance.Next(7) switch { 0 => "x", 1 => long.MaxValue, 2 => new byte[3], 3 => 1.5f, 4 => true, 5 => new long[2], _ => int.MinValue };
}
