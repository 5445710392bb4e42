using Client.DataModel.Tables;

namespace Client.Scenes.Fight;

/// <summary>Why a player can't use an ability now.</summary>
public enum ActivateError
{
    Activatable = -1, Default = 0, NotsRequirement = 1, InappropriateEffect = 2, DontPayCost = 3, OtherThanMainPhase = 4,
}

/// <summary>Abilities that players use whenever they like.</summary>
public sealed partial class AbilityManager
{
    public AbilityContext[] GetActivatableAbilities(UnitContext unit) => [.. Activated(unit).Where(IsActivatable)];
    public long[] GetActivatableAbilitiyIds(UnitContext unit) => [.. GetActivatableAbilities(unit).Select(ability => ability.Id)];
    public int CountActivatableAbility(UnitContext unit) => GetActivatableAbilities(unit).Length;
    public bool HasActivatableAbility(UnitContext unit) => Activated(unit).Any(IsActivatable);

    /// <summary>Those that get a button, usable or not.</summary>
    public AbilityContext[] GetActivetesShouldShowButton(UnitContext unit) =>
        [.. Activated(unit).Where(ability => GetActivateError(ability) != ActivateError.Default)];

    public bool IsActivatable(AbilityContext ability) =>
        ability.MeetInvocatingArea && IsEnabledByLimitBreak_(ability) && MeetRequirements_(ability)
        && CheckAppropriateEffect_(ability) && IsPayableCosts_(ability);

    public ActivateError GetActivateError(AbilityContext ability) =>
        !ability.MeetInvocatingArea ? ActivateError.Default
        : !IsEnabledByLimitBreak_(ability) || !MeetRequirements_(ability) ? ActivateError.NotsRequirement
        : !IsPayableCosts_(ability) ? ActivateError.DontPayCost
        : !CheckAppropriateEffect_(ability) ? ActivateError.InappropriateEffect
        : Context!.TurnProgress != TurnProgressId.MainPhase_Playable ? ActivateError.OtherThanMainPhase
        : ActivateError.Activatable;

    public bool IsEnabledByLimitBreak_(AbilityContext ability) => ability.Owner != null && IsEnabledByLimitBreak_(ability.Owner, ability.CountLB);
    public static bool IsEnabledByLimitBreak_(UnitContext unit, int countLB) => (unit.AbilityPlayer?.Damage ?? 0) >= countLB;

    private static IEnumerable<AbilityContext> Activated(UnitContext unit) => AbilitiesOf(unit, AbilityType.Activated);

    /// <summary>New ones for each call. Only those of the type are built, and only where they work: most cards are elsewhere.</summary>
    private static IEnumerable<AbilityContext> AbilitiesOf(UnitContext? unit, AbilityType type)
    {
        if (!UnitContext.IsValid(unit)) yield break;
        var records = unit.AbilityRecords;
        for (var i = 0; i < records.Length; i++)
            if (WorksHere(unit, records[i], type)) yield return new(unit, records[i]!.Id, unit.GetGranterId(i));
    }

    /// <summary>Whether <see cref="AbilitiesOf"/> would find any. Cheaper, since every card is checked again and again.</summary>
    private static bool HasAbilities(UnitContext unit, AbilityType type)
    {
        foreach (var record in unit.AbilityRecords)
            if (WorksHere(unit, record, type)) return true;
        return false;
    }

    private static bool WorksHere(UnitContext unit, AbilityRecord? record, AbilityType type) =>
        record != null && record.TypeId == (int)type && AbilityUtil.IsExsitsArea(unit, record);
}
