namespace Client.DataModel.Tables;

/// <summary>A tag for decks: what they're about.</summary>
public sealed class ConceptTagRecord : MasterRecord<long>
{
    public string Name = "";
}

public sealed class ConceptTagTable : MasterTable<long, ConceptTagRecord>;
