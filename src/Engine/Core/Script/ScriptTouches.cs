using System.Collections;
using System.Globalization;

namespace Sixfold.Engine;

/// <summary>What fingers and keys do. Touches go through the real hit test: what is covered or locked can't be tapped.</summary>
internal static class ScriptTouches
{
    private static readonly Vector2[] Spots =
        [new(.5f), new(.25f, .5f), new(.75f, .5f), new(.5f, .25f), new(.5f, .75f), new(.1f), new(.9f), new(.1f, .9f), new(.9f, .1f)];

    [ScriptWord("tap", "PATH: or a place in the picture, such as @320,560")]
    public static IEnumerator Tap(ScriptPlayer p, ScriptLine line)
    {
        yield return Press(p, line);
        yield return Release(p, line);
    }

    [ScriptWord("twice", "PATH [SECONDS]: two taps on the same place, as fast as frames allow or that far apart, whatever is there by then")]
    public static IEnumerator Twice(ScriptPlayer p, ScriptLine line)
    {
        var place = Spot(line.Arg(0)) ?? Aim(ScriptTarget.Get(line.Arg(0)), true);
        for (var i = 0; i < 2; i++)
        {
            Input.Feed(new(0, TouchPhase.Began, place));
            Input.Feed(new(0, TouchPhase.Ended, place));
            for (var left = line.Args.Length > 1 && i == 0 ? line.Float(1) : 0; left > 0; left -= Clock.RealDelta) yield return null;
        }

        for (var frames = 0; frames < 4; frames++) yield return null;
    }

    [ScriptWord("press", "PATH: holds a finger there until release")]
    public static IEnumerator Press(ScriptPlayer p, ScriptLine line)
    {
        Input.Feed(new(0, TouchPhase.Began, Spot(line.Rest.Trim('"')) ?? Aim(ScriptTarget.Get(line.Rest.Trim('"')), true)));
        yield return null;
    }

    [ScriptWord("release", "")]
    public static IEnumerator Release(ScriptPlayer p, ScriptLine line)
    {
        if (Input.Touches.Count == 0) throw new ScriptFailure("nothing is pressed");
        Input.Feed(new(0, TouchPhase.Ended, Input.Touches[0].Position));
        yield return null;
    }

    [ScriptWord("drag", "PATH TO SECONDS: to another path, by DX,DY, or from @X,Y to @X,Y in the picture")]
    public static IEnumerator Drag(ScriptPlayer p, ScriptLine line)
    {
        var from = Spot(line.Arg(0)) ?? Aim(ScriptTarget.Get(line.Arg(0)), false);
        Input.Feed(new(0, TouchPhase.Began, from));
        yield return null;
        var to = End(from, line.Arg(1));
        yield return Slide(from, to, line.Float(2));
        Input.Feed(new(0, TouchPhase.Ended, to));
        yield return null;
    }

    [ScriptWord("slide", "TO SECONDS: the pressed finger moves there and stays down")]
    public static IEnumerator Slide(ScriptPlayer p, ScriptLine line)
    {
        if (Input.Touches.Count == 0) throw new ScriptFailure("nothing is pressed");
        var from = Input.Touches[0].Position;
        return Slide(from, End(from, line.Arg(0)), line.Float(1));
    }

    [ScriptWord("pinch", "FROM TO SECONDS: two fingers on either side of the screen's middle, FROM apart at first and TO at the end")]
    public static IEnumerator Pinch(ScriptPlayer p, ScriptLine line)
    {
        var (from, to, seconds) = (line.Float(0), line.Float(1), line.Float(2));
        void Feed(TouchPhase phase, float apart)
        {
            for (var i = 0; i < 2; i++) Input.Feed(new(i, phase, Screen.Size / 2 + new Vector2((i - 0.5f) * apart, 0)));
        }

        Feed(TouchPhase.Began, from);
        yield return null;
        for (var gone = Clock.RealDelta; gone < seconds; gone += Clock.RealDelta)
        {
            Feed(TouchPhase.Moved, float.Lerp(from, to, gone / seconds));
            yield return null;
        }

        Feed(TouchPhase.Ended, to);
        yield return null;
    }

    [ScriptWord("wheel", "PATH NOTCHES: turns the mouse wheel there, down as a player does to read on, or up with -3")]
    public static IEnumerator Wheel(ScriptPlayer p, ScriptLine line)
    {
        Input.FeedHover(Aim(ScriptTarget.Get(line.Arg(0)), false));
        Input.FeedWheel(new(0, -line.Float(1)));
        yield return null;
        Input.FeedHover(null);
    }

    private static Vector2 End(Vector2 from, string to) =>
        Spot(to) ?? (Pair(to) is { } by ? from + by : HitTest.Place(ScriptTarget.Get(to), Spots[0]));

