/*
 * Sets up an event's fights with their scores, ticket cost, rules, drops and missions. Rows belong
 * to an event through ElementalEventId and form a chain of grades through NextGradeId.
 */
namespace Client.DataModel.Tables;

/// <summary>A fight for points.</summary>
public sealed class ElementalEventFightRecord : MasterRecord<long>
{
    [Group("ElementalEvent.Id")] public long ElementalEventId;
    /// <summary>
    /// Points to another row of this same table, so adding or removing a grade means relinking its
    /// neighbour.
    /// </summary>
    [Ref("ElementalEventFight")] public int NextGradeId;
    public int ClearScore;
    [Ref("Character")] public int CharacterId;
    public long Scorerate;
    public long DefeatBonus;
    [Ref("Deck")] public long DeckId;
    public int TicketConsumption;
    [Ref("FightRule")] public int FightRule;
    [Ref("FightPowerAdjustment")] public int PowerAdjust;
    [Ref("Item")] public long DropItemId;
    public string FightLevelName = "";
    public int Type;
    [Reward] public long ItemId;
    public int Count;
    [Ref("Mission")] public long[] MissionId = new long[3];
}

public sealed class ElementalEventFightTable : MasterTable<long, ElementalEventFightRecord>;
