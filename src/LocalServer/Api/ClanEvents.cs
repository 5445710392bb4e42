namespace Sixfold.LocalServer.Api;

/// <summary>The clan event: its story, its grades and its draw.</summary>
internal static class ClanEvents
{
    private const int InAlbum = 2, MostAtOnce = 10;

    public static GetClanEventListResponse GetClanEventList(Call c)
    {
        if (Periods.ClanEvent(c.Master, c.Now) is not { } held) return new();
        var run = c.Run(held);
        var drops = GradesOf(c, held).SelectMany(grade => Drops(c, grade.DropItemId).Select(drop => (grade.FightersGrade, drop)));
        return new()
        {
            ClanEventList =
            [
                new()
                {
                    ClanEventId = held.Id,
                    StartDate = Periods.Date(held.StartDate) ?? default,
                    EndDate = Periods.Date(held.EndDate) ?? default,
                    GachaEndDate = Periods.Date(held.GachaEndDate) ?? default,
                    ChallengeItemId = held.ChallengeItemId,
                    TokenId = held.TokenId,
                    FightDeckGroupId = held.FightDeckGroupId,
                    StoryGroupId = held.StoryGroupId,
                    GachaGroupId = held.GachaGroupId,
                    GachaTokenConsumption = held.GachaTokenConsumption,
                    StoryPoint = run.Points,
                    StoryLevel = LevelOf(c, held, run),
                },
            ],
            ClanEventStoryList = StoriesOf<GetClanEventListResponse.ClanEventStoryListParam>(c, held, run),
            ClanEventGradeList = [.. GradesOf(c, held).Select(grade => GradeRow(c, held, run, grade).As<GetClanEventListResponse.ClanEventGradeListParam>())],
            ClanEventDropItemList = [.. drops.Select(row => new GetClanEventListResponse.ClanEventDropItemListParam
            {
                ClanEventId = held.Id,
                Grade = row.FightersGrade,
                Type = row.drop.Type,
                ItemId = row.drop.ItemId,
                Count = row.drop.Count,
            })],
        };
    }

    /// <summary>Counts a story as read, even after the event's end: a player who has begun to read may finish.</summary>
    public static CompleteClanEventStoryResponse CompleteClanEventStory(Call c, long ClanEventId, long ClanEventStoryId)
    {
        if (c.Master.Get<ClanEventTable>()[ClanEventId] is not { } held
            || c.Master.Get<ClanEventStoryTable>()[ClanEventStoryId] is not { } story || story.GroupId != held.StoryGroupId)
            throw c.Refuse(ErrorCode.Not_Exist_Master);
        var run = c.Run(held);
        if (LevelOf(c, held, run) < story.StoryLevel) throw c.Refuse(ErrorCode.Not_Exist_Master);
        if (run.Stories.Add(story.Id) && story.ItemId != 0) c.Give(story.ItemId, story.Count);
        c.Doc<StoryAlbum>().Add(InAlbum, held.Id, story.Id);
        return new() { ClanEventStoryList = StoriesOf<CompleteClanEventStoryResponse.ClanEventStoryListParam>(c, held, run) };
    }

    public static DrawClanEventGachaResponse DrawClanEventGacha(Call c, long ClanEventId, long Count)
    {
        if (c.ClanEvent(ClanEventId) is not { } held) throw c.Refuse(ErrorCode.Already_Finished_Clan_Event_Gacha);
        if (Count is < 1 or > MostAtOnce) throw c.Refuse(ErrorCode.Not_Enough_Item);
        c.Pay(held.TokenId, held.GachaTokenConsumption, Count);
        var parts = PackOdds.OfClanEvent(c.Master, held.Id);
        var (cards, news, materials) = Packs.Draw(c, parts, (int)Count);
        c.Did(Deed.Draw, (int)Count);
        return new() { CardId = cards, IsNew = news, IsMaterial = materials, IsSpPromotion = new bool[cards.Length] };
    }

    public static GetClanEventGachaProbabilityResponse GetClanEventGachaProbability(Call c, long ClanEventId)
    {
        if (c.ClanEvent(ClanEventId) == null) throw c.Refuse(ErrorCode.Already_Finished_Clan_Event_Gacha);
        var parts = PackOdds.OfClanEvent(c.Master, ClanEventId);
        var (rarities, cards) = Packs.Odds<
            GetClanEventGachaProbabilityResponse.GachaProbabilityListParam,
            GetClanEventGachaProbabilityResponse.GachaCardProbabilityListParam>(c, parts);
        return new() { GachaProbabilityList = rarities, GachaCardProbabilityList = cards };
    }

    /// <summary>The highest level that the points reach.</summary>
    public static int LevelOf(Call c, ClanEventRecord held, ClanEventRun run) =>
        c.Master.Get<ClanEventStoryLevelTable>().Records.Where(level => level.GroupId == held.StoryLevelGroupId && level.NeedStoryPoint <= run.Points)
            .Select(level => level.Level).DefaultIfEmpty().Max();

    public static ClanEventGradeRow GradeRow(Call c, ClanEventRecord held, ClanEventRun run, ClanEventFightDeckRecord grade)
    {
        var done = run.Missions.GetValueOrDefault(grade.Id) ?? new bool[3];
        return new()
        {
            ClanEventId = held.Id,
            ClanEventFightDeckId = grade.Id,
            ChallengeItemConsumption = grade.ChallengeItemConsumption,
            Grade = grade.FightersGrade,
            FightCount = run.Fights.GetValueOrDefault(grade.Id),
            MissionId1 = grade.MissionId[0],
            MissionCleared1 = done[0],
            MissionId2 = grade.MissionId[1],
            MissionCleared2 = done[1],
            MissionId3 = grade.MissionId[2],
            MissionCleared3 = done[2],
            StoryLevel = grade.StoryLevel,
            DropStoryPoint = grade.DropStoryPoint,
            DailyFightCount = c.Today<TodaysClanFights>().Fought.GetValueOrDefault(grade.Id),
        };
    }

    public static IEnumerable<ClanEventDropItemRecord> Drops(Call c, long group) =>
        c.Master.Get<ClanEventDropItemTable>().Records.Where(drop => drop.DropItemId == group);

    /// <summary>Sets the points of the event's story.</summary>
    [AccountWord]
    private static void StoryPoints(Call c, long points)
    {
        if (Periods.ClanEvent(c.Master, c.Now) is { } held) c.Run(held).Points = points;
    }

    private static IEnumerable<ClanEventFightDeckRecord> GradesOf(Call c, ClanEventRecord held) =>
        c.Master.Get<ClanEventFightDeckTable>().Records.Where(grade => grade.GroupId == held.FightDeckGroupId);

    private static T[] StoriesOf<T>(Call c, ClanEventRecord held, ClanEventRun run) where T : ClanEventStoryRow, new() =>
        [.. c.Master.Get<ClanEventStoryTable>().Records.Where(story => story.GroupId == held.StoryGroupId).Select(story => new ClanEventStoryRow
        {
            ClanEventId = held.Id,
            ClanEventStoryId = story.Id,
            Order = story.Order,
            Type = story.Type,
            ItemId = story.ItemId,
            Count = story.Count,
            IsReceived = run.Stories.Contains(story.Id),
            StoryLevel = story.StoryLevel,
        }.As<T>())];
}
