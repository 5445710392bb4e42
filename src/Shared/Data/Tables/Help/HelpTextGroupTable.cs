namespace Client.DataModel.Tables;

/// <summary>A paragraph or picture of a help item.</summary>
public sealed class HelpTextGroupRecord : MasterRecord<long>
{
    public int Order;
    [Group("HelpText.TextGroupId")] public int TextGroupId;
    [TextId] public string DescId = "";
    public string DescName = "";
}

public sealed class HelpTextGroupTable : MasterTable<long, HelpTextGroupRecord>;
