/*
 * Groups films with a unit for an event's draw.
 */
namespace Client.DataModel.Tables;

/// <summary>A film of an event's draw.</summary>
public sealed class ClanEventGachaMovieGroupRecord : MasterRecord<long>
{
    /// <summary>
    /// The string repeats the field's spelling in ClanEventRecord; rename both together.
    /// </summary>
    [Group("ClanEvent.GachaMoveiGroupId")] public long MovieGroupId;
    public long MovieId;
    [Ref("Unit")] public long UnitId;
}

public sealed class ClanEventGachaMovieGroupTable : MasterTable<long, ClanEventGachaMovieGroupRecord>;
