namespace Client.DataModel.Tables;

/// <summary>A card shown while something loads.</summary>
public sealed class MiddleDownloadTipsRecord : MasterRecord<long>
{
    [Ref("Unit")] public long UnitId;
}

public sealed class MiddleDownloadTipsTable : MasterTable<long, MiddleDownloadTipsRecord>;
