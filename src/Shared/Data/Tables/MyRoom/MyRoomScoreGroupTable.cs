namespace Client.DataModel.Tables;

/// <summary>What a piece of furniture scores.</summary>
public sealed class MyRoomScoreGroupRecord : MasterRecord<long>
{
    [Group("MyRoomScore.ScoreGroupId")] public int ScoreGroupId;
    [Ref("Furniture")] public long FurnitureId;
    public int Score;
}

public sealed class MyRoomScoreGroupTable : MasterTable<long, MyRoomScoreGroupRecord>;
