namespace Client.DataModel.Tables;

/// <summary>A thing of a group; a login bonus gives the group's first.</summary>
public sealed class ItemGroupRecord : MasterRecord<long>
{
    [Group("LoginBonus.ItemGroupId")] public long ItemGroupId;
    public long Count;
    public long Type;
    [Reward] public long ItemId;
    [Date] public string StartDate = "";
    [Date] public string EndDate = "";
}

public sealed class ItemGroupTable : MasterTable<long, ItemGroupRecord>;
