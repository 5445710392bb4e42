namespace Client.DataModel.Tables;

/// <summary>What a character says when riding one card.</summary>
public sealed class RideVoiceRecord : MasterRecord<long>
{
    [Ref("CharacterVoice")] public string CharacterVoiceId = "";
    public long AbilityGroupId;
    public string CueName = "";
    public string AnimationId = "";
}

public sealed class RideVoiceTable : MasterTable<long, RideVoiceRecord>;
