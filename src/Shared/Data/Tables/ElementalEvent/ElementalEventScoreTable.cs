/*
 * Assigns points to a condition that has five slots for further conditions.
 */
namespace Client.DataModel.Tables;

/// <summary>Points for a deed.</summary>
public sealed class ElementalEventScoreRecord : MasterRecord<long>
{
    public int Point;
    public long OpenCondition;
    public long[] SubCondition = new long[5];
}

public sealed class ElementalEventScoreTable : MasterTable<long, ElementalEventScoreRecord>;
