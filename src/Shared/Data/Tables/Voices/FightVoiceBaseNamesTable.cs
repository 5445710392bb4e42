namespace Client.DataModel.Tables;

/// <summary>How the cues of a situation are named.</summary>
public sealed class FightVoiceBaseNamesRecord : MasterRecord<string>
{
    public int Index;
    public string Prefix = "";
    public int Start;
}

public sealed class FightVoiceBaseNamesTable : MasterTable<string, FightVoiceBaseNamesRecord>;
