namespace Sixfold.LocalServer.Api;

/// <summary>The board on which players show their decks.</summary>
internal static class DeckBoard
{
    [PlayerFact] private static int PostCount(Call c) => c.Today<TodaysPosts>().Count;

    /// <summary>Posts of one clan or, for 0, of all, from the first day up to but not including the last. Tags are ignored.</summary>
    public static GetRecipeListResponse GetRecipeList(
        Call c, long ClanId, int PlayingTag, int BuildTag, int ConceptTag, int StartYear, int StartMonth, int StartDay, int EndYear, int EndMonth, int EndDay)
    {
        var (from, before) = (Day(StartYear, StartMonth, StartDay), Day(EndYear, EndMonth, EndDay));
        return new()
        {
            RecipeList = [.. All(c).Where(one => (ClanId == 0 || one.Post.Deck.Clan == ClanId) && one.Post.Date >= from && one.Post.Date < before)
                .OrderByDescending(one => one.Post.Date).Select(one => Row<GetRecipeListResponse.RecipeListParam>(c, one.Post, one.By, one.Likes))],
        };
    }

    public static GetMyRecipeListResponse GetMyRecipeList(Call c) =>
        new() { RecipeList = [.. Own(c).Select(post => Row<GetMyRecipeListResponse.RecipeListParam>(c, post))] };

    /// <summary>Posts the deck as it is now. The number of one of the player's posts replaces that post and drops its votes.</summary>
    public static PostRecipeResponse PostRecipe(
        Call c, long RecipeId, long DeckId, int PlayingTag, int BuildTag, int ConceptTag, [Longest(PlayerLimits.DeckComment)] string Comment, bool IsDelete)
    {
        var (board, old) = (Everybodys(c), Own(c).FirstOrDefault(post => post.Id == RecipeId));
        if (IsDelete)
        {
            if (old == null) throw c.Refuse(ErrorCode.Limit_Over_Post_Count);
            var last = Row<PostRecipeResponse.RecipeDataParam>(c, old);
            board.Posts.Remove(old);
            board.Votes.Remove(old.Id);
            return new() { RecipeData = last, DeleteRecipeId = old.Id };
        }

        if (c.Doc<Decks>().All.Find(deck => deck.Id == DeckId) is not { } deck || !deck.MayFight(c.Master) || !OwnsAll(c, deck))
            throw c.Refuse(ErrorCode.Not_Available_For_Fight);
        var today = c.Today<TodaysPosts>();
        if (today.Count >= PlayerLimits.PostsADay || old == null && Own(c).Count() >= PlayerLimits.Posts) throw c.Refuse(ErrorCode.Limit_Over_Post_Count);
        today.Count++;
        return new() { RecipeData = Row<PostRecipeResponse.RecipeDataParam>(c, Put(c, deck, Comment, c.Now, old)) };
    }

    public static PostBulletinBoardGoodResponse PostBulletinBoardGood(Call c, long RecipeId) =>
        new() { RecipeId = RecipeId, GoodCount = Vote(c, RecipeId, votes => votes.Add(c.Account)) };
    public static CancelBulletinBoardGoodResponse CancelBulletinBoardGood(Call c, long RecipeId) =>
        new() { RecipeId = RecipeId, GoodCount = Vote(c, RecipeId, votes => votes.Remove(c.Account)) };

    /// <summary>Gives copies of prepared decks, each with a name of its own, until the player has this many.</summary>
    [AccountWord]
    private static void Decks(Call c, long count)
    {
        var prepared = c.Master.Get<DeckTable>().OfFighters;
        for (var i = 0; c.Doc<Decks>().All.Count < count; i++)
        {
            var deck = Deck.Prepared(c.Master, prepared[i % prepared.Length]);
            if (c.Doc<Decks>().All.Any(other => other.Name == deck.Name)) deck.Name += $" {i / prepared.Length + 2}";
            NewPlayer.GiveLooks(c, deck);
            c.Doc<Decks>().Add(deck);
        }
    }

    /// <summary>Posts this many decks, one every five days up to now.</summary>
    [AccountWord]
    private static void Posts(Call c, long count)
    {
        var decks = c.Doc<Decks>().All.Where(deck => deck.MayFight(c.Master)).ToArray();
        for (var i = 0; i < count; i++) Put(c, decks[i % decks.Length], "One more?", c.Now.AddDays(-5 * (count - i)));
    }

    private static Board Everybodys(Call c) => c.Shared<Board>("");
    private static IEnumerable<Post> Own(Call c) => Everybodys(c).Posts.Where(post => post.Author == c.Account);

    private static IEnumerable<(Post Post, string By, int Likes)> All(Call c) =>
        c.Server.InventedPosts.At(c.Now).Select(one => (one.Post, one.Author.Name, one.Likes(c.Now))).Concat(Everybodys(c).Posts.Select(post => (post, "", 0)));

    private static Post Put(Call c, Deck deck, string comment, DateTime date, Post? old = null)
    {
        var board = Everybodys(c);
        if (old == null) board.Posts.Add(old = new() { Id = ++board.Last, Author = c.Account });
        board.Votes.Remove(old.Id);
        (old.Deck, old.Comment, old.Date) = (deck, comment.Trim(), date);
        return old;
    }

    /// <summary>Changes the votes and returns the new count. Players can't vote for themselves; a vote given or taken back twice counts once.</summary>
    private static int Vote(Call c, long id, Action<SortedSet<long>> change)
    {
        if (All(c).FirstOrDefault(one => one.Post.Id == id) is not { Post: { } post } found) return 0;
        var votes = Everybodys(c).Votes;
        votes.TryAdd(id, []);
        if (post.Author != c.Account) change(votes[id]);
        return found.Likes + votes[id].Count;
    }

    private static bool OwnsAll(Call c, Deck deck) => deck.Cards.Append(deck.First).GroupBy(card => card).All(copies => c.Owned(copies.Key) >= copies.Count());

    private static T Row<T>(Call c, Post post, string by = "", int likes = 0) where T : RecipeRow, new()
    {
        var votes = Everybodys(c).Votes.GetValueOrDefault(post.Id) ?? [];
        return new RecipeRow
        {
            RecipeId = post.Id,
            UserName = by != "" ? by : c.Of(post.Author).Player.Name,
            DeckName = post.Deck.Name,
            ClanId = post.Deck.Clan,
            FsCardId = post.Deck.First,
            CardId = post.Deck.Cards,
            Trigger = post.Deck.Triggers,
            Comment = post.Comment,
            GoodCount = likes + votes.Count,
            IsGood = votes.Contains(c.Account),
            CreationDate = post.Date,
        }.As<T>();
    }

    private static DateTime? Day(int year, int month, int day) =>
        year is >= 1 and <= 9999 && month is >= 1 and <= 12 && day >= 1 && day <= DateTime.DaysInMonth(year, month) ? new(year, month, day) : null;
}
