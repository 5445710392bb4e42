/*
 * Each row describes a currency by its texts, rarity, largest holding and dates.
 */
namespace Client.DataModel.Tables;

/// <summary>A currency.</summary>
public sealed class CurrencyRecord : MasterRecord<long>
{
    /// <summary>
    /// Stores the number of an ItemType member, so it must be one the enum defines.
    /// </summary>
    [Member(typeof(ItemType))] public int ItemType;
    [TextId] public string Name = "";
    [TextId] public string DescId = "";
    public byte Rarity;
    public long MaxPossession;
    [Date] public string StartDate = "";
    [Date] public string EndDate = "";
}

public sealed class CurrencyTable : MasterTable<long, CurrencyRecord>;
