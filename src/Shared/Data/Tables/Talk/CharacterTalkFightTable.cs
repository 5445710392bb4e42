namespace Client.DataModel.Tables;

/// <summary>A line on the fight tab.</summary>
public sealed class CharacterTalkFightRecord : HomeTalkRecord;

public sealed class CharacterTalkFightTable : MasterTable<long, CharacterTalkFightRecord>;
