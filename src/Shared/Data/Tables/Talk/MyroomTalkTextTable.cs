namespace Client.DataModel.Tables;

/// <summary>The text of a line in the room.</summary>
public sealed class MyroomTalkTextRecord : MasterRecord<long>
{
    public string ja = "";
}

public sealed class MyroomTalkTextTable : MasterTable<long, MyroomTalkTextRecord>;
