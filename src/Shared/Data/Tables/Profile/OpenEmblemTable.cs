namespace Client.DataModel.Tables;

/// <summary>The cards that open an emblem.</summary>
public sealed class OpenEmblemRecord : MasterRecord<long>
{
    [Ref("Emblem")] public long EmblemId;
    [Ref("Unit")] public long CardId;
    public int Count;
    [Ref("ClanData")] public int ClanId;
}

public sealed class OpenEmblemTable : MasterTable<long, OpenEmblemRecord>;
