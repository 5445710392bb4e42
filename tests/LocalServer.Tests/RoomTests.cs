using Client.DataModel;
using Client.Scenes.Menus;
using Plinth.Foundation;
using Plinth.Networking;
using Sixfold.Shared.Rooms;

namespace Sixfold.Tests.LocalServer;

public class RoomTests : RoomFixture
{
    [Theory]
    [InlineData("", true)]
    [InlineData("C0 = 0 AND C1 = 4 AND C2 = 1", true)]
    [InlineData("C1 <= 4 AND C1 >= 4", true)]
    [InlineData("C1 >= 5", false)]
    [InlineData("C9 = 0", false)]
    public void A_search_finds_what_fits_its_filter(string filter, bool finds)
    {
        var (host, guest) = (Connect(1), Connect(2));
        var lobby = new TypedLobby { Name = "ranked" };
        host.CreateRoom("", new() { MaxPlayers = 2, Properties = { ["C0"] = 0, ["C1"] = 4, ["C2"] = true, ["C9"] = 0 }, LobbyProperties = ["C0", "C1", "C2"] }, lobby);
        Stage.Frames();
        Assert.True(guest.JoinRoom(2, lobby, filter));
        Stage.Frames();
        Assert.Equal((finds, false), (guest.InRoom, guest.IsDuringRequest));
    }

    /// <summary>Random writes, lost connections and returns: once all is quiet, everybody sees the same room.</summary>
    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    [InlineData(3)]
    public void Everybody_sees_the_same_room(int seed)
    {
        var chance = new Random(seed);
        var clients = Enumerable.Range(1, 5).Select(Connect).ToArray();
        for (var i = 0; i < 600; i++)
        {
            var (client, key) = (clients[chance.Next(5)], $"k{chance.Next(4)}");
            if (!client.Connected) Reconnect(client, Array.IndexOf(clients, client) + 1);
            else if (!client.InRoom) client.JoinOrCreateRoom("one", new(), null);
            else
            {
                switch (chance.Next(12))
                {
                    case 0: client.Disconnect(); break;
                    case 1: client.LeaveRoom(false, false); break;
                    case 2: client.KeepPlace(5); break;
                    case < 5: client.SetRoomCustomProperty(key, i, client.GetRoomCustomProperty<object?>(key, null)); break;
                    case < 7: client.SetPlayerCustomProperty(key, i); break;
                    case 7: client.SetRoomCustomProperty(key, null, masterOnly: false); break;
                    default: client.SetRoomCustomProperty(key, i, masterOnly: false); break;
                }
            }

            if (chance.Next(3) == 0) Stage.Frames();
        }

        Stage.Frames(100);
        var seen = clients.Where(client => client.InRoom).Select(See).ToArray();
        Assert.NotEmpty(seen);
        Assert.Single(seen.Distinct());
    }

    [Fact]
    public void A_silent_client_counts_as_away_and_can_return()
    {
        var (one, other) = (Connect(1), Connect(2));
        foreach (var client in new[] { one, other }) client.JoinOrCreateRoom("one", new() { MaxPlayers = 2 }, null);
        Stage.Frames();
        var (id, moves) = (other.PlayerId, new List<Presence>());
        one.PlayerMoved += (_, presence) => moves.Add(presence);
        other.KeepPlace(60);
        Stage.Frames();
        other.Enabled = false;
        Stage.Frames(80);
        Assert.True(one.OtherPlayers.Single().IsInactive);
        other.Enabled = true;
        Stage.Frames();
        Assert.Equal((false, true, -1), (other.Connected, other.IsAwaited, other.PlayerId));
        Reconnect(other, 2);
        other.ReJoinRoom("one");
        Stage.Frames();
        Assert.Equal((id, false), (other.PlayerId, one.OtherPlayers.Single().IsInactive));
        Assert.Equal([Presence.Away, Presence.Here], moves);
    }

    /// <summary>The player's connection broke, and the opponent has won and left meanwhile. A stranger who knows the room's name learns nothing.</summary>
    [Theory]
    [InlineData(2, true)]
    [InlineData(3, false)]
    public void A_returning_loser_still_learns_the_result(int latecomer, bool learns)
    {
        var players = Sit(1, 2);
        var (winner, loser) = (players[0], players[1]);
        winner.SetRoomCustomProperty(FightRoom.Sync, 3, masterOnly: false);
        Stage.Frames();
        loser.Disconnect();
        winner.SetRoomCustomProperty(FightRoom.FirstPlayerJudge, 1, masterOnly: false);
        winner.SetRoomCustomProperty(FightRoom.Sync, FightRoom.EndOfGame, masterOnly: false);
        Stage.Frames();
        winner.LeaveRoom(false, false);
        Stage.Frames();
        Reconnect(loser, latecomer);
        loser.JoinRoom("one");
        Stage.Frames();
        Assert.Equal((learns, learns ? 1 : -1), (loser.InRoom, loser.GetRoomCustomProperty(FightRoom.FirstPlayerJudge, -1)));
    }

