/*
 * Adds a file name, a clan and a nation to what OwnedRecord holds for a material.
 */
namespace Client.DataModel.Tables;

/// <summary>A crafting material.</summary>
public sealed class MaterialRecord : OwnedRecord
{
    public string FileName = "";
    [Ref("ClanData")] public long ClanId;
    [Ref("Nation")] public int NationId;
}

public sealed class MaterialTable : MasterTable<long, MaterialRecord>;
