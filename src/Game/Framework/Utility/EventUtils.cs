namespace EngineCommon;

public static class EventUtils
{
    /// <summary>The topmost object below the first finger, or below the mouse; null when there is none.</summary>
    public static SceneObject? GetHoveredGameObject() =>
        (Input.Touches is [var finger, ..] ? finger.Position : Input.Hover) is { } place && Input.HitsAt(place) is [var top, ..] ? top.Object : null;
}
