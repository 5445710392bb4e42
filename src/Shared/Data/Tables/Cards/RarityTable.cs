namespace Client.DataModel.Tables;

/// <summary>The label of a rarity.</summary>
public sealed class RarityRecord : MasterRecord<long>
{
    public string ja = "";
}

public sealed class RarityTable : MasterTable<long, RarityRecord>;
