namespace Sixfold.LocalServer.Fights;

/// <summary>An episode's fight. Its deck may be the story's own, so the player's isn't checked.</summary>
internal sealed class StoryFight : FightKind
{
    public override int Start(Call c, OpenFight fight)
    {
        if (!c.Doc<Stories>().All.ContainsKey(fight.Id)) throw c.Refuse(ErrorCode.Not_Open_Character_Fight);
        return c.Master.Get<MainStoryDataTable>()[fight.Id]?.Stamina ?? 0;
    }

    public override void Finish(Call c, OpenFight fight, FightReport report, ResultFightResponse answer)
    {
        var opened = new List<long>();
        var (episode, row) = (c.Doc<Stories>().All[fight.Id], c.Master.Get<MainStoryDataTable>()[fight.Id]);
        episode.IsPlayed = true;
        answer.IsMissionCleared = ClearMissions(c, row?.StoryMissionId ?? new long[3], episode.Missions, report);
        if (report.IsWin && row != null) Beat(c, fight, row.EmCharId);
        if (report.IsWin) (answer.IsFirstClear, opened) = Progress.Finish(c, fight.Id);
        answer.UserStoriesList = Progress.Rows<ResultFightResponse.UserStoriesListParam>(c, fight.Id, opened);
    }
}