    [Fact]
    public void A_restart_leaves_the_room()
    {
        var other = Connect(1);
        var own = Director.CommManager!;
        Reconnect(own, 2);
        foreach (var client in new[] { own, other }) client.JoinOrCreateRoom("one", new(), null);
        Stage.Frames();
        Assert.Single(other.OtherPlayers);
        Director.Reboot();
        Stage.Frames();
        Assert.Equal((false, 0), (own.Connected, other.OtherPlayers.Count()));
    }

    /// <summary>The player's connection is broken, but the game's server knows how the fight ended: the opponent needn't wait.</summary>
    [Theory]
    [InlineData(4, 5, 1)]
    [InlineData(0, 0, -1)]
    public void A_running_fight_ends_with_what_the_server_knows(int sync, int after, int verdict)
    {
        var (one, other) = (Connect(1), Connect(2));
        foreach (var client in new[] { one, other }) client.JoinOrCreateRoom("one", new() { MaxPlayers = 2 }, null);
        Stage.Frames();
        foreach (var client in new[] { one, other }) client.SetPlayerCustomProperty(FightRoom.Role, FightRoom.Fights);
        other.SetPlayerCustomProperty(FightRoom.Preemptive, 1);
        if (sync > 0) one.SetRoomCustomProperty(FightRoom.Sync, sync, masterOnly: false);
        other.KeepPlace(60);
        Stage.Frames();
        other.Disconnect();
        Hall.Conclude(2, hasWon: true);
        Stage.Frames(20);
        Assert.Equal((after, verdict), (one.GetRoomCustomProperty(FightRoom.Sync, 0), one.GetRoomCustomProperty(FightRoom.SecondPlayerJudge, -1)));
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void The_rules_of_a_new_table_can_be_read_at_once(bool hasClock)
    {
        GameData.SetUseTimerRoom(hasClock);
        var own = Director.CommManager!;
        Reconnect(own, 1);
        own.JoinOrCreateRoom("one", RoomFightUtil.Options, null);
        Stage.Frames();
        Assert.Equal((true, hasClock), (own.InRoom, RoomFightUtil.GetUseTimer()));
    }

    [Fact]
    public void Random_bytes_end_one_line_alone()
    {
        var good = Connect(1);
        var chance = new Random(1);
        for (var i = 0; i < 300; i++)
        {
            var hasEnded = false;
            var send = Hall.Open(message => hasEnded |= message == null);
            if (i % 2 == 0) send(RoomMessage.Write(RoomWord.Hello, "2", true, new Dictionary<string, object?>()));
            for (var n = 0; n < 50 && !hasEnded; n++)
            {
                var bytes = new byte[chance.Next(1, 40)];
                chance.NextBytes(bytes);
                bytes[0] = (byte)chance.Next(16);
                send(bytes);
            }
            Assert.True(hasEnded);
        }

        good.JoinOrCreateRoom("one", new(), null);
        Stage.Frames();
        Assert.True(good.InRoom);
    }

    [Theory]
    [InlineData(5, 0xff, 0xff, 0xff, 0xff, 0x0f)]
    [InlineData(6, 0xff, 0xff, 0xff, 0xff)]
    [InlineData(8, 0xff, 0xff, 0xff, 0x7f)]
    public void An_impossible_length_is_damage(params int[] value) =>
        Assert.Throws<InvalidDataException>(() => RoomMessage.Read([(byte)RoomWord.Join, .. value.Select(b => (byte)b)]));

    private static string See(CommManager client) => string.Join('\n',
        client.Players.OrderBy(player => player.Id).Select(player => $"{player.Id} {player.IsInactive} {Text(player.Properties)}").Append(Text(client.CurrentRoom!.Properties)));

    private static string Text(IEnumerable<KeyValuePair<string, object>> properties) => string.Join(' ', properties.OrderBy(p => p.Key, StringComparer.Ordinal).Select(p => $"{p.Key}={p.Value}"));
}
