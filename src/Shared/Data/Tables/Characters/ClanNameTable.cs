/*
 * Stores a clan's Japanese and English names under the same id as its ClanData row.
 */
namespace Client.DataModel.Tables;

/// <summary>A clan's name in two languages.</summary>
[Ref("ClanData")]
public sealed class ClanNameRecord : MasterRecord<long>
{
    public string KeyName = "";
    public string TextJa = "";
    public string TextEn = "";
}

public sealed class ClanNameTable : MasterTable<long, ClanNameRecord>;
