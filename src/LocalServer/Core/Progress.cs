namespace Sixfold.LocalServer;

/// <summary>The way through the story.</summary>
internal static class Progress
{
    private const byte Normal = 1, Hard = 2;

    /// <summary>Marks an episode as cleared and opens what follows. Empty: it was cleared already, or was never open.</summary>
    public static List<long> Clear(Call c, long id)
    {
        var stories = c.Doc<Stories>();
        var episodes = c.Master.Get<MainStoryDataTable>();
        if (!stories.All.TryGetValue(id, out var played)) return [];
        var first = !played.IsClear;
        (played.IsPlayed, played.IsClear) = (true, true);
        return first && episodes[id] is { } episode ? [.. After(episodes.Records, episode).Select(next => next.Id).Where(stories.Open)] : [];
    }

    /// <summary>The next episode; at a chapter's end the next chapter, and this one's harder beginning.</summary>
    private static IEnumerable<MainStoryDataRecord> After(List<MainStoryDataRecord> all, MainStoryDataRecord episode)
    {
        var next = all.Find(e => (e.Series, e.Chapter, e.Difficulity, e.Episode) == (episode.Series, episode.Chapter, episode.Difficulity, episode.Episode + 1));
        if (next != null) return [next];
        if (episode.Difficulity != Normal) return [];
        return new[] { (Chapter: episode.Chapter + 1, Normal), (episode.Chapter, Hard) }
            .Select(begin => all.Find(e => (e.Series, e.Chapter, e.Difficulity, e.Episode) == (episode.Series, begin.Item1, begin.Item2, 1))).OfType<MainStoryDataRecord>();
    }
}
