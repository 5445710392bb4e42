namespace Client.DataModel.Tables;

/// <summary>A name that several cards share.</summary>
public sealed class NameGroupRecord : MasterRecord<long>
{
    public string Ja = "";
}

public sealed class NameGroupTable : MasterTable<long, NameGroupRecord>;
