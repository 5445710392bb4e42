namespace Client.Scenes.Fight;

/// <summary>The captions of choices, and how an invocation is announced.</summary>
public sealed partial class AbilityManager
{
    private const int MegaSoulBlast = 6, MegaCounterBlast = 4;

    public string GetCaptionText(AbilityContext.CostContext cost, AbilityContext ability, ICardSelector selector) =>
        GetCaptionText(cost.TargetType, Acting(cost.Execution, number => ability.Costs.ElementAtOrDefault(number)?.ExecutionType), selector, isCost: true);

    public string GetCaptionText(AbilityEffectContext effect, AbilityContext ability, ICardSelector selector) =>
        GetCaptionText(effect.TargetType, Acting(effect.Execution, number => ability.Effects.ElementAtOrDefault(number)?.ExecutionType), selector, isCost: false);

    public string GetCaptionText(TargetType target, ExecutionType execution, ICardSelector selector, bool isCost)
    {
        var form = isCost && !AbilityDefines.IsAbsolutelyCost(execution) ? "FIGHT-ABILITY-CAPTION_PRICE" : "FIGHT-ABILITY-CAPTION_CHOOSE";
        var asked = AbilityDefines.ToText(target, selector.TargetZone, selector.MaxCount);
        if (selector is { Adoption: AdoptionType.AllowUntil, MaxCount: > 1 })
            asked = GameData.GetLocalizedTextWithFormat("FIGHT-ABILITY-TARGET_OR_FEWER", asked);
        var caption = GameData.GetLocalizedTextWithFormat(form, asked, AbilityDefines.ToText(execution));
        if (execution == ExecutionType.ReturnToTop && selector.MaxCount > 1) caption += "\n" + GameData.GetLocalizedText("FIGHT-ABILITY-CAPTION_LASTONTOP");
        return caption;
    }

    /// <summary>Whether the ability costs as much as a player can save up.</summary>
    public bool IsMegaBlast(AbilityContext ability) =>
        Blasts(ability, ActionKeyword.SoulBlast) == MegaSoulBlast && Blasts(ability, ActionKeyword.CounterBlast) == MegaCounterBlast;

    /// <summary>How many cards a cost turns face down or takes from the soul.</summary>
    public int Blasts(AbilityContext ability, ActionKeyword keyword) =>
        Array.Find(ability.Costs, cost => cost.Keyword == keyword) is { } cost ? CardSelectorManager.Create(cost, ability, Context!)?.MaxCount ?? 0 : 0;

    /// <summary>An execution that only counts is named after the one whose number it gives, counted from 1.</summary>
    private static ExecutionType Acting(ExecutionContext execution, Func<int, ExecutionType?> at) =>
        AbilityDefines.IsReferenceValue(execution.Type) && at(execution.GetValueAtIndex(1) - 1) is { } named ? named : execution.Type;
}
