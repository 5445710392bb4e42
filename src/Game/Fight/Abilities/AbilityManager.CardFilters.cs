namespace Client.Scenes.Fight;

/// <summary>Which cards count.</summary>
public sealed partial class AbilityManager
{
    internal static readonly Dictionary<CardFilterType, CardFilterDelegate> CardFilterDelegates = [];
}
