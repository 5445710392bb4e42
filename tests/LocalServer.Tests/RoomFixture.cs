using Plinth.Networking;
using Server.Common;
using Sixfold.Engine;
using Sixfold.Game.Boot;
using Sixfold.LocalServer.Rooms;
using Sixfold.Shared.Rooms;

namespace Sixfold.Tests.LocalServer;

/// <summary>Real clients and the real service, sharing one clock and without a socket.</summary>
public abstract class RoomFixture
{
    protected RoomFixture()
    {
        Hall = NewHall();
        Stage.Host.Services[typeof(RoomsDoor)] = new RoomsDoor(receive => Hall.Open(receive));
        Managers.Stand();
    }

    protected Stage Stage { get; } = new(new() { Step = 0.1 });
    protected RoomsHall Hall { get; set; }

    /// <summary>A session is the number of its player.</summary>
    protected RoomsHall NewHall() => new(session => long.TryParse(session, out var user) ? user : 0, () => Stage.Host.SinceStart);

    protected CommManager Connect(int user)
    {
        var client = new SceneObject($"Client {user}").Add<CommManager>();
        Reconnect(client, user);
        return client;
    }

    protected void Reconnect(CommManager client, int user)
    {
        gv.Instance!.SessionId = $"{user}";
        client.Connect(autoJoinLobby: true, autoSyncScene: false);
        Stage.Frames();
    }

    /// <summary>All sit at one table. The first to arrive plays first.</summary>
    protected CommManager[] Sit(params int[] users)
    {
        var clients = Array.ConvertAll(users, Connect);
        foreach (var client in clients)
        {
            client.JoinOrCreateRoom("one", new() { LobbyProperties = FightRoom.OfTable }, null);
            Stage.Frames();
            client.SetPlayerCustomProperty(FightRoom.Role, FightRoom.Fights);
            Stage.Frames();
        }

        return clients;
    }
}
