using System.Reflection;
using Client.Scenes.Menus;

namespace Sixfold.Game.Debug.MadeUp;

/// <summary>Everything that is marked with <see cref="MadeUpAttribute"/>, by its name.</summary>
public static class MadeUps
{
    /// <summary>Where screens are shown that accept any model.</summary>
    private const string AnyScene = "Gallery_Menu";

    private static readonly Lazy<Dictionary<string, MethodInfo>> All = new(() =>
        (from type in typeof(MadeUps).Assembly.GetTypes()
         from method in type.GetMethods(BindingFlags.Static | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly)
         from mark in method.GetCustomAttributes<MadeUpAttribute>()
         select (mark.Name, method)).ToDictionary(m => m.Name, m => m.method));

    public static bool IsScreen(string name) =>
        All.Value.TryGetValue(name, out var made) ? made.ReturnType == typeof(void) : !name.Contains(' ') && !IsScene(name);

    /// <summary>The script line that leads there.</summary>
    public static string WordFor(string name) => IsScreen(name) ? $"screen \"{name}\"" : $"go \"{name}\"";

    /// <summary>"SCENE *" covers all names without a method of their own, and receives the rest of the name.</summary>
    internal static Parcel? Parcel(string name) =>
        name.Split(' ', 2) is [var scene, var rest] && !All.Value.ContainsKey(name) && All.Value.TryGetValue(scene + " *", out var any)
            ? (Parcel?)any.Invoke(null, [rest])
            : (Parcel?)Get(name, isScreen: false).Invoke(null, null);

    /// <summary>
    /// The scene named after the model that the method takes: ModelHome's is Home. A screen without a method, such as Home_Options, belongs there by its name.
    /// </summary>
    internal static string SceneOf(string screen)
    {
        if (!All.Value.ContainsKey(screen)) return screen.Split('_')[0] is var scene && IsScene(scene) ? scene : AnyScene;
        var model = Get(screen, isScreen: true).GetParameters().ElementAtOrDefault(2)?.ParameterType;
        return model == null || model == typeof(ModelMenuBase) ? AnyScene : model.Name["Model".Length..];
    }

    /// <summary>A screen without a made-up method gets only the model.</summary>
    internal static void Open(string screen, SceneLayerBase from, ModelMenuBase model)
    {
        if (!All.Value.ContainsKey(screen))
        {
            WayIn.Alone(from.Fsm, model.OpenerFor(from), screen);
            return;
        }

        var made = Get(screen, isScreen: true);
        made.Invoke(null, ((object[])[from.Fsm, from, model])[..made.GetParameters().Length]);
    }

    /// <summary>Scenes have their layouts in one folder.</summary>
    private static bool IsScene(string name) => File.Exists(Path.Combine(Home.Sources, "ui", "boot", name + ".ui"));

    private static MethodInfo Get(string name, bool isScreen)
    {
        if (All.Value.TryGetValue(name, out var made) && IsScreen(name) == isScreen) return made;
        var near = Problem.Near(name, All.Value.Keys.Where(known => IsScreen(known) == isScreen));
        throw new ScriptFailure($"nobody made up {(isScreen ? "a screen" : "a parcel")} '{name}'{near}: mark a method [MadeUp(\"{name}\")]");
    }
}
