/*
 * Dice are grouped by SpecialDiceGroupId, which an event names, so events that carry the same
 * number share the same dice.
 */
namespace Client.DataModel.Tables;

/// <summary>A die that always shows one number.</summary>
public sealed class SeasonEventSpecialDiceRecord : MasterRecord<long>
{
    [Group("SeasonEvent.SpecialDiceGroupId")] public long SpecialDiceGroupId;
    public int DiceSpot;
    public int Type;
    /// <summary>
    /// Read together with Type, since the id alone doesn't tell the kind of thing.
    /// </summary>
    [Reward] public long ItemId;
    public int Count;
    public byte FreeFlg;
    [TextId] public string MessageID = "";
}

public sealed class SeasonEventSpecialDiceTable : MasterTable<long, SeasonEventSpecialDiceRecord>;
