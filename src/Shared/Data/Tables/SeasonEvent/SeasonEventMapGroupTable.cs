/*
 * Rows with the same SeasonEventId together make up one event's board, and SquareId tells them
 * apart by a number separate from the row's own key.
 */
namespace Client.DataModel.Tables;

/// <summary>A square of the board.</summary>
public sealed class SeasonEventMapGroupRecord : MasterRecord<long>
{
    [Group("SeasonEvent.Id")] public long SeasonEventId;
    public int SquareId;
    public int SquareType;
    public long[] Obj = new long[2];
    public int FloorType;
    public int TokenVoiceType;
    public int ArrowDirection;
}

public sealed class SeasonEventMapGroupTable : MasterTable<long, SeasonEventMapGroupRecord>;
