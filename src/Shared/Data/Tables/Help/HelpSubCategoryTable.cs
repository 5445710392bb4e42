namespace Client.DataModel.Tables;

/// <summary>Second level of the help pages.</summary>
public sealed class HelpSubCategoryRecord : MasterRecord<long>
{
    public int Order;
    [Group("HelpCategory.CategoryId")] public int CategoryId;
    public int SubCategoryId;
    [TextId] public string NameId = "";
    public string IconId = "";
}

public sealed class HelpSubCategoryTable : MasterTable<long, HelpSubCategoryRecord>;
