namespace Client.DataModel.Tables;

/// <summary>A tag for decks: how they play.</summary>
public sealed class PlayingTagRecord : MasterRecord<long>
{
    public string Name = "";
}

public sealed class PlayingTagTable : MasterTable<long, PlayingTagRecord>;
