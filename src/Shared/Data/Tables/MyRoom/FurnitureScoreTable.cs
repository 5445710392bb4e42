namespace Client.DataModel.Tables;

/// <summary>Days on which furniture scores more.</summary>
public sealed class FurnitureScoreRecord : MasterRecord<long>
{
    [Date] public string StartDate = "";
    [Date] public string EndDate = "";
    public int PlusPoint;
}

public sealed class FurnitureScoreTable : MasterTable<long, FurnitureScoreRecord>;
