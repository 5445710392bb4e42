/*
 * Each row ties one reward to a TutorialConditions row, so a step with several rewards needs
 * several rows.
 */
namespace Client.DataModel.Tables;

/// <summary>The reward of a tutorial step.</summary>
public sealed class TutorialRecord : MasterRecord<long>
{
    [Ref("TutorialConditions")] public int TutorialStep;
    public int Type;
    [Reward] public long ItemId;
    public int Count;
}

public sealed class TutorialTable : MasterTable<long, TutorialRecord>;
