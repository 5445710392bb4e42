namespace Client.DataModel.Tables;

/// <summary>A fight skin as a thing that players own.</summary>
[Ref("CharacterSkin")]
public sealed class FightSkinRecord : OwnedRecord;

public sealed class FightSkinTable : MasterTable<long, FightSkinRecord>;
