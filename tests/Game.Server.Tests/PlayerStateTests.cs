namespace Sixfold.Game.Server.Tests;

public class PlayerStateTests
{
    private readonly ScriptedServer _server = new();

    private static gv Player => gv.Instance!;

    [Fact]
    public void A_login_brings_everything_and_keeps_the_lists()
    {
        _server.Then(Login(1, 5)).Then(Login(1, 2)).Refuse(ErrorCode.Maintenance);
        _server.Ask(WebAPI.login("u", 1, ""));
        var (cards, deck, my) = (Player.UserCardList!, Player.UserDeckList![0], Player.My!);
        Assert.Equal((5, 3, "s5", 5), (cards.Count, deck.CardId.Count, Player.SessionId, Player.DisplayShp));
        _server.Ask(WebAPI.login("u", 1, ""));
        _server.Ask(WebAPI.login("u", 1, ""));
        Assert.Same(cards, Player.UserCardList);
        Assert.Same(my, Player.My);
        Assert.Equal((2, 0, "s2", 2), (cards.Count, deck.CardId.Count, Player.SessionId, Player.DisplayShp));
    }

    [Fact]
    public void Nothing_of_one_player_is_left_for_the_next()
    {
        _server.Then(Login(1, 1)).Then(new GetFriendRequestListResponse { FriendList = [new() { FriendId = 4, Name = "A" }] });
        _server.Then(new GetQuestListResponse { UserQuestList = [new() { QuestId = 1 }] }).Then(new LinkSNSResponse { LinkSNSInfoes = [new() { InheritSNSType = 2 }] });
        _server.Then(new GetMyRecipeListResponse { RecipeList = [new() { RecipeId = 1 }] }).Then(Login(1, 1)).Then(Login(2, 1));
        object[] answers = [_server.Ask(WebAPI.login("u", 1, "")), _server.Ask(WebAPI.getFriendRequestList()), _server.Ask(WebAPI.getQuestList()), _server.Ask(WebAPI.linkSNS(2, "c")), _server.Ask(WebAPI.getMyRecipeList())];
        Assert.DoesNotContain(answers, answer => answer is Exception);
        _server.Ask(WebAPI.login("u", 1, ""));
        Assert.Equal((1, 1, 1, 1, 1), Rest());
        _server.Ask(WebAPI.login("v", 1, ""));
        Assert.Equal((0, 0, 0, 0, null), Rest());

        static (int, int, int, int, int?) Rest() => (Player.FriendRequestList!.Count, Player.FriendRequestCount, Player.UserQuestList!.Count, Player.LinkSNSInfoList!.Count, Player.MyRecipeList?.Count);
    }

    [Theory]
    [InlineData(gv.ItemType.Card, 3, 2, "4")]
    [InlineData(gv.ItemType.SpCard, 3, -3, "")]
    [InlineData(gv.ItemType.Card, 0, 5, "5")]   // a first gain isn't capped
    [InlineData(gv.ItemType.Material, 3, -3, "")]
    [InlineData(gv.ItemType.Pack, 3, 0, "3")]
    [InlineData(gv.ItemType.Item, 3, (1L << 32) + 1, "4")]
    [InlineData(gv.ItemType.Furniture, 1, 1, "2")]
    [InlineData(gv.ItemType.Emblem, 0, -1, "owned")]
    [InlineData(gv.ItemType.Sleeve, 1, 1, "owned")]
    [InlineData(gv.ItemType.Stamina, 0, 5, "")]
    public void Trades_change_what_is_owned(gv.ItemType type, int before, long count, string after)
    {
        if (before > 0) Player.updateItemTradeList(Player.setItemTrade((int)type, 7, before));
        Player.updateItemTradeList(Player.setItemTrade((int)type, 7, count));
        var lists = typeof(gv).GetProperties().Select(p => p.GetValue(Player)).OfType<System.Collections.IEnumerable>().SelectMany(list => list.OfType<gv.Owned>());
        Assert.Equal(after, string.Join(" ", lists.Select(thing => thing is gv.Counted counted ? $"{counted.Number}" : "owned")));
    }

    [Fact]
    public void Currencies_need_a_player()
    {
        Player.updateItemTradeList(Player.setItemTrade((int)gv.ItemType.Coin, 0, 5));
        Assert.Null(Player.My);
        Player.updatePresentCount(1);
        foreach (var type in new[] { gv.ItemType.GemPaid, gv.ItemType.GemFree, gv.ItemType.Coin, gv.ItemType.Shp, gv.ItemType.EventCoin }) Player.updateItemTradeList(Player.setItemTrade((int)type, 0, (int)type));
        Assert.Equal((201, 102, 103, 105), (Player.My!.TotalGem, Player.My.Coin, Player.My.Shp, Player.My.EventCoin));
    }

