using System.Net.WebSockets;
using System.Threading;
using System.Threading.Channels;

namespace Sixfold.Shared.Rooms;

/// <summary>
/// Carries the messages of one line over a web socket, the same at both ends. An end that can't keep up with what is sent to it loses the line.
/// </summary>
public sealed class RoomSocket(WebSocket socket)
{
    public const string Path = "/rooms";
    /// <summary>Bytes, with some added for each message. Several people may at the same time send as much as the service allows each of them.</summary>
    private const int MostWaiting = 16_000_000, MessageBytes = 100;

    /// <summary>The longest first message from the other end. An unfinished one is held in memory.</summary>
    public int LongestFirst { get; init; } = RoomMessage.MaxLength;

    private readonly Channel<byte[]> _waiting = Channel.CreateUnbounded<byte[]>();
    private readonly CancellationTokenSource _ended = new();
    private int _waitingBytes;

    /// <summary>Sends to the other end; null ends the line once everything before it has been sent.</summary>
    public void Send(byte[]? message)
    {
        if (message == null) _waiting.Writer.TryComplete();
        else if (Interlocked.Add(ref _waitingBytes, message.Length + MessageBytes) > MostWaiting || !_waiting.Writer.TryWrite(message))
            _ = _ended.CancelAsync();
    }

    /// <summary>Runs until either end closes the line. <paramref name="open"/> gets our sender and returns its receiver, which gets null at the end.</summary>
    public async Task Run(Func<Action<byte[]?>, Action<byte[]?>> open)
    {
        var receive = open(Send);
        var sending = SendAll();
        try
        {
            for (var longest = LongestFirst; await Next(longest) is { } message; longest = RoomMessage.MaxLength) receive(message);
        }
        catch (Exception e) when (e is WebSocketException or OperationCanceledException or IOException)
        {
            // The line broke. Both ends notice it in the same way.
        }
        finally
        {
            // The end is reported even after a message that couldn't be handled: otherwise the line would count as open for ever.
            receive(null);
            _waiting.Writer.TryComplete();
            await _ended.CancelAsync();
            await sending;
        }
    }

    private async Task SendAll()
    {
        try
        {
            await foreach (var message in _waiting.Reader.ReadAllAsync(_ended.Token))
            {
                await socket.SendAsync(message, WebSocketMessageType.Binary, true, _ended.Token);
                Interlocked.Add(ref _waitingBytes, -message.Length - MessageBytes);
            }

            await socket.CloseOutputAsync(WebSocketCloseStatus.NormalClosure, null, _ended.Token);
            // An end that doesn't answer is cut off.
            _ended.CancelAfter(1000);
        }
        catch (Exception e) when (e is WebSocketException or OperationCanceledException or IOException or ObjectDisposedException)
        {
            await _ended.CancelAsync();
        }
    }

    /// <summary>Null at the end, and for a message that is too long.</summary>
    private async Task<byte[]?> Next(int longest)
    {
        using var whole = new MemoryStream();
        var buffer = new byte[8192];
        while (true)
        {
            var part = await socket.ReceiveAsync(buffer.AsMemory(), _ended.Token);
            if (part.MessageType == WebSocketMessageType.Close || whole.Length + part.Count > longest) return null;
            whole.Write(buffer, 0, part.Count);
            if (part.EndOfMessage) return whole.ToArray();
        }
    }
}
