using System.Collections.Concurrent;
using Sixfold.Shared.Rooms;

namespace Plinth.Networking;

/// <summary>
/// Opens a line to the rooms service; hosts provide it. What is received may come from any thread, null says that the line has ended.
/// The answer sends a message, or ends the line by null. Nothing but .NET's own types passes, so worlds beside each other can share one service.
/// </summary>
public delegate Action<byte[]?> RoomsDoor(Action<byte[]?> receive);

/// <summary>One line to the service. Its signs of life come with the frames, so a frozen window counts as lost.</summary>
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

    /// <summary>What has arrived until now, one after the other. What comes meanwhile waits for the next frame.</summary>
    public IEnumerable<RoomMessage> Take()
    {
        for (var left = _arrived.Count; left > 0 && !HasEnded && _arrived.TryDequeue(out var bytes); left--)
        {
            _heardAt = Clock.SinceStart;
            if (bytes == null) HasEnded = true;
            else if (Read(bytes) is { } message) yield return message;
        }

        if (Clock.SinceStart - _heardAt > SilentSeconds) End();
        // Signs go out also while there is much else to send: their answer shows that the service is there.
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
