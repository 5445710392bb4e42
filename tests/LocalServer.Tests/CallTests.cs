namespace Sixfold.LocalServer.Tests;

/// <summary>What handlers may rely on.</summary>
public class CallTests
{
    private const long Gem = 101000000;

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void What_fails_changes_nothing(bool expected)
    {
        using var player = new Caller();
        var gems = player.See(c => c.Owned(Gem));
        var code = player.Do(c =>
        {
            c.Give(Gem, 10);
            throw expected ? c.Refuse(ErrorCode.Not_Use_Word) : new InvalidOperationException("a fault");
        });
        Assert.Equal(expected ? ErrorCode.Not_Use_Word : ErrorCode.Internal_Server_Error, code);
        Assert.Equal(gems, player.See(c => c.Owned(Gem)));
    }

    [Fact]
    public void Both_sides_of_a_call_are_kept_together_or_not_at_all()
    {
        using var player = new Caller();
        var friend = player.See(c => c.FriendId);
        player.Uuid = "fedcba9876543210fedcba9876543210";
        player.Login();
        Assert.Null(player.See(c => c.Find(7)));
        foreach (var fails in new[] { true, false })
        {
            player.Do(c =>
            {
                var other = c.Find(friend)!;
                other.Player.Comment = "Hello";
                other.Give(Gem, 5);
                // A second access to the same player sees the changes of the first.
                c.Of(other.Account).Player.Comment += " from here";
                Assert.Same(c, other.Of(c.Account));
                if (fails) throw c.Refuse(ErrorCode.Not_Use_Word);
            });
            Assert.Equal(fails ? "" : "Hello from here", player.See(c => c.Find(friend)!.Player.Comment));
        }
        player.Uuid = "0123456789abcdef0123456789abcdef";
        Assert.Equal(("Hello from here", 3005), (player.Login().UserData!.Comment, player.See(c => c.Owned(Gem))));
    }

    [Fact]
    public void What_was_sent_isnt_kept_in_the_clear()
    {
        using var player = new Caller();
        player.Again<LoginResponse>("a", ("Uuid", player.Uuid), ("Platform", 1), ("AdsId", "my secret"));
        Assert.Equal(["a"], player.Server.Store.All("SELECT call, data, text FROM answer", row => row.GetString(1).Contains("secret") ? "" : row.GetString(0)));
    }

    [Theory]
    [InlineData("new", 0)]
    [InlineData("middle", 4)]
    [InlineData("full", 12)]
    public void Every_account_of_the_content_can_be_played(string account, int grade)
    {
        using var player = new Caller(null, [], account);
        var login = player.Login();
        Assert.Equal(grade, login.UserData!.Fg);
        Assert.NotEmpty(login.UserDeckList);
    }
}
