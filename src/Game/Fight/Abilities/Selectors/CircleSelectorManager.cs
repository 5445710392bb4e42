namespace Client.Scenes.Fight;

/// <summary>Finds the selector for a way of calling cards.</summary>
public static class CircleSelectorManager
{
    private static readonly Dictionary<ExecutionType, RCircleSelector.Rule> TypeOf = new()
    {
        [ExecutionType.Call] = (_, _, _) => true,
        [ExecutionType.Forerunner] = (_, _, _) => true,
        [ExecutionType.CallNotUnitRC] = (circle, _, player) => player.GetFieldUnitAt(circle) == null,
        [ExecutionType.CallToSwapRC] = (circle, ability, _) => circle == FightUtil.SwapCircleId(ability.Owner?.CircleId ?? CircleId.None),
    };

    /// <summary>Null for executions that call no cards.</summary>
    public static ICircleSelector? CreateSelector(ExecutionContext execution, AbilityContext ability, PlayerContext player) =>
        TypeOf.TryGetValue(execution.Type, out var rule) ? new RCircleSelector(execution, ability, player, rule) : null;
}
