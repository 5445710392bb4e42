using Nexa;
using Server.Common;

namespace Sixfold.Game.Menus.Tests;

public class InvitationTests
{
    /// <summary>Each friend sent an invitation that many minutes ago, and is named after the number.</summary>
    [Theory]
    [InlineData("30 5", "30")]
    [InlineData("119", "119")]
    [InlineData("120", null)]
    [InlineData("180 30", "30")]
    [InlineData("", null)]
    public void Nobody_speaks_of_an_invitation_after_two_hours(string minutes, string? told)
    {
        var now = new DateTime(2026, 6, 1, 20, 0, 0);
        _ = new Stage(new() { Now = now });
        var player = new SceneObject("player").Add<gv>();
        player.setInviteRoomFightList([.. minutes.Split(' ', StringSplitOptions.RemoveEmptyEntries)
            .Select(ago => new SyncHomeResponse.InviteRoomFightListParam
            {
                FriendId = int.Parse(ago), Name = ago, Emblem = 1, Title = 1, LastLoginDate = now, RoomId = "", ReceiveDate = now.AddMinutes(-int.Parse(ago)),
            })]);
        Assert.Equal(told, LayerHomeTop.Invitation?.Name);
    }
}
