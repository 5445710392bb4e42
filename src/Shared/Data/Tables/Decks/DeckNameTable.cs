namespace Client.DataModel.Tables;

/// <summary>A deck's name in two languages.</summary>
public sealed class DeckNameRecord : MasterRecord<long>
{
    public string KeyName = "";
    public string TextJa = "";
    public string TextEn = "";
}

public sealed class DeckNameTable : MasterTable<long, DeckNameRecord>;
