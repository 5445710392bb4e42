/*
 * Groups opponent names: CpuRankDataRecord.CpuRankNameGroupId picks the rows with an equal
 * GroupId.
 */
namespace Client.DataModel.Tables;

/// <summary>A name for computer opponents.</summary>
public sealed class CpuRankNameGroupRecord : MasterRecord<long>
{
    [Group("CpuRankData.CpuRankNameGroupId")] public int GroupId;
    [TextId] public string CpuName = "";
}

public sealed class CpuRankNameGroupTable : MasterTable<long, CpuRankNameGroupRecord>;
