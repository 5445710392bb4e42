namespace Client.Scenes.Fight;

/// <summary>What must hold for an ability or an effect.</summary>
public sealed partial class AbilityManager
{
    internal static readonly Dictionary<ConditionType, ConditionDelegate> ConditionDelegates = [];
}
