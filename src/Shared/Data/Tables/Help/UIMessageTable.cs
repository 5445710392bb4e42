namespace Client.DataModel.Tables;

/// <summary>A message in two languages.</summary>
public sealed class UIMessageRecord : MasterRecord<long>
{
    public string KeyName = "";
    public string TextJa = "";
    public string TextEn = "";
}

public sealed class UIMessageTable : MasterTable<long, UIMessageRecord>;
