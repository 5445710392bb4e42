namespace Client.DataModel.Tables;

/// <summary>What a card gives when taken apart. Slots are filled from the front.</summary>
public sealed class MaterializeRecord : MasterRecord<long>
{
    [Ref("ClanData")] public byte Clan;
    [Member(typeof(Rarity))] public byte Rarity;
    public bool Sp;
    public int Type1;
    [Reward("Type1", "Count1")] public long ItemId1;
    public int Count1;
    public int Type2;
    [Reward("Type2", "Count2")] public long ItemId2;
    public int Count2;

    public int[] Type => [Type1, Type2];
    public long[] ItemId => [ItemId1, ItemId2];
    public int[] Count => [Count1, Count2];
}

public sealed class MaterializeTable : MasterTable<long, MaterializeRecord>;
