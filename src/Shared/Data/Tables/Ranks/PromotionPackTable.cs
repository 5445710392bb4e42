namespace Client.DataModel.Tables;

/// <summary>A card of a tournament's pack.</summary>
public sealed class PromotionPackRecord : MasterRecord<long>
{
    [Group("ShopTournament.PromotionPackGroupId")] public long PromotionPackGroupId;
    public int Type;
    [Ref("Unit")] public long UnitId;
    public int Count;
    public int Weight;
}

public sealed class PromotionPackTable : MasterTable<long, PromotionPackRecord>;
