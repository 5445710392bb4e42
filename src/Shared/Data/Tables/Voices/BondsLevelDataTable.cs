namespace Client.DataModel.Tables;

/// <summary>A level of bonds with a character.</summary>
public sealed class BondsLevelDataRecord : MasterRecord<long>
{
    public int Level;
    public int PtRequired;
}

public sealed class BondsLevelDataTable : MasterTable<long, BondsLevelDataRecord>;
