namespace Sixfold.LocalServer.Api;

/// <summary>The elemental event. The client uses the season event's calls for it.</summary>
internal static class ElementalEvents
{
    private const int InAlbum = 3;

    /// <summary>The event's stories in order, and the missions done in each fight, one bit per mission.</summary>
    public static GetSeasonEventInfoResponse Info(Call c, ElementalEventRecord held)
    {
        var run = c.Run(held);
        if (!run.HasJoined) c.Give(held.TicketId, Math.Min(held.InitialTicket, c.Room(held.TicketId)));
        run.HasJoined = true;
        return new()
        {
            SeasonEventStoryList = StoriesOf<GetSeasonEventInfoResponse.SeasonEventStoryListParam>(c, held, run),
            SeasonEventSquareAchieveCount = [.. run.Missions.Select(fight => new GetSeasonEventInfoResponse.SeasonEventSquareAchieveCountParam
            {
                SquareId = fight.Key,
                Count = fight.Value.Select((done, i) => done ? 1L << i : 0).Sum(),
            })],
        };
    }

    /// <summary>Counts a story as read, even after the event's end. It pays once.</summary>
    public static CompleteSeasonEventStoryResponse Complete(Call c, ElementalEventRecord held, long storyId)
    {
        var story = c.Master.Get<ElementalEventStoryTable>()[storyId];
        if (story?.StoryGroupId != held.StoryGroupId) throw c.Refuse(ErrorCode.Not_Exist_Master);
        var run = c.Run(held);
        if (run.Stories.Add(storyId) && story.ItemId != 0) c.Give(story.ItemId, story.Count);
        c.Doc<StoryAlbum>().Add(InAlbum, held.Id, storyId);
        return new() { SeasonEventStoryList = StoriesOf<CompleteSeasonEventStoryResponse.SeasonEventStoryListParam>(c, held, run) };
    }

    private static T[] StoriesOf<T>(Call c, ElementalEventRecord held, ElementalEventRun run) where T : SeasonEventStoryRow, new() =>
        [.. c.Master.Get<ElementalEventStoryTable>().Records.Where(story => story.StoryGroupId == held.StoryGroupId).OrderBy(story => story.Id)
            .Select(story => new SeasonEventStoryRow { SeasonEventStoryId = story.Id, IsReceived = run.Stories.Contains(story.Id) }.As<T>())];
}
