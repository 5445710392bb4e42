using System.Collections.Concurrent;
using System.Reflection;

namespace Sixfold.Engine;

/// <summary>The components that layouts can name, in every loaded assembly that references the engine.</summary>
internal static class Classes
{
    /// <summary>Classes by their short names. Most are never needed, so each is loaded only when asked for.</summary>
    private static readonly Dictionary<string, List<(Assembly Assembly, int Token)>> Known = new(StringComparer.Ordinal);
    private static readonly HashSet<Assembly> Seen = [];
    private static readonly ConcurrentDictionary<Assembly, bool> Users = new();

    /// <summary>Assemblies are loaded while the program runs. Searching all of them for each widget would take longer than making it.</summary>
    private static volatile bool _arrived = true;

    static Classes() => AppDomain.CurrentDomain.AssemblyLoad += (_, _) => _arrived = true;

    /// <summary>The engine, the game, and tests.</summary>
    public static IEnumerable<Assembly> Assemblies => AppDomain.CurrentDomain.GetAssemblies().Where(a => !a.IsDynamic && KnowsEngine(a));

    public static IEnumerable<Type> All
    {
        get
        {
            Look();
            return Known.Keys.SelectMany(Named);
        }
    }

    /// <summary>By short name, or by full name if two classes share one. If null, the problem says why.</summary>
    public static Type? Find(string name, out string problem)
    {
        Look();
        var found = Named(name);
        problem = found.Count switch
        {
            0 => $"there is no class '{name}'{Problem.Near(name, All.Select(type => type.Name))}",
            1 => "",
            _ => $"'{name}' can be {string.Join(" or ", found.Select(NameOf))}: write the full name",
        };
        return found.Count == 1 ? found[0] : null;
    }

    /// <summary>The full name as layouts write it.</summary>
    public static string NameOf(Type type) => type.FullName!.Replace('+', '.');

    /// <summary>The class of a screen: "LayerMenuDialog" for itself, for "MenuDialog" and for "Menus_Dialog".</summary>
    public static Type? OfScene(string name)
    {
        Look();
        var parts = name.Split('_');
        var last = parts[^1];
        string[] tries = [name, "Layer" + string.Concat(parts), "Layer" + parts[0].TrimEnd('s') + last, "Layer" + last, "Scene" + last];
        // Of two "LayerMain", the one in the fights' namespace belongs to "Fight_Main".
        return tries.Select(Named).Select(t => t.Count == 1 ? t[0] : t.Find(x => NameOf(x).Contains(parts[0]))).FirstOrDefault(t => t != null);
    }

    public static bool KnowsEngine(Assembly assembly) =>
        Users.GetOrAdd(assembly, static a => a == Engine || a.GetReferencedAssemblies().Any(r => r.Name == Engine.GetName().Name));

    private static Assembly Engine => typeof(Component).Assembly;

    private static void Look()
    {
        if (!_arrived) return;
        _arrived = false;
        foreach (var assembly in Assemblies.Where(Seen.Add))
            foreach (var (name, token) in Marked.Classes(assembly))
            {
                if (!Known.TryGetValue(name, out var all)) Known[name] = all = [];
                all.Add((assembly, token));
            }
    }

    /// <summary>Components with this short or full name.</summary>
    private static List<Type> Named(string name) =>
        [.. from known in Known.GetValueOrDefault(name[(name.LastIndexOf('.') + 1)..]) ?? []
            let type = known.Assembly.ManifestModule.ResolveType(known.Token)
            where typeof(Component).IsAssignableFrom(type) && (type.Name == name || NameOf(type) == name)
            select type];
}
