namespace Sixfold.LocalServer.Fights;

/// <summary>Fights that cost an event's tickets. Like stamina, they are charged with the result: a player who is cut off loses nothing.</summary>
internal abstract class TicketFight : FightKind
{
    public override bool CanBeQuick => true;

    /// <summary>Refuses when there are too few tickets for all the fights.</summary>
    protected static void CheckTickets(Call c, OpenFight fight, long ticket, int each)
    {
        if (c.Owned(ticket) < (long)each * fight.Count) throw c.Refuse(ErrorCode.Not_Enough_Stamina);
    }

    protected static void TakeTickets(Call c, OpenFight fight, long ticket, int each) => c.Pay(ticket, Math.Min((long)each * fight.Count, c.Owned(ticket)));
}

/// <summary>A grade of the clan event. Its points advance the story.</summary>
internal sealed class ClanEventFight : TicketFight
{
    public override int Start(Call c, OpenFight fight)
    {
        if (c.Master.Get<ClanEventFightDeckTable>()[fight.Id] is not { } grade
            || Event(c, grade) is not { } held || !Periods.Runs(held.StartDate, held.EndDate, c.Now))
            throw c.Refuse(ErrorCode.Already_Finished_Clan_Event);
        var run = c.Run(held);
        if (Api.ClanEvents.LevelOf(c, held, run) < grade.StoryLevel) throw c.Refuse(ErrorCode.Not_Open_Character_Fight);
        if (fight.IsQuick && c.Player.Grade < QuickFights.FirstGrade) throw c.Refuse(ErrorCode.Not_Enough_Fg);
        if (fight.IsQuick && !(grade.EnableQuickFight && run.Missions.GetValueOrDefault(grade.Id)?.All(done => done) == true))
            throw c.Refuse(ErrorCode.Not_Open_Character_Fight);
        if (grade.DailyFightCount > 0 && c.Today<TodaysClanFights>().Fought.GetValueOrDefault(grade.Id) + fight.Count > grade.DailyFightCount)
            throw c.Refuse(ErrorCode.Todays_Count_Was_Exhausted);
        CheckTickets(c, fight, held.ChallengeItemId, grade.ChallengeItemConsumption);
        return 0;
    }

    public override void Finish(Call c, OpenFight fight, FightReport report, ResultFightResponse answer)
    {
        if (c.Master.Get<ClanEventFightDeckTable>()[fight.Id] is not { } grade || Event(c, grade) is not { } held) return;
        TakeTickets(c, fight, held.ChallengeItemId, grade.ChallengeItemConsumption);
        var (run, today) = (c.Run(held), c.Today<TodaysClanFights>().Fought);
        run.Fights[grade.Id] = run.Fights.GetValueOrDefault(grade.Id) + fight.Count;
        today[grade.Id] = today.GetValueOrDefault(grade.Id) + fight.Count;
        run.Missions.TryAdd(grade.Id, new bool[3]);
        answer.IsMissionCleared = ClearMissions(c, grade.MissionId, run.Missions[grade.Id], report);
        if (report.IsWin)
        {
            answer.DropItemList = [.. Numbers(fight).SelectMany(number => Api.ClanEvents.Drops(c, grade.DropItemId)
                .Where(drop => c.Chance.Next(100) < drop.Rate)
                .Select(drop => Drop(c, drop.ItemId, drop.Count, number)))];
            answer.DropStoryPoint = grade.DropStoryPoint * fight.Count;
            run.Points += answer.DropStoryPoint;
            Beat(c, fight, grade.CharacterId);
        }

        answer.ClanEventGradeList = [Api.ClanEvents.GradeRow(c, held, run, grade).As<ResultFightResponse.ClanEventGradeListParam>()];
    }

    private static ClanEventRecord? Event(Call c, ClanEventFightDeckRecord grade) =>
        c.Master.Get<ClanEventTable>().Records.Find(held => held.FightDeckGroupId == grade.GroupId);
}

/// <summary>A fight of the elemental event: all are open, as long as there are tickets.</summary>
internal sealed class ElementalEventFight : TicketFight
{
    public override int Start(Call c, OpenFight fight)
    {
        if (c.Master.Get<ElementalEventFightTable>()[fight.Id] is not { } row || c.ElementalEvent(row.ElementalEventId) is not { } held)
            throw c.Refuse(ErrorCode.Already_Finished_Season);
        CheckTickets(c, fight, held.TicketId, row.TicketConsumption);
        return 0;
    }

    public override void Finish(Call c, OpenFight fight, FightReport report, ResultFightResponse answer)
    {
        if (c.Master.Get<ElementalEventFightTable>()[fight.Id] is not { } row || c.Master.Get<ElementalEventTable>()[row.ElementalEventId] is not { } held)
            return;
        TakeTickets(c, fight, held.TicketId, row.TicketConsumption);
        var missions = c.Run(held).Missions;
        missions.TryAdd(row.Id, new bool[3]);
        answer.IsMissionCleared = ClearMissions(c, row.MissionId, missions[row.Id], report);
        if (report.IsWin) Beat(c, fight, row.CharacterId);
        // Quick fights have no panel for missions: their rewards are listed among the drops.
        var paid = fight.IsQuick ? row.MissionId.Where((_, i) => answer.IsMissionCleared[i]) : [];
        var rewards = paid.Select(id => c.Master.Get<MissionTable>()[id]).OfType<MissionRecord>().Where(mission => mission.ItemId != 0)
            .Select(mission => new ResultFightResponse.DropItemListParam
            {
                Type = (int)ItemKinds.Of(c.Master, mission.ItemId),
                ItemId = mission.ItemId,
                Count = mission.Count,
                Index = 0,
            });
        var drops = !report.IsWin ? [] : Numbers(fight).SelectMany(number => Dropped(c, row.DropItemId).Append((Item: row.ItemId, row.Count))
            .Where(drop => drop.Item != 0).GroupBy(drop => drop.Item).Select(same => Drop(c, same.Key, same.Sum(drop => drop.Count), number)));
        answer.DropItemList = [.. drops, .. rewards];
    }
}
