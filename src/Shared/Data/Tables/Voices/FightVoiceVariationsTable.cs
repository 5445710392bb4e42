namespace Client.DataModel.Tables;

/// <summary>How many cues a voice has for each situation.</summary>
[Ref("CharacterVoice")]
public sealed class FightVoiceVariationsRecord : MasterRecord<string>
{
    public byte[] Counts = new byte[40];
}

public sealed class FightVoiceVariationsTable : MasterTable<string, FightVoiceVariationsRecord>;
