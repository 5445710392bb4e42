/*
 * Lists characters with their texts, clan and skin; fights refer to these rows by Id.
 */
namespace Client.DataModel.Tables;

/// <summary>A fighter of the game's world.</summary>
public sealed class CharacterRecord : MasterRecord<long>
{
    [TextId] public string NameId = "";
    public int IndividualId;
    [Ref("ClanData")] public byte ClanId;
    [TextId] public string DescId = "";
    public int ReleaseFG;
    [Ref("MainStoryData")] public long ReleaseStoryId;
    /// <summary>
    /// One id for two tables, since a CharacterSkin row and a FightSkin row share theirs.
    /// </summary>
    [Ref("CharacterSkin", "FightSkin")] public long SkinId;
    public long ClanUnit;
}

public sealed class CharacterTable : MasterTable<long, CharacterRecord>;
