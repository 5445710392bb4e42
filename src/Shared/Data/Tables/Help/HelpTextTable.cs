namespace Client.DataModel.Tables;

/// <summary>A help item: a title that unfolds.</summary>
public sealed class HelpTextRecord : MasterRecord<long>
{
    public int Order;
    [Group("HelpSubCategory.SubCategoryId")] public int SubCategoryId;
    public long TextGroupId;
    [TextId] public string NameId = "";
}

public sealed class HelpTextTable : MasterTable<long, HelpTextRecord>;
