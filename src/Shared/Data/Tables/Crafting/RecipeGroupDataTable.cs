namespace Client.DataModel.Tables;

/// <summary>A card of a recommended deck; the first row is its grade 0 card.</summary>
public sealed class RecipeGroupDataRecord : MasterRecord<long>
{
    [Group("RecipeData.GroupId")] public long GroupId;
    public byte Index;
    [Ref("Unit")] public long UnitId;
    [Member(typeof(TriggerId))] public byte TriggerId;
}

public sealed class RecipeGroupDataTable : MasterTable<long, RecipeGroupDataRecord>;
