namespace Client.DataModel.Tables;

/// <summary>A card that an event's draw shows off.</summary>
public sealed class ClanEventPickUpGroupRecord : MasterRecord<int>
{
    [Group("ClanEvent.PickUpGroupId")] public long PickUpGroupId;
    public int Type;
    public string UnitId = "";
}

public sealed class ClanEventPickUpGroupTable : MasterTable<int, ClanEventPickUpGroupRecord>;
