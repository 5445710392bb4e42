namespace Client.DataModel.Tables;

/// <summary>A tag for decks: how hard to build.</summary>
public sealed class BuildTagRecord : MasterRecord<long>
{
    public string Name = "";
    public int Min;
    public int Max;
}

public sealed class BuildTagTable : MasterTable<long, BuildTagRecord>;
