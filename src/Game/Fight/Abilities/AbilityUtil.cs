namespace Client.Scenes.Fight;

/// <summary>Small questions that abilities and commands share.</summary>
public static partial class AbilityUtil
{
    public static UnitContext[] ToValidUnits(int[]? uniqueIds, IFightContext context) => [.. (uniqueIds ?? []).Select(context.UniqueIdToUnit).OfType<UnitContext>().Where(UnitContext.IsValid)];
    public static bool IsAllyAbilityPlayer(UnitContext source, UnitContext target) => source.AbilityPlayer?.Index == target.Player?.Index;

    /// <summary>The cards whose pictures the board doesn't have yet.</summary>
    public static long[] GetNeedLoadIUnitIds(long[] unitIds, ModelFight model) => [.. unitIds.Where(id => model.GetCardTextureWithUnitId(id) == null)];

    public static IEnumerator CoLoadCardResourceForTarget(StateStack state, AbilityEffectContext effect, AbilityContext ability, ModelFight model) => NotBuilt.Answer(CommandBase.End());

    /// <summary>Commands of an invocation stay here as long as it can be cancelled.</summary>
    public static void CommandsEnqueueSquenceBeforeEffect(FightContext context, ICommand[] commands) => NotBuilt.Answer();
    public static void CommandsEnqueueSquenceInEffect(FightContext context, ICommand[] commands) => NotBuilt.Answer();
}
