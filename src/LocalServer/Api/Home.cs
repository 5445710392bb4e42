namespace Sixfold.LocalServer.Api;

/// <summary>What the home screen asks for.</summary>
internal static class Home
{
    [PlayerFact] private static int InformationCount(Call c) => News.Of(c.Master, c.Now).Count();

    public static SyncHomeResponse SyncHome(Call c)
    {
        Visits.Begin(c);
        var place = Legends.Own(c, c.SeasonId);
        var grades = c.Master.Get<CharacterFightDeckTable>().Records.Select(fight => fight.FightersGrade).Distinct();
        var drops = grades.SelectMany(grade => c.Tickets(grade).Select(ticket => (grade, ticket)));
        return new()
        {
            IsChangeSeason = c.TellSeason(),
            LegendRank = place?.Place ?? 0,
            LegendScore = place?.Score ?? 0,
            InviteRoomFightList = Tables.InvitationsOf(c),
            UserLoginBonusList = LoginBonuses.Take<SyncHomeResponse.UserLoginBonusListParam>(c),
            CharacterLotteryList = [.. c.Fighters.Select(id => new SyncHomeResponse.CharacterLotteryListParam { CharacterId = id, IsFightable = true })],
            CharacterList = [.. c.Fighters.Select(id => c.Bond(id).As<SyncHomeResponse.CharacterListParam>())],
            UserCharacterFightList = [.. c.Doc<Fighters>().Grades.Keys.Select(id => c.FighterGrade(id).As<SyncHomeResponse.UserCharacterFightListParam>())],
            EventDropItemMasterList = [.. drops.Select(drop => new SyncHomeResponse.EventDropItemMasterListParam
            {
                Fg = drop.grade,
                StartDate = Periods.Date(drop.ticket.Start) ?? default,
                EndDate = Periods.Date(drop.ticket.End) ?? default,
                Type = (int)ItemKinds.Of(c.Master, drop.ticket.Item),
                ItemId = drop.ticket.Item,
                Count = drop.ticket.Count,
            })],
        };
    }

    /// <summary>One category's banners, all from the table.</summary>
    public static GetBannerListResponse GetBannerList(Call c, long Category)
    {
        var rows = c.Master.Get<BannerTable>().Records.Where(row => row.Category == Category && IsShown(c, row));
        return new()
        {
            BannerList = [.. rows.Select(row => new GetBannerListResponse.BannerListParam
            {
                EndDate = Periods.Date(row.EndDate) ?? default,
                EventEndDate = Periods.Date(row.EventEndDate) ?? default,
                TextRouleId = row.TextRouleId,
                Text1Condition = row.Text1Condition,
                TextRouleId2 = row.TextRouleId2,
                Text2Condition = row.Text2Condition,
                Priority = row.Priority,
                ActiveFG = row.ActiveFG,
                BannerImageId = row.BannerImageId,
                TransitionType = $"{row.TransitionType}",
                TransitionScenes01 = row.TransitionScenes01,
                TransitionScenes02 = row.TransitionScenes02,
                Params01 = row.Params01,
                Params02 = row.Params02,
            })],
        };
    }

    private static bool IsShown(Call c, BannerRecord row) => row.VisibleFG <= c.Player.Grade && Periods.Runs(row.StartDate, row.EndDate, c.Now);

    public static GetInformationListResponse GetInformationList(Call c)
    {
        var news = News.Of(c.Master, c.Now).ToArray();
        return new() { InformationList = news, InformationCount = news.Length };
    }
}
