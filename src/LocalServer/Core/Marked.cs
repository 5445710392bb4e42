using System.Reflection;

namespace Sixfold.LocalServer;

/// <summary>Finds what a feature adds to a list that many share: a static method of its own file with a mark, and nothing to edit elsewhere.</summary>
internal static class Marked
{
    public static IEnumerable<MethodInfo> With<TMark>() where TMark : Attribute => typeof(Marked).Assembly.GetTypes()
        .SelectMany(type => type.GetMethods(BindingFlags.Static | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly))
        .Where(method => method.GetCustomAttribute<TMark>() != null);

    /// <summary>Calls the method. What it throws comes as it was thrown.</summary>
    public static object? Call(this MethodInfo method, params object?[] arguments) =>
        method.Invoke(null, BindingFlags.DoNotWrapExceptions, null, arguments, null);
}
