using System.Reflection;

namespace Sixfold.LocalServer;

/// <summary>Finds the method for a call by its name, and its arguments by theirs.</summary>
internal static class Handlers
{
    /// <summary>Every static method in the namespace <c>Api</c> that answers a call.</summary>
    public static IReadOnlyDictionary<string, MethodInfo> All { get; } = typeof(Handlers).Assembly.GetTypes()
        .Where(type => type.Namespace == typeof(Handlers).Namespace + ".Api")
        .SelectMany(type => type.GetMethods(BindingFlags.Static | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly))
        .Where(method => Calls.Responses.TryGetValue(method.Name, out var answer) && method.ReturnType == answer)
        .ToDictionary(method => method.Name);

    public static SuccessResponse Run(Call c, JsonMap data)
    {
        // Nobody needs a handler to say nothing: the writer and the facts make a valid answer.
        if (!All.TryGetValue(c.Name, out var method)) return (SuccessResponse)Activator.CreateInstance(Calls.Responses[c.Name])!;
        object?[] arguments = [c, .. method.GetParameters().Skip(1).Select(parameter => Read(data, parameter))];
        return (SuccessResponse)method.Invoke(null, BindingFlags.DoNotWrapExceptions, null, arguments, null)!;
    }

    private static object Read(JsonMap data, ParameterInfo parameter)
    {
        var name = parameter.Name!;
        if (!data.TryGetValue(name, out var value)) throw new Refusal(ErrorCode.Invalid_Argument, $"{name} is missing");
        object? argument;
        try { argument = Json.To(value, parameter.ParameterType, name); }
        catch (InvalidCastException) { throw new Refusal(ErrorCode.Invalid_Argument, $"{name} is of a wrong kind"); }
        if (argument is int and < 0 or long and < 0 && name.EndsWith("Count", StringComparison.Ordinal)) throw new Refusal(ErrorCode.Invalid_Argument, $"{name} is negative");
        // Clients write an empty text as null.
        return argument ?? (parameter.ParameterType.IsArray ? throw new Refusal(ErrorCode.Invalid_Argument, $"{name} is null") : "");
    }
}
