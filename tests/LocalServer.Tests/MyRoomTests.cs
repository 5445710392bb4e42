namespace Sixfold.LocalServer.Tests;

public class MyRoomTests
{
    private const long Coin = 102000000, EventCoin = 105000000, Gem = 101000000, Chair = 7100100001, Stool = 7100100002, Table = 7100200001, Rug = 7101100001, Wren = 700010301, Pell = 700010101;

    private static (string, object?)[] Layout(long[] floor, int[]? ways = null, long[]? rugs = null, long[]? figures = null) =>
    [
        ("MyRoomCharacterIds", figures ?? []), ("FurnitureIds", floor), ("FurnitureDirs", ways ?? []), ("RugIds", rugs ?? []), ("RugDirs", Array.Empty<int>()),
        ("WallIds", Array.Empty<long>()), ("FloorPatternId", 0L), ("WallPatternId", 0L),
    ];

    [Fact]
    public void Every_player_has_a_room_and_owns_what_is_in_it()
    {
        using var player = new Caller();
        var (login, room) = (player.Login(), player.Ask<GetMyRoomResponse>());
        Assert.Equal((5, 100, 100, 100, 100, 90), (room.UserMyRoom!.MyRoomCharacterIds.Length, room.UserMyRoom.FurnitureIds.Length, room.UserMyRoom.FurnitureDirs.Length, room.UserMyRoom.RugIds.Length, room.UserMyRoom.RugDirs.Length, room.UserMyRoom.WallIds.Length));
        long[] stands = [.. room.UserMyRoom.FurnitureIds.Concat(room.UserMyRoom.RugIds).Concat(room.UserMyRoom.WallIds).Where(id => id != 0)];
        Assert.All(stands.GroupBy(id => id), thing => Assert.True(login.UserFurnitureList.Single(owned => owned.FurnitureId == thing.Key).Count >= thing.Count()));
        Assert.All(room.UserMyRoom.MyRoomCharacterIds.Where(id => id != 0), id => Assert.Contains(login.UserMyRoomCharacterList, one => one.MyRoomCharacterId == id));
    }

    [Fact]
    public void A_room_keeps_only_as_many_things_as_are_owned_each_on_its_layer()
    {
        using var player = new Caller($"{Stool} 2");
        var kept = player.Ask<UpdateMyRoomResponse>(Layout([Stool, Stool, Stool, Table + 99, Rug], [7, -1], [Rug, Stool], [Pell, Pell, Wren, 0, 0, 0, 0])).UserMyRoom!;
        Assert.Equal([Stool, Stool, 0, 0, 0], kept.FurnitureIds[..5]);
        Assert.Equal([3, 3, 0], kept.FurnitureDirs[..3]);
        Assert.Equal([Rug, 0], kept.RugIds[..2]);
        Assert.Equal([Pell, 0, 0, 0, 0], kept.MyRoomCharacterIds);
        Assert.Equal(kept.FurnitureIds, player.Ask<GetMyRoomResponse>().UserMyRoom!.FurnitureIds);
    }

    [Fact]
    public void Six_layouts_can_be_kept()
    {
        using var player = new Caller();
        UpdateMySetResponse Save(long id, int index, string name, bool delete = false) => player.Ask<UpdateMySetResponse>([("MySetId", id), ("Index", index), ("SetName", name), .. Layout([Chair]), ("IsDelete", delete)]);
        var first = Save(0, 0, "one").UserMySet!.MySetId;
        for (var i = 1; i < 6; i++) Save(0, i, $"{i}");
        Assert.Equal(ErrorCode.Limit_Over_MySet_Count, Save(0, 6, "more").ResultCode);
        Save(first, 0, "renamed");
        Assert.Equal((6, "renamed"), (player.Ask<GetMyRoomResponse>().UserMySetList.Length, player.Ask<GetMyRoomResponse>().UserMySetList[0].SetName));
        Assert.Equal(first, Save(first, 0, "gone", delete: true).UserMySet!.MySetId);
        Assert.Equal(5, player.Ask<GetMyRoomResponse>().UserMySetList.Length);
    }

    [Fact]
    public void A_like_counts_once_and_all_rooms_are_shown_before_any_repeats()
    {
        using var player = new Caller();
        var seen = new List<long>();
        for (var i = 0; i < 61; i++)
        {
            var visit = player.Ask<VisitMyRoomRandomResponse>();
            seen.Add(visit.FriendData!.FriendId);
            Assert.Contains(visit.UserMyRoom!.FurnitureIds, id => id != 0);
        }

        Assert.Equal(60, seen.Distinct().Count());
        var last = seen[^1];
        Assert.Equal(seen[0], last);
        var before = player.Ask<VisitMyRoomResponse>(("FriendId", last)).FriendData!;
        Assert.Equal((before.GoodCount + 1, before.GoodCount + 1), (player.Ask<PostMyRoomGoodResponse>(("FriendId", last)).GoodCount, player.Ask<PostMyRoomGoodResponse>(("FriendId", last)).GoodCount));
        Assert.True(player.Ask<VisitMyRoomResponse>(("FriendId", last)).FriendData!.IsGood);
        Assert.Equal(ErrorCode.User_Not_Found, player.Ask<VisitMyRoomResponse>(("FriendId", 5L)).ResultCode);
    }

