namespace Client.DataModel.Tables;

/// <summary>A line on the home tab.</summary>
public sealed class CharacterTalkHomeRecord : HomeTalkRecord;

public sealed class CharacterTalkHomeTable : MasterTable<long, CharacterTalkHomeRecord>;
