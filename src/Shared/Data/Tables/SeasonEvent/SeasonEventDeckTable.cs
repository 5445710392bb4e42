/*
 * Rows with the same SeasonEventId form one event's set of cards, and each names its card through
 * UnitId.
 */
namespace Client.DataModel.Tables;

/// <summary>A card to collect on the board.</summary>
public sealed class SeasonEventDeckRecord : MasterRecord<long>
{
    [Group("SeasonEvent.Id")] public long SeasonEventId;
    public int Index;
    [Ref("Unit")] public long UnitId;
    /// <summary>
    /// Kept as a byte, so the member's number must fit 0 to 255.
    /// </summary>
    [Member(typeof(TriggerId))] public byte TriggerId;
    public long SquareType;
}

public sealed class SeasonEventDeckTable : MasterTable<long, SeasonEventDeckRecord>;
