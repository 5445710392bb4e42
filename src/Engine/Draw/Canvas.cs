namespace Sixfold.Engine;

/// <summary>
/// Draws the graphics below it in one go. A root canvas is a screen canvas (640×1136 on its camera's 1:1 plane)
/// or stands in space where its transform says. Nested ones may override the order.
/// </summary>
public sealed class Canvas : Component
{
    [Scene] public bool InSpace { get; set; }
    /// <summary>Without a camera a screen canvas draws last, over everything.</summary>
    [Scene] public Camera? Camera { get; set; }
    [Scene] public string SortingLayer { get; set; } = "";
    [Scene] public int Order { get; set; }
    [Scene] public bool OverrideOrder { get; set; }
    /// <summary>Stored for their readers, without effect: the screen is always 640×1136.</summary>
    [Scene] public float PlaneDistance { get; set; }
    [Scene] public float Match { get; set; }

    /// <summary>The outermost canvas above.</summary>
    public Canvas Root => Object.All<Canvas>(Reach.Above, true)[^1];
}

/// <summary>Fades and locks everything below it.</summary>
public sealed class Group : Component
{
    private float _alpha = 1;

    /// <summary>Multiplies down.</summary>
    [Scene] public float Alpha { get => _alpha; set => _alpha = Math.Clamp(value, 0, 1); }
    /// <summary>Off: controls below get no touches, but the touches are still caught.</summary>
    [Scene] public bool Interactable { get; set; } = true;
    /// <summary>Off: touches go through.</summary>
    [Scene] public bool BlocksTouches { get; set; } = true;
    [Scene] public bool IgnoreParents { get; set; }

    /// <summary>No group from here outwards locks its controls.</summary>
    internal static bool Unlocked(SceneObject o) => All(o, static g => g.Interactable);

    /// <summary>No group from here outwards lets touches through.</summary>
    internal static bool Catches(SceneObject o) => All(o, static g => g.BlocksTouches);

    private static bool All(SceneObject o, Func<Group, bool> holds)
    {
        for (var at = o; at != null; at = at.Transform.Parent?.Object)
        {
            var group = at.Get<Group>();
            if (group == null || !group.Enabled) continue;
            if (!holds(group)) return false;
            if (group.IgnoreParents) return true;
        }

        return true;
    }
}

/// <summary>Cuts what stands below to its rectangle, for the eye and for touches.</summary>
public sealed class Mask : Component
{
    [Scene] public float Radius { get; set; }
}