    [Fact]
    public void There_is_one_present_a_day()
    {
        using var player = new Caller();
        Assert.False(player.Ask<GetMyRoomResponse>().IsReceive);
        Assert.Single(player.Ask<ReceiveMyRoomPresentResponse>().ItemTradeList);
        Assert.Equal(ErrorCode.Not_Receive_Present, player.Ask<ReceiveMyRoomPresentResponse>().ResultCode);
        Assert.True(player.Ask<GetMyRoomResponse>() is { IsReceive: true } room && room.AvailableDate > player.Now);
        player.Now = player.Now.AddDays(1);
        Assert.Equal(ErrorCode.None, player.Ask<ReceiveMyRoomPresentResponse>().ResultCode);
    }

    /// <summary>An article, how many, whether at a discount, and the player's coins; the result code and the cost.</summary>
    [Theory]
    [InlineData(Stool, 2, false, 1000, 0, 180)]
    [InlineData(Stool, 2, false, 179, 44, 0)]
    [InlineData(Stool, 0, false, 1000, 25, 0)]
    [InlineData(Stool, 21, false, 100000, 41, 0)]
    [InlineData(Stool, 1, true, 1000, 25, 0)]
    [InlineData(1L, 1, false, 1000, 25, 0)]
    [InlineData(Wren, 1, false, 5000, 0, 1800)]
    [InlineData(Wren, 2, false, 5000, 41, 0)]
    public void The_shop_takes_its_own_price(long article, int count, bool less, int coins, int code, int cost)
    {
        using var player = new Caller();
        player.Do(c =>
        {
            c.Pay(Coin, c.Owned(Coin));
            c.Give(Coin, coins);
        });
        Assert.Equal(code, (int)player.Ask<BuyMyRoomItemResponse>(("MyRoomShopId", article), ("Count", (long)count), ("IsDiscount", less)).ResultCode);
        Assert.Equal(coins - cost, player.See(c => c.Owned(Coin)));
    }

    [Fact]
    public void An_article_is_new_for_two_weeks_after_it_came_to_the_shop()
    {
        using var player = new Caller();
        bool[] New() => [.. player.Ask<GetMyRoomShopListResponse>().MyRoomShopList.Select(article => article.IsNew)];
        Assert.DoesNotContain(true, New());
        using var other = new Caller("newoffers 2");
        Assert.Equal([true, false], other.Ask<GetMyRoomShopListResponse>().MyRoomShopList.Select(article => article.IsNew).Take(2));
        other.Now = other.Now.AddDays(13);
        Assert.Equal(2, other.Ask<GetMyRoomShopListResponse>().MyRoomShopList.Count(article => article.IsNew));
        other.Now = other.Now.AddDays(1);
        Assert.DoesNotContain(other.Ask<GetMyRoomShopListResponse>().MyRoomShopList, article => article.IsNew);
    }

    [Fact]
    public void Neighbours_of_one_plan_have_things_of_their_own()
    {
        using var player = new Caller();
        var rooms = new HashSet<string>();
        for (var i = 0; i < 30; i++) rooms.Add(string.Join(',', player.Ask<VisitMyRoomRandomResponse>().UserMyRoom!.FurnitureIds));
        Assert.True(rooms.Count > 15);
    }

    [Fact]
    public void Each_selection_names_articles_of_the_list_for_less()
    {
        using var player = new Caller();
        var seen = new HashSet<long>();
        for (var week = 0; week < 3; week++, player.Now = player.Now.AddDays(7))
        {
            var list = player.Ask<GetMyRoomShopListResponse>();
            Assert.NotEmpty(list.MyRoomPickUpList);
            Assert.All(list.MyRoomPickUpList, offer => Assert.True(offer.ConsumptionCount < list.MyRoomShopList.Single(article => article.Id == offer.MyRoomShopId).ConsumptionCount));
            Assert.True(seen.Add(list.MyRoomPickUpList[0].MyRoomShopId));
        }
    }

    [Theory]
    [InlineData(Coin, 300, 0, 30)]
    [InlineData(EventCoin, 20, 0, 20)]
    [InlineData(Coin, 150, 41, 0)]
    [InlineData(Coin, 0, 41, 0)]
    [InlineData(Coin, 90000000, 41, 0)]
    [InlineData(Gem, 100, 41, 0)]
    public void Coins_come_in_whole_units(long coin, int count, int code, int gems)
    {
        using var player = new Caller($"{Gem} 5000");
        var before = player.See(c => c.Owned(Gem));
        Assert.Equal(code, (int)player.Ask<ExchangeMyRoomCoinResponse>(("Type", 102), ("ItemId", coin), ("Count", (long)count)).ResultCode);
        Assert.Equal(before - gems, player.See(c => c.Owned(Gem)));
    }
}
