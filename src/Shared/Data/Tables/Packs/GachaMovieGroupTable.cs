namespace Client.DataModel.Tables;

/// <summary>A film that shows a pack.</summary>
public sealed class GachaMovieGroupRecord : MasterRecord<long>
{
    public long MovieGroupId;
    public long MovieId;
    [Ref("Unit")] public long UnitId;
}

public sealed class GachaMovieGroupTable : MasterTable<long, GachaMovieGroupRecord>;
