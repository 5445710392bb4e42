namespace Plinth.Utility;

/// <summary>Searches in loaded scenes: root objects only, by exact name, the first one counts.</summary>
public static class SceneHelper
{
    public static bool IsLoaded(Scene scene) => scene.Valid && scene.Loaded;
    public static bool IsLoaded(string name) => IsLoaded(World.Get(name));
    public static Scene GetSceneByName(string name) => World.Get(name);

    /// <summary>Starts to unload all but the active scene, without waiting.</summary>
    public static void UnloadInactiveScenes()
    {
        foreach (var scene in World.Loaded.Where(s => s != World.Active).ToArray()) World.Unload(scene);
    }

    public static void UnloadSceneWithName(string name)
    {
        var scene = World.Get(name);
        if (scene.Valid) World.Unload(scene);
    }

    /// <summary>The names from the root down, each followed by a slash.</summary>
    public static string GetFullPath(SceneObject o) => o.Transform.Path + "/";

    public static SceneObject? FindGameObjectByName(IEnumerable<SceneObject> objects, string objectName) => objects.FirstOrDefault(o => o.Name == objectName);
    public static SceneObject? FindGameObjectByName(Scene scene, string objectName) => IsLoaded(scene) ? FindGameObjectByName(scene.Roots, objectName) : null;
    public static SceneObject? FindGameObjectByName(string sceneName, string objectName) => FindGameObjectByName(World.Get(sceneName), objectName);

    public static T? FindComponentByName<T>(IEnumerable<SceneObject> objects, string objectName) where T : class =>
        FindGameObjectByName(objects, objectName)?.Get<T>();
    public static T? FindComponentByName<T>(Scene scene, string objectName) where T : class => FindGameObjectByName(scene, objectName)?.Get<T>();
    public static T? FindComponentByName<T>(string sceneName, string objectName) where T : class => FindGameObjectByName(sceneName, objectName)?.Get<T>();
}
