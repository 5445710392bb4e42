using System.Net.WebSockets;
using Plinth.Networking;
using Sixfold.Engine;
using Sixfold.Shared.Rooms;

namespace Sixfold.Desktop;

/// <summary>Lines to the rooms of a server in another process. They have the same address as its calls.</summary>
internal static class SocketDoor
{
    private static readonly TimeSpan Patience = TimeSpan.FromSeconds(5);

    public static RoomsDoor To(BesideGame server) => receive =>
    {
        var socket = new ClientWebSocket();
        var line = new RoomSocket(socket);
        Task.Run(async () =>
        {
            var found = server.Find();
            try
            {
                using var patience = new CancellationTokenSource(Patience);
                var address = new UriBuilder(new Uri(await found, RoomSocket.Path));
                address.Scheme = address.Scheme == Uri.UriSchemeHttps ? "wss" : "ws";
                await socket.ConnectAsync(address.Uri, server.Way, patience.Token);
                await line.Run(_ => receive);
            }
            catch (Exception e)
            {
                Log.Warn($"The rooms can't be reached: {e.Message}");
                server.LoseRooms(found);
                receive(null);
            }
            finally
            {
                socket.Dispose();
            }
        });
        return line.Send;
    };
}
