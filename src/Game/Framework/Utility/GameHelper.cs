namespace Plinth.Utility;

/// <summary>Small fixed rules around scene objects. All of them accept missing objects unless they say otherwise.</summary>
public static partial class GameHelper
{
    /// <summary>Touches the object only when its own flag changes.</summary>
    public static void SetActive(SceneObject? o, bool active)
    {
        if (o != null && o.Active != active) o.Active = active;
    }

    public static void SetActive(Component? c, bool active)
    {
        if (c != null) SetActive(c.Object, active);
    }

    public static void SafeSetActive(SceneObject? o, bool active) => SetActive(o, active);

    /// <summary>Adds the component when the object has none.</summary>
    public static T SafeGetComponent<T>(SceneObject o) where T : Component, new() => o.GetOrAdd<T>();
    public static T? SafeGetComponent<T>(Component? c) where T : Component, new() => c == null ? null : c.Object.GetOrAdd<T>();
    public static Transform? GetRectTransform(SceneObject? o) => o == null ? null : o.Transform;
    public static Transform? GetRectTransform(Component? c) => c == null ? null : c.Transform;

    /// <summary>The object is destroyed at the frame's end.</summary>
    public static void Destroy(SceneObject? o) => World.Destroy(o);
    public static void SafeDestroy(SceneObject? o) => World.Destroy(o);
    public static void DestroyImmediate(SceneObject? o) => World.DestroyNow(o);
    public static void SafeDestroyImmediate(SceneObject? o) => World.DestroyNow(o);

    /// <summary>The child lands on its new parent's origin, unturned, at scale 1.</summary>
    public static void SetParentAndResetSRT(Transform t, Transform? p)
    {
        t.SetParent(p, false);
        t.LocalScale = Vector3.One;
        t.LocalAngles = Vector3.Zero;
        t.LocalPosition = Vector3.Zero;
    }

    /// <summary>Depth first, parent before children.</summary>
    public static List<SceneObject> CollectGameObjects(SceneObject? o)
    {
        var found = new List<SceneObject>();
        CollectGameObjects(found, o);
        return found;
    }

    public static void CollectGameObjects(List<SceneObject> found, SceneObject? o)
    {
        if (o == null) return;
        found.Add(o);
        foreach (var child in o.Transform) CollectGameObjects(found, child.Object);
    }

    /// <summary>An empty tag stands for the object's own.</summary>
    public static void SetTagToAllGameObjects(SceneObject o, string? tag = null)
    {
        if (string.IsNullOrEmpty(tag)) tag = o.Tag;
        foreach (var x in CollectGameObjects(o)) x.Tag = tag;
    }

    /// <summary>A negative layer stands for the object's own.</summary>
    public static void SetLayerToAllGameObjects(SceneObject o, int layer = -1)
    {
        if (layer < 0) layer = o.Layer;
        foreach (var x in CollectGameObjects(o)) x.Layer = layer;
    }

    /// <summary>Here layer 0, not a negative one, stands for the object's own.</summary>
    public static void SetTagAndLayerToAllGameObjects(SceneObject o, string? tag = null, int layer = 0)
    {
        SetTagToAllGameObjects(o, tag);
        SetLayerToAllGameObjects(o, layer == 0 ? -1 : layer);
    }
}
