using Client.DataModel.Tables;

namespace Client.Scenes.Fight;

/// <summary>When an ability's effect is due.</summary>
public enum AbilityVFXCheckType : byte
{
    None = 0, IsInvoking = 11, IsTriggered = 21, ValidContinuos = 22, IsInvokable = 31, IsActivetable = 32, Sp313010111_2 = 101,
}

/// <summary>The effects that a card's abilities bring along.</summary>
public sealed class UnitVFXContext(long unitId)
{
    public AbilityVFXContext[] Abilities { get; set; } = [.. (GameData.UnitTable?[unitId]?.AbilityVFXIds ?? []).Where(id => id != 0)
        .Select(id => new AbilityVFXContext(id))];

    public bool HasAbility(long abilityId) => Of(abilityId) != null;
    public long[] GetAbilitiesIds(VFXTiming timing) => [.. Abilities.Where(ability => ability.ContainsTiming(timing)).Select(ability => ability.AbilityId)];
    public AbilityVFXContext.AbilityVFXData[] GetAbilityVFXDatas(long abilityId, VFXTiming timing) => Of(abilityId)?.GetAbilityVFXDatas(timing) ?? [];
    public string[] GetNamesWithAbility(long abilityId, VFXTiming timing) => [.. GetAbilityVFXDatas(abilityId, timing).Select(effect => effect.Name)];
    public string[] GetAllAbilityVFXNames() => [.. Abilities.SelectMany(ability => ability.Vfxs).Select(effect => effect.Name).Where(name => name != "")];

    private AbilityVFXContext? Of(long abilityId) => Array.Find(Abilities, ability => ability.AbilityId == abilityId);
}

/// <summary>The effects of one ability.</summary>
public sealed class AbilityVFXContext(long id)
{
    public sealed record AbilityVFXData(VFXTiming Timing, AbilityVFXCheckType CheckType, string Name);

    public AbilityVFXRecord? Record { get; } = GameData.AbilityVFXTable?[id];
    public long AbilityId => Record?.AbilityId ?? 0;
    public AbilityVFXData[] Vfxs => field ??= Record == null ? [] :
        [.. Record.TimingIds.Select((timing, i) => new AbilityVFXData((VFXTiming)timing, (AbilityVFXCheckType)Record.CheckTypes[i], Record.Names[i]))
            .Where(effect => effect.Timing != VFXTiming.None)];

    public bool ContainsTiming(VFXTiming timing) => Array.Exists(Vfxs, effect => effect.Timing == timing);
    public AbilityVFXData[] GetAbilityVFXDatas(VFXTiming timing) => Array.FindAll(Vfxs, effect => effect.Timing == timing);
}
