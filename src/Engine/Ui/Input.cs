namespace Sixfold.Engine;

public enum TouchPhase { Began, Moved, Stationary, Ended, Cancelled }

public record struct Touch(int Id, TouchPhase Phase, Vector2 Position);

/// <summary>One thing under a point.</summary>
public readonly record struct Hit(Graphic Graphic, Vector3 World)
{
    public SceneObject Object => Graphic.Object;
}

/// <summary>Touches, keys and typed text of this frame. The mouse is touch 0.</summary>
public static class Input
{
    public static IReadOnlyList<Touch> Touches => [];
    public static bool MultiTouch { get; set; }
    public static Vector2 Wheel => Vector2.Zero;
    /// <summary>Pixels that a finger may move before a tap becomes a drag.</summary>
    public const float DragDistance = 20;

    /// <summary>The key went down in this frame. Names are lower case: escape, return, f1.</summary>
    public static bool Pressed(string key) => false;
    public static bool Released(string key) => false;

    /// <summary>Every touchable graphic at a screen point, topmost first.</summary>
    public static List<Hit> HitsAt(Vector2 point) => [];

    /// <summary>Takes a press away from its control, for example after a long tap.</summary>
    public static void Cancel(int touchId) { }

    /// <summary>What hosts and scripts feed in. Positions are in the 640×1136 area.</summary>
    public static void Feed(Touch touch) { }
    public static void FeedKey(string key, bool down) { }
    public static void FeedText(string text) { }
    public static void FeedWheel(Vector2 way) { }

    internal static void Dispatch() { }
}
