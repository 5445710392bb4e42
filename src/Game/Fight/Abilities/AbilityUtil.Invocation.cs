namespace Client.Scenes.Fight;

public static partial class AbilityUtil
{
    /// <summary>The turn flow asks for it, but no ability has one.</summary>
    public static bool HasLoopEndPhase(FightContext context) => false;

    /// <summary>The cards whose pictures the board doesn't have yet.</summary>
    public static long[] GetNeedLoadIUnitIds(long[] unitIds, ModelFight model) => [.. unitIds.Where(id => model.GetCardTextureWithUnitId(id) == null)];

    /// <summary>Cards from outside the fight need their pictures before anybody can choose among them.</summary>
    public static IEnumerator CoLoadCardResourceForTarget(StateStack state, AbilityEffectContext effect, AbilityContext ability, ModelFight model)
    {
        if (effect.TargetType != TargetType.OutSideCard || CardSelectorManager.Create(effect, ability, model.Context) is not { } selector) yield break;
        var missing = GetNeedLoadIUnitIds(ToUnitIds(selector.SelectableUnits), model);
        yield return new CommandLoadCards(missing).ExecuteCoroutine(model, model.Context, state);
    }

    /// <summary>For the start of an invocation and the choices for its costs.</summary>
    public static void CommandsEnqueueSquenceBeforeEffect(FightContext context, ICommand[] commands) =>
        CommandsEnqueueSequenceInInvokeInternal(context, isCost: true, commands);
    /// <summary>For everything that follows, including payment.</summary>
    public static void CommandsEnqueueSquenceInEffect(FightContext context, ICommand[] commands) =>
        CommandsEnqueueSequenceInInvokeInternal(context, isCost: false, commands);

    /// <summary>Commands aren't sent while the ability can still be cancelled. The first one after that takes them all along.</summary>
    private static void CommandsEnqueueSequenceInInvokeInternal(FightContext context, bool isCost, ICommand[] commands)
    {
        var (abilities, manager) = (context.AbilityManager!, context.CommandManager!);
        if (!AbilityContext.IsValid(abilities.InvokatingAbility)) return;
        if (abilities.InvokatingAbility.GetIsCancelable(isCost))
        {
            manager.Enqueue(commands);
            abilities.AddPoolCommands(commands);
            return;
        }

        manager.Pool(abilities.GetPoolCommands());
        abilities.ClearPoolCommands();
        manager.SendAndEnqueueImmediate(commands);
        abilities.RemoveSaveData();
    }
}
