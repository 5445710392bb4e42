/*
 * Each row pairs a cost with what is obtained for it, both given as type, id and count.
 */
namespace Client.DataModel.Tables;

/// <summary>Things that turn into others by themselves.</summary>
public sealed class AutoExchangeRecord : MasterRecord<int>
{
    [Date] public string EndDate = "";
    public int CostType;
    /// <summary>
    /// The type and count columns are named because the row has two such sets, and ObtainItemId
    /// below names the other.
    /// </summary>
    [Reward("CostType", "CostCount")] public long CostItemId;
    public int CostCount;
    public int ObtainType;
    [Reward("ObtainType", "ObtainCount")] public long ObtainItemId;
    public int ObtainCount;
    [TextId] public string CaptionLocalizeId = "";
    public long CaptionParam1;
}

public sealed class AutoExchangeTable : MasterTable<int, AutoExchangeRecord>;
