namespace Client.DataModel.Tables;

/// <summary>Days on which the shop shows a selection.</summary>
public sealed class MyRoomPickUpRecord : MasterRecord<long>
{
    public long PickUpGroupId;
    [Date] public string StartDate = "";
    [Date] public string EndDate = "";
}

public sealed class MyRoomPickUpTable : MasterTable<long, MyRoomPickUpRecord>;
