namespace Client.DataModel.Tables;

/// <summary>Season points for a deed in a fight.</summary>
public sealed class ShpRecord : MasterRecord<long>
{
    public int Point;
    public long OpenCondition;
    public long[] SubCondition = new long[5];
}

public sealed class ShpTable : MasterTable<long, ShpRecord>;
