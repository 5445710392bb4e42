namespace Client.DataModel.Tables;

/// <summary>What a character says when riding one card.</summary>
public sealed class RideVoiceRecord : MasterRecord<long>
{
    [Ref("CharacterVoice")] public string CharacterVoiceId = "";
    public long AbilityGroupId;
    public string CueName = "";
    /// <summary>With one, the fighter is seen while he calls. A film of this name takes the place of the card's entrance.</summary>
    public string AnimationId = "";

    public string CallId => $"RIDE_CALL_{Id}";
}

public sealed class RideVoiceTable : MasterTable<long, RideVoiceRecord>;
