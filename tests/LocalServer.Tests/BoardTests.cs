namespace Sixfold.LocalServer.Tests;

public class BoardTests
{
    private const string Other = "fedcba9876543210fedcba9876543210";

    /// <summary>Every day of a year, each with sixty decks.</summary>
    [Fact]
    public void The_board_is_full_of_decks_that_may_fight_on_any_day()
    {
        using var player = new Caller();
        var (master, invented) = (player.Server.Settings.Master, player.Server.InventedPosts);
        var seen = new HashSet<long>();
        for (var day = 0; day < 365; day++)
        {
            var now = player.Now.AddDays(day);
            var posts = invented.At(now).ToArray();
            Assert.Equal(60, posts.Length);
            Assert.All(posts, one => Assert.InRange((now - one.Post.Date).TotalDays, 0, 190));
            Assert.All(posts.Where(one => seen.Add(one.Post.Id)), one => Assert.True(one.Post.Deck.MayFight(master), $"{one.Post.Id} {one.Post.Deck.Name}"));
        }
        // The same on another machine.
        using var another = new Caller();
        Assert.Equal(invented.At(player.Now).Select(one => string.Join(' ', one.Post.Deck.Cards)), another.Server.InventedPosts.At(player.Now).Select(one => string.Join(' ', one.Post.Deck.Cards)));
    }

    /// <summary>From one day on and before another; the player's own post is from June 1.</summary>
    [Theory]
    [InlineData(0, "2026-06-01", "2026-06-02", true)]
    [InlineData(11, "2026-06-01", "2026-06-02", true)]
    [InlineData(21, "2026-06-01", "2026-06-02", false)]
    [InlineData(0, "2026-05-01", "2026-06-01", false)]
    [InlineData(0, "2026-06-02", "2026-07-01", false)]
    public void Posts_are_listed_by_clan_and_date(long clan, string from, string before, bool own)
    {
        using var player = new Caller();
        Post(player);
        var posts = List(player, clan, from, before);
        Assert.Equal(own, posts.Any(post => post.RecipeId == 1));
        Assert.All(posts, post => Assert.True(clan == 0 || post.ClanId == clan));
        Assert.All(posts, post => Assert.InRange($"{post.CreationDate:yyyy-MM-dd}", from, before));
    }

    [Fact]
    public void Three_posts_a_day_and_ten_in_all()
    {
        using var player = new Caller("posts 8");
        Assert.Equal((9, 1), (Post(player).RecipeData!.RecipeId, player.Ask<SyncHomeResponse>().PostCount));
        Assert.Equal(ErrorCode.None, Post(player).ResultCode);
        Assert.Equal(ErrorCode.Limit_Over_Post_Count, Post(player).ResultCode);
        Assert.Equal(3, Post(player, 4).PostCount);
        Assert.Equal(ErrorCode.Limit_Over_Post_Count, Post(player, 4).ResultCode);
        // Deleting a post makes room, but not today.
        var deleted = Post(player, 4, isDelete: true);
        Assert.Equal((4, 4, 3), (deleted.DeleteRecipeId, deleted.RecipeData!.RecipeId, player.Login().UserData!.PostCount));
        Assert.Equal(ErrorCode.Limit_Over_Post_Count, Post(player).ResultCode);
        player.Now = player.Now.AddDays(1);
        Assert.Equal((0, 11), (player.Login().UserData!.PostCount, Post(player).RecipeData!.RecipeId));
        Assert.Equal(10, player.Ask<GetMyRecipeListResponse>().RecipeList.Length);
    }

    [Theory]
    [InlineData(99)]
    [InlineData(2)]
    public void Only_a_deck_that_may_fight_is_posted(long deck)
    {
        using var player = new Caller();
        player.Do(c => c.Doc<Decks>().All.Find(one => one.Id == 2)!.Cards[0] = 7);
        Assert.Equal(ErrorCode.Not_Available_For_Fight, Post(player, deck: deck).ResultCode);
    }

    [Fact]
    public void Each_player_has_one_vote_a_post_and_none_for_himself()
    {
        using var player = new Caller();
        Post(player);
        Assert.Equal(0, Like(player, 1));
        player.Uuid = Other;
        player.Login();
        Assert.Equal([1, 1], [Like(player, 1), Like(player, 1)]);
        Assert.True(List(player, 0, "2026-06-01", "2026-06-02").Single(post => post.RecipeId == 1).IsGood);
        Assert.Equal([0, 0], [Dislike(player, 1), Dislike(player, 1)]);
        Like(player, 1);

        var invented = List(player, 0, "2026-05-01", "2026-06-01")[0];
        Assert.Equal(invented.GoodCount + 1, Like(player, invented.RecipeId));
        Assert.Equal(0, Like(player, 555));

        // Another deck in its place starts without votes.
        player.Uuid = "0123456789abcdef0123456789abcdef";
        player.Login();
        Assert.Equal(1, player.Ask<GetMyRecipeListResponse>().RecipeList.Single().GoodCount);
        Assert.Equal((1, 0), (Post(player, 1).RecipeData!.RecipeId, player.Ask<GetMyRecipeListResponse>().RecipeList.Single().GoodCount));
    }

    private static int Like(Caller player, long id) => player.Ask<PostBulletinBoardGoodResponse>(("RecipeId", id)).GoodCount;
    private static int Dislike(Caller player, long id) => player.Ask<CancelBulletinBoardGoodResponse>(("RecipeId", id)).GoodCount;

    private static PostRecipeResponse Post(Caller player, long recipe = 0, long deck = 1, bool isDelete = false) => player.Ask<PostRecipeResponse>(
        ("RecipeId", recipe), ("DeckId", isDelete ? 0 : deck), ("PlayingTag", 0), ("BuildTag", 0), ("ConceptTag", 0), ("Comment", "Hello"), ("IsDelete", isDelete));

    private static GetRecipeListResponse.RecipeListParam[] List(Caller player, long clan, string from, string before)
    {
        var (start, end) = (from.Split('-').Select(int.Parse).ToArray(), before.Split('-').Select(int.Parse).ToArray());
        return player.Ask<GetRecipeListResponse>(
            ("ClanId", clan), ("PlayingTag", 0), ("BuildTag", 0), ("ConceptTag", 0), ("StartYear", start[0]), ("StartMonth", start[1]), ("StartDay", start[2]), ("EndYear", end[0]), ("EndMonth", end[1]), ("EndDay", end[2])).RecipeList;
    }
}
