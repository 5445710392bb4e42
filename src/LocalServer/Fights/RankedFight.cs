namespace Sixfold.LocalServer.Fights;

/// <summary>
/// The ladder. A rank is never lost. A hundred points lead to the next one; some ranks also require a promotion fight, with two attempts.
/// Within the top rank every hundred points are a stage, and a stage is never lost either.
/// </summary>
internal sealed class RankedFight : FightKind
{
    public const int TopRank = (int)RankFightRankId.Legend;
    private const int Full = LegendStages.PointsPerStage, Attempts = 2, Remembered = 5, StreakThatPays = 3, StreakBonus = 5;

    [Standing(Deed.ReachRank)] private static int Rank(Call c) => c.Doc<Ranking>().Rank;

    public override int Start(Call c, OpenFight fight)
    {
        if (c.SeasonId == 0) throw c.Refuse(ErrorCode.Already_Finished_Season);
        // A newcomer's season is noted before the first fight: when the result comes, the next season may have begun.
        if (c.Doc<Ranking>() is { Season: 0 } ranking) ranking.Season = c.SeasonId;
        return 0;
    }

    public override void Finish(Call c, OpenFight fight, FightReport report, ResultFightResponse answer)
    {
        var ranking = c.Doc<Ranking>();
        ranking.Fights++;
        ranking.Streak = report.IsWin ? ranking.Streak + 1 : 0;
        ranking.Recent = [.. ranking.Recent.Append(report.IsWin ? 1 : 0).TakeLast(Remembered)];
        if (report.IsWin) Win(c, ranking, answer);
        else if (report.Outcome == FightWinningId.Lose) Lose(c, ranking, answer);
        Api.Seasons.Note(c, ranking);
        if (report.IsWin) c.Did(Deed.WinRanked);
        if (GiveExperience(c, fight, report) is var clan and not 0 && report.IsWin) c.Clan(clan).RankedWins++;
    }

    private static void Win(Call c, Ranking ranking, ResultFightResponse answer)
    {
        var legend = ranking.Rank >= TopRank;
        var row = c.Master.Get<RankTable>()[ranking.Rank]!;
        answer.RankPointBase = Math.Max(legend ? Stage(c, ranking).AddPoint : row.AddPoint, 1);
        answer.RankPointStreakBonus = !legend && row.IsBonus && ranking.Streak >= StreakThatPays ? StreakBonus : 0;
        var points = ranking.Points + answer.RankPointBase + answer.RankPointStreakBonus;
        if (legend) Climb(c, ranking, points);
        else if (ranking.Promotion > 0) Rise(ranking, 0);
        else if (points < Full) ranking.Points = points;
        else if (row.IsRankUp) (ranking.Points, ranking.Promotion) = (Full - 1, Attempts);
        else Rise(ranking, points - Full);
    }

    /// <summary>Each new stage within the top rank has its gift. Beyond the last stage, every hundred points bring its gift again.</summary>
    private static void Climb(Call c, Ranking ranking, long points)
    {
        var group = c.SeasonReward(c.SeasonId)?.LegendRewardGroupId;
        var gifts = c.Master.Get<LegendRewardGroupTable>().Records.FindAll(row => row.LegendRewardGroupId == group);
        var last = c.Master.Get<LegendStageTable>().Records.Max(stage => stage.Stage);
        for (var stage = ranking.Points / Full + 1; stage <= points / Full; stage++)
            foreach (var gift in gifts.Where(row => row.EndStage == Math.Min(stage, last))) c.Give(gift.ItemId, gift.Count);
        ranking.Points = points;
    }

    private static void Lose(Call c, Ranking ranking, ResultFightResponse answer)
    {
        var before = ranking.Points;
        if (ranking.Promotion > 0) ranking.Promotion--;
        else if (ranking.Rank < TopRank) ranking.Points = Math.Max(ranking.Points - c.Master.Get<RankTable>()[ranking.Rank]!.SubPoint, 0);
        else ranking.Points = Math.Max(ranking.Points - Stage(c, ranking).SubPoint, ranking.Points / Full * Full);
        answer.RankPointBase = (int)(ranking.Points - before);
    }

    private static void Rise(Ranking ranking, long points) =>
        (ranking.Rank, ranking.Points, ranking.Promotion) = (ranking.Rank + 1, Math.Min(points, Full - 1), 0);

    private static LegendStageRecord Stage(Call c, Ranking ranking)
    {
        var stages = c.Master.Get<LegendStageTable>();
        return stages.GetLegendStage((int)ranking.Points) ?? stages.Records[0];
    }
}
