namespace Client.Scenes.Fight;

/// <summary>What an execution does to the cards.</summary>
public sealed partial class AbilityManager
{
    internal static readonly Dictionary<ExecutionType, Func<IIssuerOfCommand>> TypeOfIssuer = [];
}
