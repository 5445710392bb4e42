namespace Client.DataModel.Tables;

/// <summary>The first cards of a clan: those of the prepared deck with this number.</summary>
public sealed class ClanFSDataRecord : MasterRecord<long>
{
    [Ref("ClanData")] public long ClanId;
    [Ref("Unit")] public long[] CardId = new long[40];
}

public sealed class ClanFSDataTable : MasterTable<long, ClanFSDataRecord>;
