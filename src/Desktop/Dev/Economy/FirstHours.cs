using Client.DataModel.Tables;
using Client.Scenes.Menus;
using Sixfold.Shared;

namespace Sixfold.Desktop;

/// <summary>After how many minutes each place and each Fold opens, for a new player who wins half of all fights.</summary>
internal sealed class FirstHours(MasterData data)
{
    // Measured by watching people play, including what comes between: packs, decks, and looking round.
    private const double MinutesOfFight = 4, MinutesOfEpisode = 3, MinutesOfOther = 1.5;
    private const int PointsOfRank = 100;

    // As QuestCondition numbers them.
    private const int WinWithFold = 1, Win = 2, WinRanked = 4, ReadEpisode = 10, BeatFighters = 12, BeatFighter = 20, ReachRank = 21;

    /// <summary>What opens at each level, the first level first. Nobody waits for what is open from the start.</summary>
    public IEnumerable<(int Level, double Minutes, string[] Places)> Openings()
    {
        var minutes = 0.0;
        foreach (var step in data.Get<FightersGradeTable>().Records.OrderBy(step => step.Grade))
        {
            minutes += Minutes([.. step.QuestId.Select(id => data.Get<QuestTable>()[id]).OfType<QuestRecord>()]);
            string[] places =
            [
                .. data.Get<OpenScenesTable>().Records.Where(place => place.OpenFG == step.Grade).Select(place => $"{(TutorialScene)place.Id}"),
                .. data.Get<ClanDataTable>().Records.Where(fold => fold.ReleaseFG == step.Grade)
                .Select(fold => data.Get<TextTable>()[fold.NameId]?.ja ?? fold.NameId),
            ];
            if (places.Length > 0) yield return (step.Grade, minutes, places);
        }
    }

    /// <summary>A fight counts for all quests that it fits, but nobody is a fighter and a ranked opponent at once.</summary>
    private double Minutes(QuestRecord[] quests)
    {
        var any = Most(WinWithFold, Win);
        var fighters = Math.Max(Most(BeatFighters), quests.Where(quest => quest.Condition == BeatFighter).Sum(quest => quest.Times));
        var ranked = Math.Max(
            Most(WinRanked), quests.Where(quest => quest.Condition == ReachRank).Select(quest => WinsToRank(quest.Times)).DefaultIfEmpty().Max());
        var others = quests.Count(quest => quest.Condition is not (WinWithFold or Win or WinRanked or ReadEpisode or BeatFighters or BeatFighter or ReachRank));
        return Math.Max(any, fighters + ranked) * 2 * MinutesOfFight + Most(ReadEpisode) * MinutesOfEpisode + others * MinutesOfOther;

        int Most(params int[] conditions) => quests.Where(quest => conditions.Contains(quest.Condition)).Select(quest => quest.Times).DefaultIfEmpty().Max();
    }

    /// <summary>From the first rank, with a lost fight for each one won.</summary>
    private int WinsToRank(int wanted) => data.Get<RankTable>().Records.Where(rank => rank.Rank < wanted)
        .Sum(rank => (int)Math.Ceiling((double)PointsOfRank / Math.Max(rank.AddPoint - rank.SubPoint, 1)) + (rank.IsRankUp ? 1 : 0));
}
