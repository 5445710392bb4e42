namespace Sixfold.LocalServer;

/// <summary>Progress through grades and the story.</summary>
internal static class Progress
{
    private const byte Normal = 1, Hard = 2;

    /// <summary>Raises the player to another grade; opens its clans and gives their first cards.</summary>
    public static (long[] Clans, long[] Cards) Rise(Call c, int grade)
    {
        c.Player.Grade = grade;
        c.RenewQuests();
        return Open(c, clan => clan.ReleaseFG == grade);
    }

    /// <summary>Opens clans that were added to the game when the player was already past their grade.</summary>
    public static (long[] Clans, long[] Cards) CatchUp(Call c) =>
        Open(c, clan => clan.ReleaseFG <= c.Player.Grade && FirstCards(c, clan.Id).Any(card => !c.EverOwned(card)));

    /// <summary>
    /// Gives a plain deck, once, for each clan that the player's grades have opened; if there is no room for it, only its cards.
    /// Players who were past the grade before such decks existed get them with the next login.
    /// </summary>
    public static void BringDecks(Call c)
    {
        var decks = c.Doc<Decks>();
        var open = Reached(c).Where(clan => FirstCards(c, clan.Id).Any(c.EverOwned));
        foreach (var row in open.Select(clan => FirstDecks.Of(c.Master, clan.Id)).OfType<DeckRow>())
        {
            if (!decks.Brought.Add(row.ClanId)) continue;
            var deck = Deck.Of(row);
            NewPlayer.GiveCards(c, deck);
            if (decks.All.Count < PlayerLimits.Decks) decks.All.Add(deck);
        }
    }

    /// <summary>Opens clans, and gives their first cards: without one a clan stays locked on screen.</summary>
    private static (long[] Clans, long[] Cards) Open(Call c, Func<ClanDataRecord, bool> opens)
    {
        var clans = c.Master.Get<ClanDataTable>().Records
            .Where(clan => Periods.Runs(clan.StartDate, clan.EndDate, c.Now) && opens(clan)).Select(clan => clan.Id).ToArray();
        var cards = clans.SelectMany(clan => FirstCards(c, clan)).ToArray();
        foreach (var card in cards) c.Give(card);
        Dress(c);
        return (clans, cards);
    }

    /// <summary>Gives the skin of each open clan's fighter: a player who has changed a deck's skin can change it back.</summary>
    private static void Dress(Call c)
    {
        foreach (var clan in Reached(c))
            if (c.Master.Get<CharacterTable>()[clan.DefaultCharacterId]?.SkinId is { } skin && !c.EverOwned(skin)) c.Give(skin);
    }

    private static IEnumerable<ClanDataRecord> Reached(Call c) => c.Master.Get<ClanDataTable>().Records.Where(clan => clan.ReleaseFG <= c.Player.Grade);
    private static IEnumerable<long> FirstCards(Call c, long clan) =>
        c.Master.Get<ClanFSDataTable>().Records.Where(row => row.ClanId == clan).Select(row => row.CardId[0]);

    /// <summary>Ends an episode: marks it as cleared and opens what follows. The first time brings its reward.</summary>
    public static (bool IsFirst, List<long> Opened) Finish(Call c, long id)
    {
        if (!c.Doc<Stories>().All.TryGetValue(id, out var episode)) return (false, []);
        c.Did(Deed.ClearEpisode);
        var first = !episode.IsClear;
        var opened = Clear(c, id);
        var group = c.Master.Get<MainStoryDataTable>()[id]?.RewordGroupId;
        if (first)
            foreach (var reward in c.Master.Get<MainStoryRewardGroupTable>().Records.Where(row => row.RewordGroupId == group))
                c.Give(reward.ItemId, reward.Count);
        return (first, opened);
    }

    /// <summary>Marks an open episode as cleared, without a reward. Returns those that it opens.</summary>
    public static List<long> Clear(Call c, long id)
    {
        var stories = c.Doc<Stories>();
        if (!stories.All.TryGetValue(id, out var episode)) return [];
        (episode.IsPlayed, episode.IsClear) = (true, true);
        return OpenNext(c, id);
    }

    /// <summary>Opens what follows a cleared episode and isn't open yet.</summary>
    public static List<long> OpenNext(Call c, long id)
    {
        var all = c.Master.Get<MainStoryDataTable>();
        return all[id] is { } episode ? [.. After(all.Records, episode).Select(next => next.Id).Where(c.Doc<Stories>().Open)] : [];
    }

    /// <summary>The rows of the episode played, then of those it has opened.</summary>
    public static T[] Rows<T>(Call c, long played, List<long> opened) where T : StoryRow, new() =>
        c.Doc<Stories>().All.ContainsKey(played) ? [.. opened.Prepend(played).Select(c.Doc<Stories>().Row<T>)] : [];

    /// <summary>The next episode; at a chapter's end the first of the next chapter and the first of this one's harder version.</summary>
    private static IEnumerable<MainStoryDataRecord> After(List<MainStoryDataRecord> all, MainStoryDataRecord episode)
    {
        MainStoryDataRecord? Find(int chapter, byte difficulty, int number) =>
            all.Find(e => (e.Series, e.Chapter, e.Difficulity, e.Episode) == (episode.Series, chapter, difficulty, number));

        if (Find(episode.Chapter, episode.Difficulity, episode.Episode + 1) is { } next) return [next];
        return episode.Difficulity == Normal
            ? new[] { Find(episode.Chapter + 1, Normal, 1), Find(episode.Chapter, Hard, 1) }.OfType<MainStoryDataRecord>()
            : [];
    }
}
