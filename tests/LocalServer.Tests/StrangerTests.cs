using Client.DataModel;
using Plinth.Networking;
using Sixfold.Shared.Rooms;

namespace Sixfold.Tests.LocalServer;

/// <summary>What somebody with a modified client can do to others: nothing.</summary>
public class StrangerTests : RoomFixture
{
    /// <summary>It fits into a message, but not into the nested list in which others would receive it.</summary>
    private static readonly object?[] Deep = [new object?[] { new object?[] { 1 } }];

    [Fact]
    public void A_table_has_two_places_and_only_they_report_its_fight()
    {
        var (one, _, third) = Sit(1, 2, 3) switch { var all => (all[0], all[1], all[2]) };
        one.SetRoomCustomProperty(FightRoom.Sync, 4, masterOnly: false);
        Stage.Frames();
        third.SetRoomCustomProperty(FightRoom.Sync, FightRoom.EndOfGame, masterOnly: false);
        third.SetRoomCustomProperty(FightRoom.FirstPlayerJudge, 0, expectedValue: null);
        Hall.Conclude(3, hasWon: true);
        Stage.Frames(3);
        Assert.Equal([FightRoom.Fights, FightRoom.Watches], one.OtherPlayers.Select(player => one.GetPlayerCustomProperty(player, FightRoom.Role, 0)));
        Assert.Equal((4, -1, 4), (Sync(one), one.GetRoomCustomProperty(FightRoom.FirstPlayerJudge, -1), Sync(third)));
    }

    [Theory]
    [InlineData(0, FightRoom.Fights)]
    [InlineData(1, FightRoom.Watches)]
    public void A_place_is_free_again_only_before_the_fight(int sync, int role)
    {
        var all = Sit(1, 2);
        all[1].SetRoomCustomProperty(FightRoom.SecondSeat, new byte[] { 2 }, masterOnly: false);
        all[0].SetRoomCustomProperty(FightRoom.Sync, sync, masterOnly: false);
        Stage.Frames();
        all[1].LeaveRoom(false, false);
        Stage.Frames();
        Sit(3);
        Assert.Equal((role, role == FightRoom.Watches), (all[0].GetPlayerCustomProperty(all[0].OtherPlayers.Single(), FightRoom.Role, 0), all[0].CurrentRoom!.Properties.ContainsKey(FightRoom.SecondSeat)));
    }

    [Fact]
    public void A_restarted_server_gets_its_fights_back_for_the_same_two()
    {
        var all = Sit(1, 2);
        all[0].SetRoomCustomProperty(FightRoom.Sync, 4, masterOnly: false);
        Stage.Frames(3);
        foreach (var client in all) client.Disconnect();
        Hall = NewHall();
        Stage.Frames(3);
        Reconnect(all[0], 1);
        for (var way = all[0].CoMakeRoomAgain("one", new() { Properties = { [FightRoom.Fighters] = new long[] { 1, 2 } } }); way.MoveNext();) Stage.Frames();
        var third = Sit(3)[0];
        Reconnect(all[1], 2);
        all[1].JoinRoom("one");
        Stage.Frames(3);
        Assert.Equal((4, 4), (Sync(all[0]), Sync(all[1])));
        Assert.Equal([FightRoom.Fights, FightRoom.Fights], third.OtherPlayers.Select(player => third.GetPlayerCustomProperty(player, FightRoom.Role, 0)));
    }

    [Theory]
    [InlineData("x")]
    [InlineData(long.MaxValue)]
    [InlineData(1.5f)]
    [InlineData(true)]
    public void Values_of_a_wrong_type_are_ignored(object value)
    {
        var all = Sit(1, 2);
        all[1].SetPlayerCustomProperty("k", value);
        Stage.Frames(3);
        var player = all[0].OtherPlayers.Single();
        Assert.Equal((7, FightRole.Spectator, null), (all[0].GetPlayerCustomProperty(player, "k", 7), all[0].GetPlayerCustomProperty(player, "k", FightRole.Spectator), all[0].GetPlayerCustomProperty<byte[]?>(player, "k", null)));
    }

    /// <summary>The others keep playing, and the lobby stays open.</summary>
    [Theory]
    [InlineData("many values")]
    [InlineData("large values")]
    [InlineData("large own values")]
    [InlineData("many calls")]
    [InlineData("large calls")]
    [InlineData("deep own values")]
    [InlineData("a long filter")]
    public void Only_a_client_that_sends_too_much_is_cut_off(string what)
    {
        var (all, watcher) = (Sit(1, 2, 3), Connect(4));
        var bad = all[2];
        if (what == "a long filter") bad.LeaveRoom(false, false);
        Stage.Frames(2);
        for (var i = 0; i < 5000 && (i < 100 || what == "many calls"); i++)
        {
            if (what == "many values") bad.SetRoomCustomProperty($"k{i}", i, masterOnly: false);
            else if (what == "large values") bad.SetRoomCustomProperty($"k{i % 2}", new byte[700_000], masterOnly: false);
            else if (what == "a long filter") bad.JoinRoom(2, new() { Name = "x" }, string.Concat(Enumerable.Repeat("C0 = 0 AND ", 1000)));
            else if (what == "deep own values") bad.SetPlayerCustomProperty("k", Deep);
            else if (what == "large own values") bad.SetPlayerCustomProperty("k", new byte[700_000]);
            else bad.Room!.Call("x", new byte[what == "many calls" ? 1 : RoomMessage.MaxLength - 10]);
        }

        Stage.Frames(5);
        all[0].SetRoomCustomProperty("k0", "still here", masterOnly: false);
        var late = Connect(5);
        late.JoinOrCreateRoom("one", new(), null);
        Stage.Frames(5);
        Assert.False(bad.Connected);
        Assert.Equal(("still here", "still here", true), (all[1].GetRoomCustomProperty("k0", ""), late.GetRoomCustomProperty("k0", ""), watcher.InLobby));
    }

    [Fact]
    public void The_lobby_hides_what_is_on_a_table()
    {
        Sit(1)[0].SetRoomCustomProperty(FightRoom.FirstSeat, new byte[900], masterOnly: false);
        Stage.Frames();
        Assert.Empty((byte[])Connect(2).Rooms!.Single().Properties[FightRoom.FirstSeat]!);
    }

    private static int Sync(CommManager client) => client.GetRoomCustomProperty(FightRoom.Sync, 0);
}
