namespace Client.DataModel.Tables;

/// <summary>A race that cards name.</summary>
public sealed class RaceRecord : MasterRecord<long>
{
    [TextId] public string ja = "";
}

public sealed class RaceTable : MasterTable<long, RaceRecord>;
