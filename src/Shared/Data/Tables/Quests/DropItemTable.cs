namespace Client.DataModel.Tables;

/// <summary>A thing that a fight may drop.</summary>
public sealed class DropItemRecord : MasterRecord<long>
{
    [Group("CharacterFightDeck.DropItemId")] public long DropItemId;
    [Reward] public long ItemId;
    public int Type;
    public int Count;
    public int Rate;
}

public sealed class DropItemTable : MasterTable<long, DropItemRecord>;
