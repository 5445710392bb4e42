namespace Client.DataModel.Tables;

/// <summary>A character who can live in the room.</summary>
public sealed class MyRoomCharacterRecord : MasterRecord<long>
{
    [Member(typeof(ItemType))] public int ItemType;
    public int IndividualId;
    [Ref("CharacterSkin")] public long CharacterSkinId;
    [TextId] public string Name = "";
    [TextId] public string DescId = "";
    [Ref("Character")] public long TalkGroupId;
    public byte Rarity;
    public long MaxPossession;
    [Date] public string StartDate = "";
    [Date] public string EndDate = "";
    public int CharacterCategory;
}

public sealed class MyRoomCharacterTable : MasterTable<long, MyRoomCharacterRecord>;
