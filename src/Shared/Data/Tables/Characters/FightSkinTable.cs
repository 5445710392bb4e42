namespace Client.DataModel.Tables;

/// <summary>A fight skin as a thing that players own.</summary>
[Ref("CharacterSkin")]
public sealed class FightSkinRecord : MasterRecord<long>
{
    [Member(typeof(ItemType))] public int Type;
    [TextId] public string NameId = "";
    [TextId] public string DescId = "";
    public byte Rarity;
    public long MaxPossession;
    [Date] public string StartDate = "";
    [Date] public string EndDate = "";
}

public sealed class FightSkinTable : MasterTable<long, FightSkinRecord>;
