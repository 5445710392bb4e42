namespace Client.Scenes.Fight;

/// <summary>Which effects of a card's abilities are due.</summary>
public static partial class VFXHelper
{
    /// <summary>Clears the used flags of the given events.</summary>
    public static string[] GetNamesShowVFXAbility(FightContext context, UnitContext unit, VFXTiming timing, IInduction[] inductions)
    {
        var ids = unit.VFX.GetAbilitiesIds(timing);
        var abilities = context.AbilityManager;
        if (ids.Length == 0 || abilities == null) return [];
        foreach (var induction in inductions) induction.IsUsed = false;
        var triggered = new List<AbilityContext>();
        AbilityManager.DoTriggeredAbilities(context, [unit], triggered, [.. inductions]);
        var continuous = abilities.GetExistsContinuos(unit, context.FightPhase);
        var activatable = abilities.GetActivatableAbilitiyIds(unit);
        return [.. from id in ids from effect in unit.VFX.GetAbilityVFXDatas(id, timing) where IsDue(id, effect.CheckType) select effect.Name];

        bool IsDue(long id, AbilityVFXCheckType check) => check switch
        {
            AbilityVFXCheckType.IsInvoking => AbilityContext.IsValid(abilities.InvokatingAbility) && abilities.InvokationAbilityId == id,
            AbilityVFXCheckType.IsTriggered => triggered.Exists(ability => ability.Id == id),
            AbilityVFXCheckType.ValidContinuos => Array.Exists(continuous, ability => ability.Id == id),
            AbilityVFXCheckType.IsInvokable => triggered.Find(ability => ability.Id == id) is var first && AbilityContext.IsValid(first) && abilities.IsInvokable(first),
            AbilityVFXCheckType.IsActivetable => activatable.Contains(id),
            AbilityVFXCheckType.Sp313010111_2 => Array.Exists(continuous, ability => ability.Id == id) && unit.Player!.SoulUnits.Count(soul => soul.NameGroupIds.Contains(138)) > 3,
            _ => false,
        };
    }

    /// <summary>Whether the retired card has an effect of its own in place of the usual one.</summary>
    public static bool GetIsPlayingReitreVFX(FightContext context, UnitContext target, UnitContext source) =>
        GetNamesShowVFXAbility(context, target, target.IsAlly(source) ? VFXTiming.IN_AllyRetirePlaying : VFXTiming.IN_OppoRetirePlaying, []).Length > 0;
}
