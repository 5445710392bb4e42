using System.Collections;
using System.Reflection;

namespace Sixfold.Engine;

/// <summary>
/// A word that scripts understand: a static method
/// <c>IEnumerator X(ScriptPlayer p, ScriptLine line)</c>, one step per frame.
/// A word of the game replaces the engine's of the same name.
/// </summary>
[AttributeUsage(AttributeTargets.Method)]
public sealed class ScriptWordAttribute(string word, string usage) : Attribute
{
    public string Word { get; } = word;
    public string Usage { get; } = usage;
}

/// <summary>Names beyond those of the tree, such as <c>P1/R1</c> or <c>dialog/1</c>: a static method <c>SceneObject? X(string path)</c>.</summary>
[AttributeUsage(AttributeTargets.Method)]
public sealed class ScriptNamesAttribute : Attribute;

/// <summary>Finds the marked methods in all assemblies that reference the engine.</summary>
public static class ScriptWords
{
    private static readonly HashSet<Assembly> Seen = [];
    private static readonly Dictionary<string, (string Usage, Func<ScriptPlayer, ScriptLine, IEnumerator> Run)> Known = [];
    private static readonly List<Func<string, SceneObject?>> Namers = [];

    /// <summary>Each word with its usage.</summary>
    public static IEnumerable<string> All
    {
        get
        {
            Look();
            return Known.OrderBy(k => k.Key, StringComparer.Ordinal).Select(k => k.Key + (k.Value.Usage.StartsWith(':') ? "" : " ") + k.Value.Usage).Append("repeat N … end");
        }
    }

    internal static Func<ScriptPlayer, ScriptLine, IEnumerator>? Get(string word)
    {
        Look();
        return Known.GetValueOrDefault(word).Run;
    }

    internal static string Near(string word) => Problem.Near(word, Known.Keys);

    internal static SceneObject? Named(string path)
    {
        Look();
        foreach (var names in Namers)
            if (names(path) is var found && found != null) return found;
        return null;
    }

    private static void Look()
    {
        var engine = typeof(ScriptWords).Assembly;
        foreach (var assembly in AppDomain.CurrentDomain.GetAssemblies().OrderBy(a => a != engine))
        {
            if (!Seen.Add(assembly) || (assembly != engine && assembly.GetReferencedAssemblies().All(a => a.Name != engine.GetName().Name))) continue;
            foreach (var method in Marked.With<ScriptNamesAttribute>(assembly)) Namers.Add(((MethodInfo)method).CreateDelegate<Func<string, SceneObject?>>());
            foreach (var method in Marked.With<ScriptWordAttribute>(assembly))
            {
                var mark = method.GetCustomAttribute<ScriptWordAttribute>()!;
                Known[mark.Word] = (mark.Usage, ((MethodInfo)method).CreateDelegate<Func<ScriptPlayer, ScriptLine, IEnumerator>>());
            }
        }
    }
}
