namespace Client.DataModel.Tables;

/// <summary>Days on which rooms are scored.</summary>
public sealed class MyRoomScoreRecord : MasterRecord<long>
{
    [Date] public string StartDate = "";
    [Date] public string EndDate = "";
    public int ScoreGroupId;
}

public sealed class MyRoomScoreTable : MasterTable<long, MyRoomScoreRecord>;
