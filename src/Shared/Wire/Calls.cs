namespace Nexa;

/// <summary>All calls of the server, by the names of their messages' classes.</summary>
public static class Calls
{
    private static readonly Type[] Types = typeof(Calls).Assembly.GetTypes();

    /// <summary>From <c>StartFight</c> to the type of <see cref="StartFightRequest"/>.</summary>
    public static IReadOnlyDictionary<string, Type> Requests { get; } =
        Types.Where(type => type.IsSubclassOf(typeof(HttpRequest)) && !type.IsAbstract).ToDictionary(NameOf);

    /// <summary>From <c>StartFight</c> to the type of <see cref="StartFightResponse"/>.</summary>
    public static IReadOnlyDictionary<string, Type> Responses { get; } =
        Types.Where(type => type.BaseType == typeof(SuccessResponse) && type.Name.EndsWith("Response", StringComparison.Ordinal)).ToDictionary(NameOf);

    /// <summary>The call to which a request or an answer belongs.</summary>
    public static string NameOf(Type message) => message.Name[..^(message.IsSubclassOf(typeof(HttpRequest)) ? "Request" : "Response").Length];
}
