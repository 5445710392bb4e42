namespace Client.DataModel.Tables;

/// <summary>A line on the shop tab.</summary>
public sealed class CharacterTalkShopRecord : HomeTalkRecord;

public sealed class CharacterTalkShopTable : MasterTable<long, CharacterTalkShopRecord>;
