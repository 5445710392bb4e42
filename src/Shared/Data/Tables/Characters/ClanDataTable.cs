namespace Client.DataModel.Tables;

/// <summary>The rules and texts of a clan.</summary>
[Ref("Clan")]
public sealed class ClanDataRecord : MasterRecord<long>
{
    [TextId] public string NameId = "";
    [TextId] public string DescId = "";
    [Ref("Nation")] public long NationId;
    public byte Order;
    [Date] public string StartDate = "";
    [Date] public string EndDate = "";
    [Ref("Character")] public long DefaultCharacterId;
    public int CharacterOrder;
    public int ReleaseFG;
    /// <summary>The card back of its fighters, and of all who have none of their own.</summary>
    [Ref("Sleeve")] public long SleeveId;
    [Asset(AssetKind.Sheet)] public string ReleaseVoiceCueSheetName = "";
    [Asset(AssetKind.Cue, nameof(ReleaseVoiceCueSheetName))] public string ReleaseVoiceCueName = "";
}

public sealed class ClanDataTable : MasterTable<long, ClanDataRecord>;
