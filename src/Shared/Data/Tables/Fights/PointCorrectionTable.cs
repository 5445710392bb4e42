namespace Client.DataModel.Tables;

/// <summary>A rule by which the computer adds points to a choice.</summary>
public sealed class PointCorrectionRecord : MasterRecord<long>
{
    public int Type;
    public int Point;
    public int[] Values = new int[4];
}

public sealed class PointCorrectionTable : MasterTable<long, PointCorrectionRecord>;
