namespace Client.DataModel.Tables;

/// <summary>A text that players read.</summary>
public sealed class TextRecord : MasterRecord<string>
{
    public string ja = "";
}

public sealed class TextTable : MasterTable<string, TextRecord>;
