namespace Client.DataModel.Tables;

/// <summary>Top level of the help pages.</summary>
public sealed class HelpCategoryRecord : MasterRecord<long>
{
    public int Order;
    public int CategoryId;
    [TextId] public string NameId = "";
}

public sealed class HelpCategoryTable : MasterTable<long, HelpCategoryRecord>;
