namespace Client.DataModel.Tables;

/// <summary>A card that an ability can bring in from outside the fight.</summary>
public sealed class OutsideCardGroupRecord : MasterRecord<int>
{
    public int OursideCardGroup;
    public long UnitSkilId;
    [Member(typeof(TriggerId))] public byte TriggerId;
}

public sealed class OutsideCardGroupTable : MasterTable<int, OutsideCardGroupRecord>;
