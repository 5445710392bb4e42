/*
 * Each row lists TutorialConditions ids in an array that starts with ten zeros.
 */
namespace Client.DataModel.Tables;

/// <summary>Tutorial steps that belong together.</summary>
public sealed class TutorialGroupRecord : MasterRecord<long>
{
    [Ref("TutorialConditions")] public long[] stepIds = new long[10];
}

public sealed class TutorialGroupTable : MasterTable<long, TutorialGroupRecord>;
