namespace Client.DataModel.Tables;

/// <summary>A text of the deck board in two languages.</summary>
public sealed class DeckBoardRecord : MasterRecord<long>
{
    public string KeyName = "";
    public string TextJa = "";
    public string TextEn = "";
}

public sealed class DeckBoardTable : MasterTable<long, DeckBoardRecord>;
