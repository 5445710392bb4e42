namespace Client.DataModel.Tables;

/// <summary>A pack on sale.</summary>
public sealed class GachaRecord : MasterRecord<long>
{
    public int OpenType;
    public long GachaCostGroupId;
    [Date] public string StartDate = "";
    [Date] public string EndDate = "";
    [TextId] public string TitleName = "";
    [TextId] public string PackDesc = "";
    [TextId] public string PackConf = "";
    [TextId] public string PackInstruction = "";
    public string MovieGroup = "";
    [Ref("Item")] public long ChargePointItemId;
    public int ChargePointCount;
    public long ItemGroupId;
    public long ChargePointExchangeGroupId;
    [Asset(AssetKind.Bundle)] public string BannerName = "";
}

public sealed class GachaTable : MasterTable<long, GachaRecord>;
