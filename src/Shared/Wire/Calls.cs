namespace Nexa;

/// <summary>All calls of the server, by the names of their answers' classes.</summary>
public static class Calls
{
    /// <summary>From <c>StartFight</c> to the type of <see cref="StartFightResponse"/>.</summary>
    public static IReadOnlyDictionary<string, Type> Responses { get; } = typeof(Calls).Assembly.GetTypes()
        .Where(type => type.BaseType == typeof(SuccessResponse) && type.Name.EndsWith("Response", StringComparison.Ordinal))
        .ToDictionary(type => type.Name[..^"Response".Length]);
}
