namespace Client.DataModel.Tables;

/// <summary>What a character says when riding one card.</summary>
public sealed class RideVoiceRecord : MasterRecord<long>
{
    [Ref("CharacterVoice")] public string CharacterVoiceId = "";
    public long AbilityGroupId;
    public string CueName = "";
    /// <summary>If there is one, the fighter is shown while calling. A film of this name replaces the card's entrance.</summary>
    public string AnimationId = "";

    public string CallId => $"RIDE_CALL_{Id}";
}

public sealed class RideVoiceTable : MasterTable<long, RideVoiceRecord>;
