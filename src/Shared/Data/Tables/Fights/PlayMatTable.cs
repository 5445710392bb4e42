namespace Client.DataModel.Tables;

/// <summary>A play mat; decks use fight backgrounds instead.</summary>
public sealed class PlayMatRecord : OwnedRecord
{
    public string Thumbnail = "";
    public string Material = "";
}

public sealed class PlayMatTable : MasterTable<long, PlayMatRecord>;
