namespace Client.DataModel.Tables;

/// <summary>A tip.</summary>
public sealed class TipsTextRecord : MasterRecord<int>
{
    public byte Category;
    public string Title = "";
    public string Description = "";
}

public sealed class TipsTextTable : MasterTable<int, TipsTextRecord>;
