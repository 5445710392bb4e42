using System.Numerics;

namespace Sixfold.Engine.Tests;

/// <summary>Widgets created in code, for tests. Positions are measured from the parent's centre.</summary>
internal static class Widgets
{
    public static Transform Canvas(string name = "Page") => new SceneObject(name).Add<Canvas>().Transform;

    public static T Make<T>(string name, Transform parent, float x, float y, float w, float h) where T : Component, new()
    {
        var o = new SceneObject(name, parent);
        (o.Transform.SizeDelta, o.Transform.AnchoredPosition) = (new(w, h), new(x, y, 0));
        return o.Add<T>();
    }

    public static T Touchable<T>(string name, Transform parent, float x, float y, float w, float h) where T : Component, new()
    {
        var area = Make<TouchArea>(name, parent, x, y, w, h);
        return area.Object.Add<T>();
    }

    /// <summary>An area whose content is attached to its upper left corner.</summary>
    public static ScrollArea Scroll(string name, Transform parent, Vector2 place, Vector2 size, Vector2 content, bool horizontal)
    {
        var area = Touchable<ScrollArea>(name, parent, place.X, place.Y, size.X, size.Y);
        area.Object.Add<Mask>();
        var inside = new SceneObject("Content", area.Transform).Transform;
        inside.AnchorMin = inside.AnchorMax = inside.Pivot = Vector2.UnitY;
        inside.SizeDelta = content;
        (area.Content, area.Horizontal, area.Vertical) = (inside, horizontal, !horizontal);
        return area;
    }

    /// <summary>Moves one finger from place to place, one per frame; places are measured from the screen's centre.</summary>
    public static void Touch(this Stage stage, params Vector2[] way)
    {
        for (var i = 0; i < way.Length; i++)
        {
            Input.Feed(new(0, i == 0 ? TouchPhase.Began : TouchPhase.Moved, Screen.Size / 2 + way[i]));
            stage.Frames();
        }

        Input.Feed(new(0, TouchPhase.Ended, Screen.Size / 2 + way[^1]));
        stage.Frames();
    }
}
