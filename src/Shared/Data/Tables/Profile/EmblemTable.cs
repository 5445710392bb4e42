namespace Client.DataModel.Tables;

/// <summary>An emblem.</summary>
public sealed class EmblemRecord : OwnedRecord
{
    public string FileName = "";
    public int EmblemKind;
}

public sealed class EmblemTable : MasterTable<long, EmblemRecord>;
