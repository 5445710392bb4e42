using System.Net.WebSockets;
using System.Threading;
using System.Threading.Channels;
using System.Threading.Tasks;

namespace Sixfold.Shared.Rooms;

/// <summary>Carries the messages of one line over a web socket, the same at both ends. Whoever can't keep up with what is sent to him loses it.</summary>
public sealed class RoomSocket(WebSocket socket)
{
    public const string Path = "/rooms";
    private const int MostWaiting = 2000;

    private readonly Channel<byte[]> _waiting = Channel.CreateBounded<byte[]>(MostWaiting);
    private readonly CancellationTokenSource _ended = new();

    /// <summary>For the other end; null ends the line once all before it has gone.</summary>
    public void Send(byte[]? message)
    {
        if (message == null) _waiting.Writer.TryComplete();
        else if (!_waiting.Writer.TryWrite(message)) _ended.Cancel();
    }

    /// <summary>Until the line ends, whoever ends it. <paramref name="open"/> takes our sender and answers its own; it hears null at the end.</summary>
    public async Task Run(Func<Action<byte[]?>, Action<byte[]?>> open)
    {
        var receive = open(Send);
        var sending = SendAll();
        try
        {
            while (await Next() is { } message) receive(message);
        }
        catch (Exception e) when (e is WebSocketException or OperationCanceledException or IOException)
        {
            // The line broke. Both ends notice it alike.
        }

        receive(null);
        _waiting.Writer.TryComplete();
        await _ended.CancelAsync();
        await sending;
    }

    private async Task SendAll()
    {
        try
        {
            await foreach (var message in _waiting.Reader.ReadAllAsync(_ended.Token)) await socket.SendAsync(message, WebSocketMessageType.Binary, true, _ended.Token);
            await socket.CloseOutputAsync(WebSocketCloseStatus.NormalClosure, null, _ended.Token);
            // An end that doesn't answer is cut off.
            _ended.CancelAfter(1000);
        }
        catch (Exception e) when (e is WebSocketException or OperationCanceledException or IOException or ObjectDisposedException)
        {
            await _ended.CancelAsync();
        }
    }

    /// <summary>Null at the end, and for what is longer than any message.</summary>
    private async Task<byte[]?> Next()
    {
        using var whole = new MemoryStream();
        var buffer = new byte[8192];
        while (true)
        {
            var part = await socket.ReceiveAsync(buffer.AsMemory(), _ended.Token);
            if (part.MessageType == WebSocketMessageType.Close || whole.Length + part.Count > RoomMessage.MaxLength) return null;
            whole.Write(buffer, 0, part.Count);
            if (part.EndOfMessage) return whole.ToArray();
        }
    }
}
