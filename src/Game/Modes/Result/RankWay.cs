namespace Client.Scenes.FightResult;

/// <summary>A run of the rank's gauge: its start and end, out of a hundred, and the rank that is shown with it.</summary>
/// <param name="Points">All the points, for the stage of the highest rank.</param>
public readonly record struct RankWay(int Rank, long Points, int From, int To)
{
    public const int RANK_UP_NEED_POINT = 100, Legend = (int)RankFightRankId.Legend;

    /// <summary>One run, or two with a promotion between them: to a new rank, or to a new stage of the highest one.</summary>
    public static RankWay[] Of(int beforeRank, long beforePoints, int rank, long points)
    {
        var (from, to) = ((int)(beforePoints % RANK_UP_NEED_POINT), (int)(points % RANK_UP_NEED_POINT));
        var rises = rank > beforeRank || (beforeRank == Legend && points / RANK_UP_NEED_POINT > beforePoints / RANK_UP_NEED_POINT);
        return rises ? [new(beforeRank, beforePoints, from, RANK_UP_NEED_POINT), new(rank, points, 0, to)] : [new(rank, points, from, to)];
    }
}
