/*
 * Stores a training fight's type, texts and reward.
 */
namespace Client.DataModel.Tables;

/// <summary>A training fight.</summary>
public sealed class TrainingRecord : MasterRecord<long>
{
    public int ChallengeType;
    [TextId] public string NameId = "";
    [TextId] public string DescId = "";
    public int ItemType;
    /// <summary>
    /// ItemType and Count complete the reward; the mark finds them by these strings.
    /// </summary>
    [Reward("ItemType", "Count")] public long ItemId;
    public int Count;
}

public sealed class TrainingTable : MasterTable<long, TrainingRecord>;
