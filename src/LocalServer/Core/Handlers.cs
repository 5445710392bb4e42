using System.Reflection;

namespace Sixfold.LocalServer;

/// <summary>
/// The most characters that a handler's text may have, where the usual limit doesn't fit. Screens have the same limit: longer texts come from elsewhere.
/// </summary>
[AttributeUsage(AttributeTargets.Parameter)]
internal sealed class LongestAttribute(int letters) : Attribute
{
    public int Letters => letters;
}

/// <summary>Finds the method for a call by its name, and its arguments by theirs.</summary>
internal static class Handlers
{
    private const int LongestText = 100;

    /// <summary>Every static method in the namespace <c>Api</c> that answers a call.</summary>
    public static IReadOnlyDictionary<string, MethodInfo> All { get; } = typeof(Handlers).Assembly.GetTypes()
        .Where(type => type.Namespace == typeof(Handlers).Namespace + ".Api")
        .SelectMany(type => type.GetMethods(BindingFlags.Static | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly))
        .Where(method => Calls.Responses.TryGetValue(method.Name, out var answer) && method.ReturnType == answer)
        .ToDictionary(method => method.Name);

    public static SuccessResponse Run(Call c, JsonMap data)
    {
        if (!All.TryGetValue(c.Name, out var method)) return Nothing(c);
        object?[] arguments = [c, .. method.GetParameters().Skip(1).Select(parameter => Read(data, parameter))];
        return (SuccessResponse)method.Call(arguments)!;
    }

    /// <summary>
    /// Answers a call that has no handler. A call that only asks gets "none": the writer and the facts make a valid answer.
    /// One that would give, take or store something mustn't look as if it had succeeded.
    /// </summary>
    private static SuccessResponse Nothing(Call c)
    {
        if (!OnlyAsks(c.Name))
        {
            if (ApiRules.AnyRefusal(c.Name) is { } code) throw new Refusal(code, "the server can't do this yet");
            c.Server.Settings.Log($"{c.Name}: the server can't do this yet, and no code may say so");
        }
        return (SuccessResponse)Activator.CreateInstance(Calls.Responses[c.Name])!;
    }

    private static bool OnlyAsks(string name) => name.StartsWith("Get", StringComparison.Ordinal) || name.StartsWith("Search", StringComparison.Ordinal);

    private static object Read(JsonMap data, ParameterInfo parameter)
    {
        var name = parameter.Name!;
        if (!data.TryGetValue(name, out var value)) throw new Refusal(ErrorCode.Invalid_Argument, $"{name} is missing");
        object? argument;
        try { argument = Json.To(value, parameter.ParameterType, name); }
        catch (InvalidCastException) { throw new Refusal(ErrorCode.Invalid_Argument, $"{name} is of a wrong kind"); }
        if (argument is int and < 0 or long and < 0 && name.EndsWith("Count", StringComparison.Ordinal))
            throw new Refusal(ErrorCode.Invalid_Argument, $"{name} is negative");
        var longest = parameter.GetCustomAttribute<LongestAttribute>()?.Letters ?? LongestText;
        if ((argument as string[] ?? [argument as string ?? ""]).Any(text => text?.Length > longest))
            throw new Refusal(ErrorCode.Invalid_Argument, $"{name} is longer than {longest} letters");
        // Clients send an empty text as null.
        return argument ?? (parameter.ParameterType.IsArray ? throw new Refusal(ErrorCode.Invalid_Argument, $"{name} is null") : "");
    }
}
