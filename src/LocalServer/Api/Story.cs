namespace Sixfold.LocalServer.Api;

/// <summary>Episodes without a fight, and the steps of the tutorial.</summary>
internal static class Story
{
    private const byte Fight = 1;

    /// <summary>Ends an episode; one with a fight ends by its result. Any refusal would throw the player out of the story.</summary>
    public static StartStoryResponse StartStory(Call c, long StoryId)
    {
        var opened = new List<long>();
        var first = false;
        if (c.Master.Get<MainStoryDataTable>()[StoryId]?.SquareType != Fight) (first, opened) = Progress.Finish(c, StoryId);
        else if (c.Doc<Stories>().All.TryGetValue(StoryId, out var episode)) episode.IsPlayed = true;
        return new() { UserStoriesList = Progress.Rows<StartStoryResponse.UserStoriesListParam>(c, StoryId, opened), IsFirstClear = first };
    }

    /// <summary>Episodes that were added after the last ones the player has cleared.</summary>
    public static CheckNewStoryResponse CheckNewStory(Call c)
    {
        var stories = c.Doc<Stories>();
        var cleared = stories.All.Where(episode => episode.Value.IsClear).Select(episode => episode.Key).ToArray();
        var opened = cleared.SelectMany(id => Progress.OpenNext(c, id));
        return new() { UserStoriesList = [.. opened.Select(stories.Row<CheckNewStoryResponse.UserStoriesListParam>)] };
    }

    public static GetStoryAlbumListResponse GetStoryAlbumList(Call c) => new()
    {
        StoryAlbumInfoList = [.. c.Doc<StoryAlbum>().Pages.Select((page, i) => new GetStoryAlbumListResponse.StoryAlbumInfoListParam
        {
            StoryAlbumId = i + 1,
            EventType = page.Kind,
            EventId = page.Event,
            StoryId = page.Story,
        })],
    };

    /// <summary>Puts a story of a past event into the album: 1 season, 2 clan, 3 elemental event.</summary>
    [AccountWord] private static void Album(Call c, long kind, long eventId, long story) => c.Doc<StoryAlbum>().Add((int)kind, eventId, story);

    /// <summary>Notes steps of the tutorial, which are never undone, and pay once.</summary>
    public static UpdateTutorialStepResponse UpdateTutorialStep(Call c, long TutorialStep)
    {
        var news = TutorialStep & ~c.Player.TutorialSteps;
        c.Player.TutorialSteps |= TutorialStep;
        foreach (var reward in c.Master.Get<TutorialTable>().Records.Where(row => row.ItemId != 0 && (news >> row.TutorialStep & 1) != 0))
            c.Give(reward.ItemId, reward.Count);
        return new();
    }
}
