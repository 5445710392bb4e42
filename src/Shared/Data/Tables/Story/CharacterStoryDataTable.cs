namespace Client.DataModel.Tables;

/// <summary>A story that opens with a character's bonds.</summary>
public sealed class CharacterStoryDataRecord : MasterRecord<long>
{
    [Ref("Character")] public long CharacterId;
    public long BondsLevel;
    public int Type;
    [Reward] public long ItemId;
    public int Count;
}

public sealed class CharacterStoryDataTable : MasterTable<long, CharacterStoryDataRecord>;
