using Sixfold.Game.FightLab;

namespace Sixfold.Tests.Fight.Board;

public class RoomTests
{
    /// <summary>A fight needs two players who are present. Spectators and players who have left don't count; a client without a role is a player.</summary>
    [Theory]
    [InlineData("", FightRollcall.NotInRoomOthers, 1)]
    [InlineData("player", FightRollcall.AllSet, 2)]
    [InlineData("silent", FightRollcall.AllSet, 2)]
    [InlineData("spectator", FightRollcall.NotEnoughPlayers, 1)]
    [InlineData("gone", FightRollcall.NotEnoughPlayers, 1)]
    [InlineData("player player", FightRollcall.NotEnoughPlayers, 3)]
    [InlineData("player spectator gone", FightRollcall.AllSet, 2)]
    public void Only_players_present_count(string others, FightRollcall rollcall, int players)
    {
        var room = new LabRoom();
        var settings = LabFight.Settings();
        settings.FightType = FightType.Friend;
        settings.IsSinglePlayer = false;
        var model = new LabFight(LabFight.Begin(), settings, room.Join()).Model;
        foreach (var other in others.Split(' ', StringSplitOptions.RemoveEmptyEntries))
        {
            var seat = room.Join();
            if (other != "silent") seat.SetOwn(FightDefines.PlayerPropRole, (int)(other == "spectator" ? FightRole.Spectator : FightRole.Player));
            seat.SetOwn(FightDefines.PlayerPropPreemptive, 1);
            seat.Self.IsInactive = other == "gone";
        }

        Assert.Equal((rollcall, players), (model.Rollcall, model.ActivePlayerCount));
    }
}
