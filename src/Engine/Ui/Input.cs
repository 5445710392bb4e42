namespace Sixfold.Engine;

public enum TouchPhase { Began, Moved, Stationary, Ended, Cancelled }

public record struct Touch(int Id, TouchPhase Phase, Vector2 Position);

/// <summary>Touches, keys and typed text of this frame. The mouse is touch 0.</summary>
public static partial class Input
{
    /// <summary>Pixels that a finger may move before a tap becomes a drag.</summary>
    public const float DragDistance = 20;

    private const int MostTouches = 10;

    /// <summary>At most ten; only one unless <see cref="MultiTouch"/>.</summary>
    public static IReadOnlyList<Touch> Touches => Present;
    public static bool MultiTouch { get; set; }
    public static Vector2 Wheel { get; private set; }

    /// <summary>Where the mouse is, pressed or not; null without one.</summary>
    public static Vector2? Hover { get; private set; }

    /// <summary>The key went down in this frame. Names are lower case: escape, return, f1.</summary>
    public static bool Pressed(string key) => Changes.TryGetValue(key, out var down) && down;
    public static bool Released(string key) => Changes.TryGetValue(key, out var down) && !down;
    /// <summary>Whether a key is down. False for a key that a button has answered: nothing else may act on the same stroke.</summary>
    public static bool Held(string key) => Down.Contains(key) && !Answered.Contains(key);

    /// <summary>Every touchable graphic at a screen point, topmost first: exactly the reverse of the drawing order.</summary>
    public static List<Hit> HitsAt(Vector2 point) => HitTest.At(point);

    /// <summary>Where a point on the screen meets an object's plane, in the object's own pixels; null if the camera doesn't see it there.</summary>
    public static Vector2? PlaceOn(SceneObject o, Vector2 point) => DrawList.CameraOf(o).Meets(o.Transform, point, out var own) ? own : null;

    /// <summary>Takes a press away from its control, for example after a long tap.</summary>
    public static void Cancel(int touchId) => Pointers.Cancel(touchId);

    internal static void Dispatch()
    {
        TakeKeys();
        TakeTouches();
        Pointers.Advance();
        if (Changes.Count > 0 && TextField.Current == null) Button.Strike();
        TextField.Type();
    }
}
