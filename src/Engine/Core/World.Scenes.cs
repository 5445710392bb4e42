namespace Sixfold.Engine;

public static partial class World
{
    private static readonly List<Scene> Scenes = [];
    /// <summary>Pending scene changes. Each returns why it failed, or null.</summary>
    private static readonly List<(AsyncOp Op, Func<string?> Act)> Changes = [];
    private static readonly Dictionary<string, Action> Registered = new(StringComparer.OrdinalIgnoreCase);

    /// <summary>New objects without a parent land here.</summary>
    public static Scene Active { get; private set; } = New("");
    public static IReadOnlyList<Scene> Loaded => Scenes;
    internal static Scene Kept { get; private set; } = new("(kept)") { Loaded = true };

    /// <summary>A scene made by code: it creates its objects with plain constructors.</summary>
    public static void Register(string name, Action build) => Registered[name] = build;

    /// <summary>
    /// Loads a scene in the next frame. Without <paramref name="add"/> everything but the kept objects
    /// is destroyed first. An unknown name fails and changes nothing.
    /// </summary>
    public static AsyncOp Load(string name, bool add = false) => Later(() => Open(name, add));

    /// <summary>Whether <see cref="Load"/> would find a scene of that name.</summary>
    public static bool Has(string name) => LayoutFiles.Scene(name) != null || Registered.ContainsKey(name) || Classes.OfScene(name) != null;

    public static AsyncOp Unload(Scene scene) => Later(() =>
    {
        Close(scene);
        return null;
    });

    /// <summary>The loaded scene of that name, the latest if there are several; an invalid empty one if there is none.</summary>
    public static Scene Get(string name) =>
        Scenes.LastOrDefault(s => s.Name.Equals(name, StringComparison.OrdinalIgnoreCase)) ?? new Scene(name) { Valid = false };

    /// <summary>The object and all below it survive scene changes.</summary>
    public static void Keep(SceneObject o)
    {
        o.Transform.SetParent(null, true);
        Kept.Take(o);
    }

    private static AsyncOp Later(Func<string?> change)
    {
        var op = new AsyncOp();
        Changes.Add((op, change));
        return op;
    }

    /// <summary>Makes the scene changes that were asked for since the last frame.</summary>
    internal static void ChangeScenes()
    {
        var due = Changes.ToArray();
        Changes.Clear();
        foreach (var (op, act) in due)
        {
            try
            {
                op.Finish(act());
            }
            catch (Exception e)
            {
                Log.Error($"A scene can't be opened: {e}");
                op.Finish(e.Message);
            }
        }
    }

    private static string? Open(string name, bool add)
    {
        var before = Active;
        var roots = Layouts.FromFile(name);
        var build = roots == null ? Registered.GetValueOrDefault(name) : null;
        if (roots == null && build == null) roots = Layouts.FromClass(name);
        if (roots == null && build == null) return $"There is no scene '{name}'";
        var others = Scenes.ToArray();
        var scene = Active = New(name);
        if (!add)
        {
            foreach (var old in others) Close(old);
            Clock.SceneBegan();
        }

        build?.Invoke();
        foreach (var root in roots ?? []) scene.Take(root);
        Picture.Expect(roots ?? []);
        foreach (var root in roots ?? []) root.Enliven();
        scene.Loaded = true;
        if (add && before.Valid) Active = before;
        return null;
    }

    private static void Close(Scene scene)
    {
        foreach (var root in scene.Roots.ToArray()) DestroyNow(root);
        scene.Valid = scene.Loaded = false;
        Scenes.Remove(scene);
        if (Active == scene) Active = Scenes.LastOrDefault() ?? New("");
    }

    private static Scene New(string name)
    {
        var scene = new Scene(name);
        if (name == "") scene.Loaded = true;
        Scenes.Add(scene);
        return scene;
    }

    private static void ResetScenes()
    {
        Changes.Clear();
        Registered.Clear();
        Scenes.Clear();
        Kept = new("(kept)") { Loaded = true };
        Active = New("");
    }
}
