using System.Reflection;

namespace Sixfold.LocalServer;

/// <summary>Finds what features add to a shared list: each has a marked static method in its own file, and nothing else needs editing.</summary>
internal static class Marked
{
    public static IEnumerable<MethodInfo> With<TMark>() where TMark : Attribute => typeof(Marked).Assembly.GetTypes()
        .SelectMany(type => type.GetMethods(BindingFlags.Static | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly))
        .Where(method => method.GetCustomAttribute<TMark>() != null);

    /// <summary>Calls the method. Its exceptions aren't wrapped.</summary>
    public static object? Call(this MethodInfo method, params object?[] arguments) =>
        method.Invoke(null, BindingFlags.DoNotWrapExceptions, null, arguments, null);
}
