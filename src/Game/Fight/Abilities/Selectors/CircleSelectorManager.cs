namespace Client.Scenes.Fight;

/// <summary>Finds the selector for a way of calling cards; null for executions that call none.</summary>
public static class CircleSelectorManager
{
    public static ICircleSelector? CreateSelector(ExecutionContext execution, AbilityContext ability, PlayerContext player) => NotBuilt.Answer<ICircleSelector>();
}
