namespace Client.DataModel.Tables;

/// <summary>A line on the card tab.</summary>
public sealed class CharacterTalkCardRecord : MasterRecord<long>
{
    [Ref("Character")] public long Character1;
    public string Text = "";
    public int ConditionType;
    public string ConditionValue1 = "";
    public string ConditionValue2 = "";
    public string CueName = "";
    public string AdvMotion = "";
}

public sealed class CharacterTalkCardTable : MasterTable<long, CharacterTalkCardRecord>;
