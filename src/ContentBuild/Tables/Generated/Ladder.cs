using Client.DataModel.Tables;

namespace Sixfold.ContentBuild.Tables;

/// <summary>Ranks, the stages of the last one, seasons, and the levels of clans.</summary>
public static class Ladder
{
    private const int Stages = 20, StagePoints = 100, FirstSeason = 2024, LastSeason = 2099;

    private static readonly string[] Ranks =
        ["Rookie", "E3", "E2", "E1", "D3", "D2", "D1", "C3", "C2", "C1", "B3", "B2", "B1", "A3", "A2", "A1", "S", "Legend"];
    /// <summary>Quarters are named after what people see in those months: spring or summer would end in the middle of one.</summary>
    private static readonly string[] Quarters = ["Frost", "Blossom", "Harvest", "Lanterns"];
    /// <summary>Points to the next level of a clan, and what reaching it gives. The last level leads nowhere.</summary>
    private static readonly (int Points, long Item, int Count)[] Levels =
        [(100, 102000000, 100), (300, 200000000, 10), (600, 101000000, 20), (1000, 200002000, 3), (0, 0, 0)];

    public static void Add(Rows rows)
    {
        for (var rank = 0; rank < Ranks.Length; rank++)
            rows.Add(new RankRecord
            {
                Id = rank,
                Rank = rank,
                SubRank = rank < 16 ? (rank + 2) / 3 : rank - 10,
                NameId = Text(rows, $"RANK_NAME_{rank:D2}", Ranks[rank]),
                AddPoint = 50 - rank * 2,
                SubPoint = rank,
                IsRankUp = rank > 0 && rank % 3 == 0,
                IsBonus = rank < 16,
            }, Place.Program);
        for (var stage = 1; stage <= Stages; stage++)
            rows.Add(new LegendStageRecord
            {
                Id = stage,
                Stage = stage,
                AddPoint = 20,
                SubPoint = 15,
                NameId = Text(rows, $"LEGEND_STAGE_NAME_{stage:D2}", $"Legend {stage}"),
                MinPoint = stage * StagePoints,
                MaxPoint = stage == Stages ? int.MaxValue : stage * StagePoints + StagePoints - 1,
            }, Place.Program);
        for (var quarter = FirstSeason * 4; quarter < (LastSeason + 1) * 4; quarter++) Season(rows, quarter / 4, quarter % 4);
        foreach (var clan in rows.Of<ClanDataRecord>().ToArray())
            for (var level = 1; level <= Levels.Length; level++)
            {
                var (id, (points, item, count)) = ((int)clan.Id, Levels[level - 1]);
                var row = new ClanLvRecord { Id = id * 100 + level, ClanId = id, Level = level, PtRequired = points, ItemId = item, Count = count };
                rows.Add(row, Place.Program);
            }
    }

    /// <summary>A season changes with the game's day, at five. Results are kept by its number for years, so no number is used twice.</summary>
    private static void Season(Rows rows, int year, int quarter)
    {
        var start = new DateTime(year, quarter * 3 + 1, 1, 5, 0, 0);
        var end = CellReader.Date(start.AddMonths(3).AddSeconds(-1));
        rows.Add(new SeasonRecord
        {
            Id = year * 10 + quarter + 1,
            StartDate = CellReader.Date(start),
            EndDate = string.CompareOrdinal(end, Place.Forever) < 0 ? end : Place.Forever,
            SeasonRewardId = quarter + 1,
            SeasonNameId = Text(rows, $"SEASON_NAME_{year}{quarter + 1}", $"{Quarters[quarter]} {year}"),
        }, Place.Program);
    }

    private static string Text(Rows rows, string key, string text)
    {
        rows.Add(new TextRecord { Id = key, ja = text }, Place.Program);
        return key;
    }
}
