namespace Sixfold.LocalServer.Api;

/// <summary>The elemental event. Its client asks by the calls of the season's.</summary>
internal static class ElementalEvents
{
    private const int InAlbum = 3;

    /// <summary>Its stories in their order, and of each fight which missions are done: a bit each.</summary>
    public static GetSeasonEventInfoResponse Info(Call c, ElementalEventRecord held)
    {
        var run = c.Run(held);
        if (!run.HasJoined) c.Give(held.TicketId, Math.Min(held.InitialTicket, c.Room(held.TicketId)));
        run.HasJoined = true;
        return new()
        {
            SeasonEventStoryList = [.. c.Master.Get<ElementalEventStoryTable>().Records.Where(story => story.StoryGroupId == held.StoryGroupId).OrderBy(story => story.Id).Select(story => new GetSeasonEventInfoResponse.SeasonEventStoryListParam
            {
                SeasonEventStoryId = story.Id,
                IsReceived = run.Stories.Contains(story.Id),
            })],
            SeasonEventSquareAchieveCount = [.. run.Missions.Select(fight => new GetSeasonEventInfoResponse.SeasonEventSquareAchieveCountParam
            {
                SquareId = fight.Key,
                Count = fight.Value.Select((done, i) => done ? 1L << i : 0).Sum(),
            })],
        };
    }

    /// <summary>Also after the end.</summary>
    public static CompleteSeasonEventStoryResponse Complete(Call c, ElementalEventRecord held, long storyId)
    {
        if (c.Master.Get<ElementalEventStoryTable>()[storyId]?.StoryGroupId != held.StoryGroupId) throw c.Refuse(ErrorCode.Not_Exist_Master);
        c.Run(held).Stories.Add(storyId);
        c.Doc<StoryAlbum>().Add(InAlbum, held.Id, storyId);
        return new() { SeasonEventStoryList = [new() { SeasonEventStoryId = storyId, IsReceived = true }] };
    }
}
