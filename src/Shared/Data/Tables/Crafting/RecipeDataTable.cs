/*
 * Describes a recommended deck by its texts, looks and tags, while its cards are the
 * RecipeGroupDataRecord rows with the same GroupId.
 */
namespace Client.DataModel.Tables;

/// <summary>A recommended deck.</summary>
public sealed class RecipeDataRecord : MasterRecord<long>
{
    [TextId] public string NameId = "";
    [TextId] public string CommentId = "";
    [Ref("ClanData")] public byte Clan;
    [Ref("FightBG")] public long PlayMatId;
    [Ref("Sleeve")] public long SleeveId;
    /// <summary>
    /// The id of a fight skin, not of a character.
    /// </summary>
    [Ref("FightSkin")] public long ClanCharId;
    [Ref("PlayingTag")] public byte PlayngTag;
    [Ref("ConceptTag")] public byte ConceptTag;
    /// <summary>
    /// The id of a BuildTag row, not a score.
    /// </summary>
    [Ref("BuildTag")] public byte Difficulty;
    [Ref("TitleTag")] public byte TitleTag;
    public long GroupId;
    [Date] public string StartDate = "";
}

public sealed class RecipeDataTable : MasterTable<long, RecipeDataRecord>;
