using Client.Scenes.Fight;

namespace Sixfold.Game.FightLab;

/// <summary>
/// Steps through the invocation of an ability with the commands that the scene issues. A choice with only one possible answer is made automatically;
/// all others are the player's.
/// </summary>
public sealed class Invocation(LabFight lab, IChooser player)
{
    /// <summary>More steps than any ability takes.</summary>
    private const int MaxSteps = 100;

    private FightContext Fight => lab.Fight;
    private AbilityManager Abilities => Fight.AbilityManager!;

    /// <summary>Whether all its effects were resolved or skipped.</summary>
    public event Action<AbilityContext>? Resolved;
    /// <summary>Choices and commands, in words.</summary>
    public event Action<string>? Told;

    public void Run(AbilityContext ability)
    {
        Fight.SetAbilityProgress(AbilityProgressId.Invoke_Start);
        Abilities.SetUpInvocatingAbility(ability);
        for (var steps = 0; Fight.InInvokeAbility && !Fight.HasJudged; steps++)
        {
            if (steps == MaxSteps) throw new InvalidOperationException($"The invocation of {ability} doesn't end: it stands at {Fight.AbilityProgress}");
            if (AbilityContext.IsValid(Abilities.InvokatingAbility)) Step(Abilities.InvokatingAbility);
            else Fight.ResetAbilityProgress();
        }
    }

    private void Step(AbilityContext ability)
    {
        switch (Fight.AbilityProgress)
        {
            case AbilityProgressId.Invoke_Start:
                Abilities.ClearPoolCommands();
                Prepare(new CommandInitializeInvoke(ability));
                break;
            case AbilityProgressId.Invoke_Cancel:
                Cancel(ability);
                break;
            case AbilityProgressId.Cost_SelectTarget:
                ChooseForCost(ability);
                break;
            case AbilityProgressId.Cost_Pay:
                Issue(new CommandCostsPay());
                break;
            case AbilityProgressId.Effect_Start:
                Issue(new CommandStartOfEffect());
                break;
            case AbilityProgressId.Effect_SelectTarget:
                ChooseTargets(ability, ability.GetShouldResolveAbilityEffect()!);
                break;
            case AbilityProgressId.Effect_SelectCircle:
                ChooseCircles(ability, ability.GetShouldResolveAbilityEffect()!);
                break;
            case AbilityProgressId.Effect_SelectOption or AbilityProgressId.Effect_SelectConfirm:
                if (ability.GetShouldResolveAbilityEffect()!.GetTargetIds().Length == 0) Go(AbilityProgressId.Effect_End);
                else Issue(new CommandSetEffectOption(Fight.AbilityProgress == AbilityProgressId.Effect_SelectOption ? player.Option() : 1));
                break;
            case AbilityProgressId.Effect_Resolve:
                Resolve(ability, ability.GetShouldResolveAbilityEffect()!);
                break;
            case AbilityProgressId.Effect_End:
                Issue(new CommandEndOfEffect());
                break;
            case AbilityProgressId.Invoke_End:
                End(ability);
                break;
        }
    }

    private void ChooseForCost(AbilityContext ability)
    {
        var cost = ability.GetShouldSelectTargetCost();
        var selector = cost == null ? null : CardSelectorManager.Create(cost, ability, Fight);
        if (selector?.AppropriateTargets != true) Go(AbilityProgressId.Invoke_End);
        else if (Choose(selector, ability, !ability.IsMust) is { } units) Prepare(new CommandSetCostTarget(units));
        else Go(AbilityProgressId.Invoke_Cancel);
    }

    private void ChooseTargets(AbilityContext ability, AbilityEffectContext effect)
    {
        var selector = CardSelectorManager.Create(effect, ability, Fight);
        if (selector?.AppropriateTargets != true) Go(AbilityProgressId.Effect_End);
        else if (Choose(selector, ability, ability.GetIsCancelable(isCost: false)) is { } units) Issue(new CommandSetEffectTarget(units));
        else Go(AbilityProgressId.Invoke_Cancel);
    }

    private UnitContext[]? Choose(CardSelectorBase selector, AbilityContext ability, bool mayCancel)
    {
        var isAsked = !selector.ShouldSkipUI;
        var candidates = selector.SelectableUnits.ToArray();
        var count = selector.MaxCount;
        if (isAsked) ability.OnAnyChoose();
        var chosen = isAsked ? player.Cards(selector, mayCancel) : selector.AutoResolverFunc();
        Told?.Invoke($"{(isAsked ? "asked" : "automatic")} {(count == 0 ? "all" : count)} of {LabNames.Of(candidates)}");
        if (chosen != null) Told?.Invoke($"chose {LabNames.Of(chosen)}");
        return chosen;
    }

    /// <summary>If there aren't circles for all cards, the effect is skipped: asking again would never end.</summary>
    private void ChooseCircles(AbilityContext ability, AbilityEffectContext effect)
    {
        var selector = CircleSelectorManager.CreateSelector(effect.Execution, ability, ability.Master!);
        if (selector?.IsSelectable != true)
        {
            Go(AbilityProgressId.Effect_End);
            return;
        }

        var isAsked = !selector.ShouldSkipUI;
        if (isAsked) ability.OnAnyChoose();
        Told?.Invoke($"{(isAsked ? "asked" : "automatic")} {selector.Units.Length} of {string.Join(' ', selector.SelectableCircles)}");
        Issue(new CommandSetEffectTarget(selector.Units, isAsked ? player.Circles(selector) : selector.AutoResolverFunc()));
    }

    private void Resolve(AbilityContext ability, AbilityEffectContext effect)
    {
        var commands = AbilityManager.CreateIssuer(effect, ability, Fight)?.Issue() ?? [];
        foreach (var command in commands) Told?.Invoke($"command {command.Id}");
        var next = effect.NeedConfirmWithResolveAfter ? AbilityProgressId.Effect_SelectConfirm : AbilityProgressId.Effect_End;
        Issue([.. commands, new CommandAbilityProgress(next)]);
    }

    private void End(AbilityContext ability)
    {
        if (ability.IsAllResolveEffects) Resolved?.Invoke(ability);
        lab.Commands.Pool(Abilities.GetPoolCommands());
        Abilities.ClearPoolCommands();
        lab.Issue(new CommandFinalizeInvoke(), CommandManager.CreateCheckTiming());
    }

    /// <summary>Restores the fight as it was before; only time has passed.</summary>
    private void Cancel(AbilityContext ability)
    {
        Told?.Invoke("cancelled");
        if (Abilities.GetSaveData() is { } save)
        {
            var time = Fight.TurnPlayer.RestTime;
            foreach (var side in Fight.Players) side.RemoveAllFieldObjects();
            Fight.Deserialize(save, 0, swap: false);
            foreach (var side in Fight.Players) side.SyncFieldObjects();
            Fight.TurnPlayer.SetRestTime(time);
        }

        Fight.ResetAbilityProgress();
        Abilities.Withdraw(ability);
    }

    private void Go(AbilityProgressId next) => Fight.SetAbilityProgress(next);

    private void Prepare(ICommand command)
    {
        AbilityUtil.CommandsEnqueueSquenceBeforeEffect(Fight, [command]);
        lab.Execute();
    }

    private void Issue(params ICommand[] commands)
    {
        AbilityUtil.CommandsEnqueueSquenceInEffect(Fight, commands);
        lab.Execute();
    }
}
