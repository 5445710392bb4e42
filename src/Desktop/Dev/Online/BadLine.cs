using Sixfold.LocalServer.Rooms;
using Sixfold.Shared.Rooms;

namespace Sixfold.Desktop;

/// <summary>
/// One client's line to the rooms, as bad as lines get: everything takes its time, calls get lost,
/// come twice or overtake each other, and sometimes it breaks. It can also be whole.
/// </summary>
internal sealed class BadLine(Func<RoomsHall> hall, Random chance, Func<double> seconds)
{
    private const double Delay = 0.3, Lost = 0.1, Doubled = 0.05, Late = 0.05;
    private const double BetweenBreaks = 20, ShortBreak = 4, LongBreak = 15;

    private readonly List<(double Due, Action Arrive)> _way = [];
    private Action? _break;
    private double _upDue, _downDue;
    /// <summary>Until then nobody gets through.</summary>
    private double _downUntil;

    /// <summary>The client has been tampered with: now and then it first sends something garbled.</summary>
    public bool Garbles { get; init; }

    /// <summary>A line that is made whole works at once.</summary>
    public bool IsBad
    {
        get;
        set
        {
            if (field && !value) _downUntil = 0;
            field = value;
        }
    } = true;

    public Action<byte[]?> Open(Action<byte[]?> receive)
    {
        if (seconds() < _downUntil)
        {
            receive(null);
            return static _ => { };
        }

        var isWhole = true;
        var send = hall().Open(message => Travel(message, receive, ref _downDue, RoomWord.Called, () => isWhole));
        _break = () =>
        {
            if (!isWhole) return;
            isWhole = false;
            send(null);
            receive(null);
        };
        return message =>
        {
            if (Garbles && message != null && message[0] == (byte)RoomWord.Call && chance.Next(4) == 0) send(Garbled(RoomMessage.Read(message)));
            Travel(message, send, ref _upDue, RoomWord.Call, () => isWhole);
        };
    }

    private byte[] Garbled(RoomMessage call)
    {
        var bytes = call.At<byte[]>(1).ToArray();
        for (var n = chance.Next(1, 3); n > 0 && bytes.Length > 0; n--) bytes[chance.Next(bytes.Length)] = (byte)chance.Next(256);
        return RoomMessage.Write(RoomWord.Call, call.At<string>(0), bytes);
    }

    /// <summary>Breaks the line for this many seconds: both ends notice, and whatever was under way is lost.</summary>
    public void Break(double forSeconds = 0)
    {
        _downUntil = seconds() + forSeconds;
        _break?.Invoke();
    }

    /// <summary>Breaks a bad line now and then, usually for a few seconds. In between there is time to get back together.</summary>
    /// <param name="step">How many seconds have passed.</param>
    public void Shake(double step)
    {
        if (IsBad && seconds() > _downUntil + BetweenBreaks && chance.NextDouble() < step / BetweenBreaks)
            Break(chance.NextDouble() * (chance.Next(5) == 0 ? LongBreak : ShortBreak));
    }

    public void Tick()
    {
        for (var i = 0; i < _way.Count; i++)
        {
            if (_way[i].Due > seconds()) continue;
            var arrive = _way[i].Arrive;
            _way.RemoveAt(i--);
            arrive();
        }
    }

    private void Travel(byte[]? message, Action<byte[]?> arrive, ref double due, RoomWord call, Func<bool> isWhole)
    {
        if (!IsBad && _way.Count == 0)
        {
            Arrive();
            return;
        }

        due = Math.Max(due, seconds() + chance.NextDouble() * Delay);
        var at = due;
        if (message != null && message[0] == (byte)call)
        {
            var luck = chance.NextDouble();
            if (luck < Lost) return;
            if (luck < Lost + Doubled) _way.Add((at + Delay, Arrive));
            else if (luck < Lost + Doubled + Late) at += Delay;
        }

        _way.Add((at, Arrive));

        void Arrive()
        {
            if (isWhole()) arrive(message);
        }
    }
}
