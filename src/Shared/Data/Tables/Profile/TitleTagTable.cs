namespace Client.DataModel.Tables;

/// <summary>A title for posted decks.</summary>
public sealed class TitleTagRecord : MasterRecord<long>
{
    [TextId] public string Name = "";
    public int GameType;
    public int VictoryCount;
}

public sealed class TitleTagTable : MasterTable<long, TitleTagRecord>;
