namespace Client.DataModel.Tables;

/// <summary>A line on the card tab.</summary>
public sealed class CharacterTalkCardRecord : HomeTalkRecord;

public sealed class CharacterTalkCardTable : MasterTable<long, CharacterTalkCardRecord>;
