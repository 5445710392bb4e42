namespace Client.DataModel.Tables;

/// <summary>The step that leads to a fighter grade.</summary>
public sealed class FightersGradeRecord : MasterRecord<int>
{
    public int Grade;
    [Ref("Quest")] public long[] QuestId = new long[5];
    public int MaxFriend;
    public int MaxStamina;
    public int Type;
    [Reward] public long ItemId;
    public int Count;
}

public sealed class FightersGradeTable : MasterTable<int, FightersGradeRecord>;
