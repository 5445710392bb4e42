namespace Client.DataModel.Tables;

/// <summary>A title.</summary>
public sealed class TitleNameRecord : OwnedRecord
{
    public int TitleNameKind;
}

public sealed class TitleNameTable : MasterTable<long, TitleNameRecord>;