    [Fact]
    public void A_broken_answer_changes_nothing()
    {
        _server.Then(Login(1, 1));
        _server.Ask(WebAPI.login("u", 1, ""));
        var answer = Envelope.Write(new DrawGachaResponse { ItemTradeList = [new() { Type = 102, Count = 5 }], UserClanInfoList = [new() { ClanId = 10 }] }, new(2026, 6, 1));
        _server.Then(answer.Replace("\"ClanLv\"", "\"Level\"")).Then(answer);
        Assert.IsType<KeyNotFoundException>(_server.Ask(WebAPI.drawGacha(1, 1, 1)));
        Assert.Equal(0, Player.My!.Coin);
        _server.Ask(WebAPI.drawGacha(1, 1, 1));
        Assert.Equal((5, 10), (Player.My.Coin, Player.UserClanInfoList![^1].ClanId));
    }

    [Fact]
    public void Stories_decks_and_votes_are_merged()
    {
        Player.setUserStoriesList([new StartStoryResponse.UserStoriesListParam { StoryId = 1, IsNew = true, IsClear = false, MissionCleared1 = false, MissionCleared2 = false, MissionCleared3 = false }]);
        _server.Then(new StartStoryResponse { UserStoriesList = [new() { StoryId = 2, IsNew = true }, new() { StoryId = 1, IsClear = true }] });
        _server.Ask(WebAPI.startStory(1));
        Assert.Equal([(1, true, false), (2, false, true)], Player.UserStoriesList!.Select(story => (story.StoryId, story.IsClear, story.IsNew)));

        _server.Then(new UpdateDeckResponse { UserDeck = new() { DeckId = 3, CardId = [1, 1] } }).Then(new UpdateDeckResponse { UserDeck = new() { DeckId = 3, CardId = [2] } }).Then(new UpdateDeckResponse { UserDeck = new() { DeckId = 3 }, IsDelete = true });
        int Decks() => _server.Ask(WebAPI.updateDeck(3, "", 0, 0, 0, 0, 0, [], [], false, 0, 0)) is Exception ? -1 : Player.UserDeckList!.Sum(deck => deck.CardId.Count);
        Assert.Equal((2, 1, 0), (Decks(), Decks(), Decks()));

        _server.Then(new GetRecipeListResponse { RecipeList = [new() { RecipeId = 6 }] }).Then(new PostBulletinBoardGoodResponse { RecipeId = 6, GoodCount = 2 }).Then(new CancelBulletinBoardGoodResponse { RecipeId = 6, GoodCount = 1 });
        _server.Ask(WebAPI.getRecipeList(1, 0, 0, 0, 0, 0, 0, 0, 0, 0));
        _server.Ask(WebAPI.postBulletinBoardGood(6));
        Assert.Equal((2, true), (Player.RecipeList![0].GoodCount, Player.RecipeList[0].IsGood));
        _server.Ask(WebAPI.cancelBulletinBoardGood(6));
        Assert.Equal((1, false), (Player.RecipeList[0].GoodCount, Player.RecipeList[0].IsGood));
    }

    [Theory]
    [InlineData(16, 80)]
    [InlineData(17, 0)]
    public void A_new_season_resets_legends(int rank, int points)
    {
        Player.updateRank(rank, 80, 0, 0, 0, 0);
        _server.Then(new SyncHomeResponse { IsChangeSeason = true, SeasonId = 3, FriendRequestCount = 4, CharacterLotteryList = [new() { CharacterId = 1, IsFightable = true }] });
        _server.Ask(WebAPI.syncHome());
        Assert.Equal((points, 3, 4, 1), (Player.My!.RankPoint, Player.SeasonId, Player.FriendRequestCount, Player.CharacterLotteryList.Count));
    }

    private static LoginResponse Login(long id, int cards) => new()
    {
        SessionId = $"s{cards}",
        UserData = new() { UserId = id, Name = "N", Shp = cards },
        UserCardList = [.. Enumerable.Range(1, cards).Select(card => new LoginResponse.UserCardListParam { CardId = card, Count = 4 })],
        UserDeckList = [new() { DeckId = 1, CardId = [1, 2, 3] }],
    };
}