    /// <summary>A place on a picture of the screen, measured from the top left: @320,560.</summary>
    private static Vector2? Spot(string text) => text.StartsWith('@') && Pair(text[1..]) is { } place ? place with { Y = Screen.Height - place.Y } : null;

    private static Vector2? Pair(string text)
    {
        var numbers = text.Split(',').Select(n => float.TryParse(n, CultureInfo.InvariantCulture, out var v) ? v : float.NaN).ToArray();
        return numbers is [var x, var y] && !float.IsNaN(x + y) ? new(x, y) : null;
    }

    private static IEnumerator Slide(Vector2 from, Vector2 to, float seconds)
    {
        for (var gone = Clock.RealDelta; gone < seconds; gone += Clock.RealDelta)
        {
            Input.Feed(new(0, TouchPhase.Moved, Vector2.Lerp(from, to, gone / seconds)));
            yield return null;
        }

        Input.Feed(new(0, TouchPhase.Moved, to));
        yield return null;
    }

    [ScriptWord("type", "TEXT: into the text field that has the focus")]
    public static IEnumerator Type(ScriptPlayer p, ScriptLine line)
    {
        if (TextField.Current == null) throw new ScriptFailure("no text field has the focus: tap one first");
        Input.FeedText(line.Rest);
        yield return null;
    }

    [ScriptWord("key", "NAME: or several at once, such as \"left ctrl+v\"")]
    public static IEnumerator Key(ScriptPlayer p, ScriptLine line)
    {
        var keys = line.Arg(0).ToLowerInvariant().Split('+');
        foreach (var key in keys) Input.FeedKey(key, true);
        yield return null;
        foreach (var key in keys) Input.FeedKey(key, false);
        yield return null;
    }

    /// <summary>A place on the screen where a finger reaches this object.</summary>
    public static Vector2 Aim(SceneObject target, bool click) => Hindrance(target, click, out var place) is { } why ? throw new ScriptFailure(why) : place;

    /// <summary>Why no finger can reach this object; null, and the place, if one can.</summary>
    public static string? Hindrance(SceneObject target, bool click, out Vector2 place)
    {
        var shape = target.All<Shape>(Reach.Below).FirstOrDefault();
        if (shape != null) return Hindrance(target, shape, out place);
        var own = Receiver(target);
        foreach (var spot in Spots)
        {
            place = HitTest.Place(target, spot);
            // The hit test would also find what has slid off the screen.
            if (!IsOnScreen(place)) continue;
            var top = HitTest.Top(place);
            if (top == null || !(Above(target, top) || (own != null && Above(top, target)))) continue;
            if (click && Receiver(top) != own) continue;
            var control = own?.Get<Control>();
            return click && control != null && !control.Usable
                ? $"{ScriptTarget.Short(own!)} is {(control.Interactable ? "locked by a group above" : "not interactable")}"
                : null;
        }

        place = HitTest.Place(target, Spots[0]);
        var cover = HitTest.Top(place);
        var where = $"{target.Name} at {place.X:0},{place.Y:0} ";
        return where + (!IsOnScreen(place) ? "lies outside the screen"
            : cover == null || Above(cover, target) ? "catches no touches" : "is covered by " + cover.Transform.Path);
    }

    /// <summary>For things in space: a finger reaches them where neither a widget nor another thing is in front.</summary>
    private static string? Hindrance(SceneObject target, Shape shape, out Vector2 place)
    {
        var camera = DrawList.CameraOf(shape.Object);
        var hits = new List<SurfaceHit>();
        string? cover = null;
        foreach (var spot in Spots)
        {
            var part = new Vector3(spot, spot.X) - new Vector3(0.5f);
            var seen = camera.ToScreen(shape.Transform.ToWorld(shape.Middle + shape.Size * part * 0.9f));
            place = new Vector2(seen.X, seen.Y);
            if (!IsOnScreen(place)) continue;
            Shape.Cast(camera, place, hits);
            var top = HitTest.Top(place);
            if (top == null && hits.Count > 0 && hits[0].Shape == shape) return null;
            cover ??= top != null ? "is covered by " + top.Transform.Path
                : hits.Count > 0 ? "stands behind " + hits[0].Shape.Transform.Path
                : "lies outside the picture";
        }

        place = default;
        return $"{target.Name} {cover}";
    }

    private static bool IsOnScreen(Vector2 place) => new Rect(0, 0, Screen.Width, Screen.Height).Contains(place);

    private static SceneObject? Receiver(SceneObject o) => Pointers.Receiver<IPointer>(o, static r => r is IClick or IDown);

    /// <summary>Whether the first object is the second one or an ancestor of it.</summary>
    private static bool Above(SceneObject above, SceneObject below)
    {
        for (var at = below.Transform; at != null; at = at.Parent)
            if (at.Object == above) return true;
        return false;
    }
}
