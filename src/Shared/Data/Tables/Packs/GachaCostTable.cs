namespace Client.DataModel.Tables;

/// <summary>A way to pay for a pack.</summary>
public sealed class GachaCostRecord : MasterRecord<long>
{
    [Group("Gacha.GachaCostGroupId")] public long GachaCostGroupId;
    public int Type;
    [Reward] public long ItemId;
    public int Count;
    public int LimitType;
    public int LimitCount;
    public int DrawCount;
    public int DisplayDrawCount;
    public bool DiscountLabel;
    [TextId] public string ButtonTextId = "";
    public long GachaGroupId;
}

public sealed class GachaCostTable : MasterTable<long, GachaCostRecord>;
