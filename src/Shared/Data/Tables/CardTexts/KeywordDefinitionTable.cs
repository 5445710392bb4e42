namespace Client.DataModel.Tables;

/// <summary>The explanation of a keyword.</summary>
public sealed class KeywordDefinitionRecord : MasterRecord<long>
{
    public string Lang = "";
    public string Text = "";
}

public sealed class KeywordDefinitionTable : MasterTable<long, KeywordDefinitionRecord>;
