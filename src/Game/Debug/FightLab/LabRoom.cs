using Plinth.Networking;

namespace Sixfold.Game.FightLab;

/// <summary>A room in memory. Properties always arrive; calls arrive between frames, and every nth is lost.</summary>
public sealed class LabRoom(int loseEvery = 0)
{
    private readonly List<Seat> _seats = [];
    private readonly Dictionary<string, object> _properties = [];
    private readonly Queue<(Seat From, string Name, byte[] Bytes)> _calls = new();
    private int _called;

    public int Lost { get; private set; }

    /// <summary>The room as another client sees it.</summary>
    public IRoom Join()
    {
        var seat = new Seat(this, _seats.Count + 1);
        seat.SetOwn(Client.Scenes.Fight.FightDefines.PlayerPropRole, (int)FightRole.Player);
        _seats.Add(seat);
        return seat;
    }

    /// <summary>Delivers the calls made since the last time.</summary>
    public void Deliver()
    {
        for (var waiting = _calls.Count; waiting > 0; waiting--)
        {
            var (from, name, bytes) = _calls.Dequeue();
            foreach (var seat in _seats)
                if (seat != from && !seat.Self.IsInactive) seat.Receive(from.Self.Id, name, bytes);
        }
    }

    private void Call(Seat from, string name, byte[] bytes)
    {
        if (loseEvery > 0 && ++_called % loseEvery == 0) Lost++;
        else _calls.Enqueue((from, name, bytes));
    }

    private sealed class Seat(LabRoom room, int id) : IRoom
    {
        public RoomPlayer Self { get; } = new(id);
        public IReadOnlyList<RoomPlayer> Others => [.. room._seats.Where(seat => seat != this).Select(seat => seat.Self)];
        public IReadOnlyDictionary<string, object> Properties => room._properties;
        public event Action<int, string, byte[]>? Called;

        public string Name => "lab";

        public void Set(string key, object? value) => Put(room._properties, key, value);

        public void Set(string key, object? value, object? expected)
        {
            if (Equals(room._properties.GetValueOrDefault(key), expected)) Set(key, value);
        }

        public void SetOwn(string key, object? value) => Put(Self.Properties, key, value);
        public void Call(string name, byte[] bytes) => room.Call(this, name, bytes);
        public void Receive(int from, string name, byte[] bytes) => Called?.Invoke(from, name, bytes);

        private static void Put(Dictionary<string, object> into, string key, object? value)
        {
            if (value == null) into.Remove(key);
            else into[key] = value;
        }
    }
}
