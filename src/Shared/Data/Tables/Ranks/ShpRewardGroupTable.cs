namespace Client.DataModel.Tables;

/// <summary>A reward for season points.</summary>
public sealed class ShpRewardGroupRecord : MasterRecord<long>
{
    [Group("SeasonReward.ShpRewardGroupId")] public int ShpRewardGroupId;
    public int Points;
    public bool RecommendFlag;
    public int Type;
    [Reward] public long ItemId;
    public int Count;

    /// <summary>The same reward, this many points later.</summary>
    public ShpRewardGroupRecord After(int points)
    {
        var again = (ShpRewardGroupRecord)MemberwiseClone();
        again.Points += points;
        return again;
    }
}

public sealed class ShpRewardGroupTable : MasterTable<long, ShpRewardGroupRecord>
{
    /// <summary>Points from the last step until it pays again.</summary>
    public const int Again = 2000;

    /// <summary>A season's steps in order. The last one pays again and again: after it come its repetitions between the two totals, and the next one.</summary>
    public List<ShpRewardGroupRecord> Way(int? group, long from, long to)
    {
        List<ShpRewardGroupRecord> steps = [.. Records.Where(step => step.ShpRewardGroupId == group).OrderBy(step => step.Points)];
        if (steps.LastOrDefault() is not { } last || to < last.Points) return steps;
        var times = Math.Max(0, from - last.Points) / Again;
        do steps.Add(last.After((int)(++times * Again))); while (steps[^1].Points <= to);
        return steps;
    }
}
