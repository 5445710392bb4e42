namespace Client.DataModel.Tables;

/// <summary>A thing that the board may drop.</summary>
public sealed class SeasonEventDropRecord : MasterRecord<long>
{
    public long DropGroupId;
    public int Type;
    [Reward] public long ItemId;
    public int Count;
    public int Rate;
}

public sealed class SeasonEventDropTable : MasterTable<long, SeasonEventDropRecord>;
