namespace Client.DataModel.Tables;

/// <summary>Which computer opponent stands in for a sub-rank.</summary>
public sealed class CpuRankDataRecord : MasterRecord<long>
{
    public int SubRank;
    [Ref("DeckRankFightCpu")] public long DeckId;
    public long CpuRankNameGroupId;
}

public sealed class CpuRankDataTable : MasterTable<long, CpuRankDataRecord>;
