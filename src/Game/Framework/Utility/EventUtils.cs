namespace EngineCommon;

public static class EventUtils
{
    /// <summary>The topmost object under the first finger, or under the mouse; null if there is none.</summary>
    public static SceneObject? GetHoveredGameObject() =>
        (Input.Touches is [var finger, ..] ? finger.Position : Input.Hover) is { } place && Input.HitsAt(place) is [var top, ..] ? top.Object : null;
}
