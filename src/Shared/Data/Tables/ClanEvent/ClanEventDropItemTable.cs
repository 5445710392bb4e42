/*
 * Lists drops in groups: a fight's DropItemId picks the rows with an equal DropItemId here, not
 * the row with that Id.
 */
namespace Client.DataModel.Tables;

/// <summary>A thing that an event's fight may drop.</summary>
public sealed class ClanEventDropItemRecord : MasterRecord<long>
{
    [Group("ClanEventFightDeck.DropItemId")] public long DropItemId;
    [Reward] public long ItemId;
    public int Type;
    public int Count;
    public int Rate;
    public int BoxRarity;
}

public sealed class ClanEventDropItemTable : MasterTable<long, ClanEventDropItemRecord>;
