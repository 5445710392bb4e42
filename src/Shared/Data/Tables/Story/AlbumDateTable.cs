namespace Client.DataModel.Tables;

/// <summary>A moment at which the album has something new.</summary>
public sealed class AlbumDateRecord : MasterRecord<long>
{
    public long EventType;
    [Date] public string StartDate = "";
    public long EventId;
}

public sealed class AlbumDateTable : MasterTable<long, AlbumDateRecord>;
