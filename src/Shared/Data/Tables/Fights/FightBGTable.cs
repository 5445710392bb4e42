namespace Client.DataModel.Tables;

/// <summary>A fight background. The first row is everybody's default.</summary>
public sealed class FightBGRecord : OwnedRecord
{
    public string Thumbnail = "";
    public string Material = "";
}

public sealed class FightBGTable : MasterTable<long, FightBGRecord>;
