namespace Client.Scenes.Fight;

/// <summary>The effects that a card's abilities bring along.</summary>
public sealed partial class UnitVFXContext(long unitId)
{
    public long UnitId => unitId;
    public bool HasAbility(long abilityId) => NotBuilt.Answer(false);
    public string[] GetNamesWithAbility(long abilityId, VFXTiming timing) => NotBuilt.Answer<string[]>([]);
    public string[] GetAllAbilityVFXNames() => NotBuilt.Answer<string[]>([]);
}
