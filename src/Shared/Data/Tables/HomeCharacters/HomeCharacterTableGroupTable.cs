namespace Client.DataModel.Tables;

/// <summary>A character of a line-up.</summary>
public sealed class HomeCharacterTableGroupRecord : MasterRecord<int>
{
    [Group("HomeCharacterTable.HomeCharacterGroup")] public int HomeCharacterGroup;
    [Ref("ClanData")] public byte ClanId;
    [Ref("Character")] public long CharacterId;
}

public sealed class HomeCharacterTableGroupTable : MasterTable<int, HomeCharacterTableGroupRecord>;
