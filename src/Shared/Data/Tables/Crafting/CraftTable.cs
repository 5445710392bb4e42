/*
 * Gives the cost of crafting for a clan, a rarity and special or ordinary cards, in five slots of
 * type, item and count. The slots are separate fields, and the array properties line them up for
 * loops.
 */
namespace Client.DataModel.Tables;

/// <summary>What a card costs to craft. Slots are filled from the front.</summary>
public sealed class CraftRecord : MasterRecord<long>
{
    [Ref("ClanData")] public byte ClanId;
    public bool SpCard;
    [Member(typeof(Rarity))] public byte Rarity;
    public int Type1;
    /// <summary>
    /// The mark names its partner fields as strings, so renaming Type1 or Count1 means changing
    /// them here.
    /// </summary>
    [Reward("Type1", "Count1")] public long ItemId1;
    public int Count1;
    public int Type2;
    [Reward("Type2", "Count2")] public long ItemId2;
    public int Count2;
    public int Type3;
    [Reward("Type3", "Count3")] public long ItemId3;
    public int Count3;
    public int Type4;
    [Reward("Type4", "Count4")] public long ItemId4;
    public int Count4;
    public int Type5;
    [Reward("Type5", "Count5")] public long ItemId5;
    public int Count5;

    public int[] Type => [Type1, Type2, Type3, Type4, Type5];
    /// <summary>
    /// ItemId[1] is ItemId2 and goes with Type[1] and Count[1].
    /// </summary>
    public long[] ItemId => [ItemId1, ItemId2, ItemId3, ItemId4, ItemId5];
    public int[] Count => [Count1, Count2, Count3, Count4, Count5];
}

public sealed class CraftTable : MasterTable<long, CraftRecord>;
