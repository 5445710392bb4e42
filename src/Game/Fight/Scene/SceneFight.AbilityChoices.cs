namespace Client.Scenes.Fight;

/// <summary>What a player chooses for an ability: cards for its costs, cards, circles and options for its effects.</summary>
public sealed partial class SceneFight
{
    private static readonly Dictionary<ExecutionType, (string Caption, string[] Options)> OptionTexts = new()
    {
        [ExecutionType.DisplayCard] = ("FIGHT-ABILITY-CAPTION_DISPLAYCARD", ["FIGHT-ABILITY-OK_DEFAULT"]),
        [ExecutionType.ReturnTOrB] = ("FIGHT-ABILITY-CAPTION_RETURNTORB", ["FIGHT-ABILITY-TOTOP", "FIGHT-ABILITY-TOBOTTOM"]),
    };

    /// <summary>A cost that nobody can pay ends the invocation.</summary>
    private StateStackResult Cost_SelectTarget(StateStack s, AbilityContext ability)
    {
        if (ability.GetShouldSelectTargetCost() is not { } cost
            || CardSelectorManager.Create(cost, ability, Context) is not { AppropriateTargets: true } selector)
            return Skip(AbilityProgressId.Invoke_End);
        return ChooseCards(
            s, ability, selector, AbilityManager.GetCaptionText(cost, ability, selector), ability.IsMust ? null : CancelAbility,
            units => IssueBeforeEffect(s, new CommandSetCostTarget(units)));
    }

    /// <summary>An effect without targets is skipped.</summary>
    private StateStackResult Effect_SelectTarget(StateStack s, AbilityContext ability)
    {
        if (ability.GetShouldResolveAbilityEffect() is not { } effect
            || CardSelectorManager.Create(effect, ability, Context) is not { AppropriateTargets: true } selector)
            return Skip(AbilityProgressId.Effect_End);
        return ChooseCards(s, ability, selector, AbilityManager.GetCaptionText(effect, ability, selector), CancelOf(ability), units => IssueInEffect(s, new CommandSetEffectTarget(units)));
    }

    private StateStackResult ChooseCards(
        StateStack s, AbilityContext ability, ICardSelector selector, string caption, Action? cancel, Action<UnitContext[]> answer) =>
        AskOrResolve<LayerChooseCardBase>(
            s, ability, selector.ShouldSkipUI, selector.AssetNameChooseLayer, () => answer(selector.AutoResolverFunc()),
            layer => selector.SetUpChooseLayer(layer, answer, cancel!, caption));

    /// <summary>Without a circle for every card the effect is skipped: asking again would never end.</summary>
    private StateStackResult Effect_SelectCircle(StateStack s, AbilityContext ability)
    {
        if (ability.GetShouldResolveAbilityEffect() is not { } effect
            || CircleSelectorManager.CreateSelector(effect.Execution, ability, ability.Master!) is not { IsSelectable: true } selector)
            return Skip(AbilityProgressId.Effect_End);
        var caption = GameData.GetLocalizedText("FIGHT-ABILITY-CAPTION_CHOICECIRCLE");
        return AskOrResolve<LayerChooseCircle>(
            s, ability, selector.ShouldSkipUI, "Fight_ChooseCircle", () => Answer(selector.Units, selector.AutoResolverFunc()),
            layer => selector.SetUpChooseLayer(layer, caption, Answer, CancelOf(ability)!));

        void Answer(UnitContext[] units, CircleId[] circles) => IssueInEffect(s, new CommandSetEffectTarget(units, circles));
    }

    /// <summary>Either a real choice before the effect, or a look at cards after it.</summary>
    private StateStackResult Effect_SelectOption(StateStack s, AbilityContext ability)
    {
        if (ability.GetShouldResolveAbilityEffect() is not { } effect || effect.GetTargetIds().Length == 0) return Skip(AbilityProgressId.Effect_End);
        var (caption, options) = OptionTexts.GetValueOrDefault(effect.ExecutionType, ("", [""]));
        return AskOrResolve<LayerChooseOption>(s, ability, skipsScreen: false, "Fight_ChooseOption", () => Answer(1), layer =>
            layer.Setup(AbilityManager.GetUnitsFrom(effect.GetTargetIds()), Text(caption), [.. options.Select(Text)], Answer, () => 1, ability));

        void Answer(int option) => IssueInEffect(s, new CommandSetEffectOption(option));
        static string Text(string id) => id == "" ? "" : GameData.GetLocalizedText(id);
    }

    private void CancelAbility() => Skip(AbilityProgressId.Invoke_Cancel);
    private Action? CancelOf(AbilityContext ability) => ability.GetIsCancelable(isCost: false) ? CancelAbility : null;

    /// <summary>Shows a question's screen, and loads it first if needed. Where nobody needs to be asked, or nobody can answer, the resolver does.</summary>
    private StateStackResult AskOrResolve<TLayer>(
        StateStack s, AbilityContext ability, bool skipsScreen, string name, Action resolve, Action<TLayer> setUp) where TLayer : SceneLayerBase
    {
        if (skipsScreen || FightUtil.IsAgentWithChoose(Context))
        {
            resolve();
            return StateStackResult.Continue;
        }

        ability.OnAnyChoose();
        if (Ask(name, setUp)) return StateStackResult.Yield;
        Open(s, name, InFocus(setUp));
        if (ability.GetShouldResolveAbilityEffect() is { } effect) s.Push(AbilityUtil.CoLoadCardResourceForTarget(s, effect, ability, Model!));
        return StateStackResult.Yield;
    }
}
