namespace Client.Scenes.Fight;

public static partial class AbilityUtil
{
    /// <summary>The turn flow asks; no ability has one.</summary>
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

    /// <summary>Commands of an invocation stay here as long as it can be cancelled.</summary>
    public static void CommandsEnqueueSquenceBeforeEffect(FightContext context, ICommand[] commands) => NotBuilt.Answer();
    public static void CommandsEnqueueSquenceInEffect(FightContext context, ICommand[] commands) => NotBuilt.Answer();
}
