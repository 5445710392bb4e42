/*
 * Rows with the same PurchaseGroupId make up the contents of a GemShop product, one thing with its
 * count per row.
 */
namespace Client.DataModel.Tables;

/// <summary>A thing that a product holds.</summary>
public sealed class PurchaseGroupRecord : MasterRecord<int>
{
    [Group("GemShop.PurchaseGroupId")] public int PurchaseGroupId;
    public int Type;
    [Reward] public int ItemId;
    public int Count;
}

public sealed class PurchaseGroupTable : MasterTable<int, PurchaseGroupRecord>;
