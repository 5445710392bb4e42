namespace Client.DataModel.Tables;

/// <summary>A word that names may not contain.</summary>
public sealed class NgWordRecord : MasterRecord<int>
{
    public string Word = "";
}

public sealed class NgWordTable : MasterTable<int, NgWordRecord>;
