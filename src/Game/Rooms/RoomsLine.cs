using System.Collections.Concurrent;
using Sixfold.Shared.Rooms;

namespace Plinth.Networking;

/// <summary>
/// Opens a connection to the rooms service; hosts provide it. Messages may arrive on any thread; null means that the connection has ended.
/// The returned action sends a message, or closes the connection when given null. Only .NET's own types cross, so separate worlds can share a service.
/// </summary>
public delegate Action<byte[]?> RoomsDoor(Action<byte[]?> receive);

/// <summary>One connection to the service. Keep-alives are sent by the frame loop, so a frozen window counts as lost.</summary>
internal sealed class RoomsLine
{
    private const double SignSeconds = 1, SilentSeconds = 6;

    private readonly ConcurrentQueue<byte[]?> _arrived = new();
    private readonly Action<byte[]?> _send;
    private double _signedAt = Clock.SinceStart, _heardAt = Clock.SinceStart;

    public RoomsLine(RoomsDoor door) => _send = door(_arrived.Enqueue);

    public bool HasEnded { get; private set; }

    public void Send(RoomWord word, params object?[] values)
    {
        if (HasEnded) return;
        _send(RoomMessage.Write(word, values));
    }

    public void End()
    {
        if (HasEnded) return;
        HasEnded = true;
        _send(null);
    }

    /// <summary>Everything received so far, in order. What arrives in the meantime waits for the next frame.</summary>
    public IEnumerable<RoomMessage> Take()
    {
        for (var left = _arrived.Count; left > 0 && !HasEnded && _arrived.TryDequeue(out var bytes); left--)
        {
            _heardAt = Clock.SinceStart;
            if (bytes == null) HasEnded = true;
            else if (Read(bytes) is { } message) yield return message;
        }

        if (Clock.SinceStart - _heardAt > SilentSeconds) End();
        // Keep-alives go out even in busy times: only their answers prove that the service is still there.
        if (Clock.SinceStart - _signedAt < SignSeconds) yield break;
        _signedAt = Clock.SinceStart;
        Send(RoomWord.Sign);
    }

    private RoomMessage? Read(byte[] bytes)
    {
        try
        {
            return RoomMessage.Read(bytes);
        }
        catch (InvalidDataException e)
        {
            Log.Warn($"The rooms service can't be understood: {e.Message}");
            End();
            return null;
        }
    }
}
