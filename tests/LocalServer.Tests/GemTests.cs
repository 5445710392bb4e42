namespace Sixfold.LocalServer.Tests;

public class GemTests
{
    private const long Bright = 100000000, LastBoat = 4, Pass = 401;

    [Fact]
    public void A_month_brings_one_last_boat_and_pays_it_once()
    {
        using var player = new Caller();
        var held = player.See(c => c.Owned(Bright));
        Assert.Equal(0, Check(player, LastBoat));
        foreach (var purchase in new[] { "a", "a", "b" }) Complete(player, purchase, "boat4");
        Assert.Equal(held + 120, player.See(c => c.Owned(Bright)));
        Assert.Equal((int)ErrorCode.Not_Buy_Gem_Shop_Over, Check(player, LastBoat));
        player.Now = player.Now.AddMonths(1);
        Assert.Equal(0, Check(player, LastBoat));
    }

    [Fact]
    public void One_pass_runs_at_a_time_and_begins_at_once()
    {
        using var player = new Caller();
        Assert.True(Complete(player, "a", "pass").IsActiveDailyPass);
        Assert.Equal(50, player.Ask<GetPresentListResponse>().UserPresentList.Single().Count);
        Assert.Equal((int)ErrorCode.Not_Update_Daily_Pass, Check(player, Pass));
        var until = Complete(player, "b", "pass").DailyPassLimitDate;
        player.Now = until.AddMinutes(1);
        Assert.Equal(0, Check(player, Pass));
    }

    private static int Check(Caller player, long product) => (int)player.Ask<CheckPurchaseResponse>(("GemShopId", product)).ResultCode;
    private static BuyGemCompleteResponse Complete(Caller player, string id, string product) => player.Ask<BuyGemCompleteResponse>(("StoreResult", ""), ("TransactionID", id), ("Payload", product));
}
