namespace Sixfold.Engine;

/// <summary>
/// Finds widgets by the end of their path: <c>Dialog/Ok</c> is an Ok anywhere below a Dialog, <c>Row[2]</c> the third Row among its siblings.
/// </summary>
public static class ScriptTarget
{
    public static SceneObject? Find(string path)
    {
        var named = ScriptWords.Named(path);
        if (named != null) return named;
        var parts = path.Split('/');
        return World.FindAll<Transform>()
            .Select(t => (t.Object, Gap: Gap(t, parts, parts.Length - 1)))
            .Where(f => f.Gap >= 0).OrderBy(f => f.Gap).FirstOrDefault().Object;
    }

    public static SceneObject Get(string path)
    {
        var found = Find(path);
        return found != null ? found : throw new ScriptFailure($"there is no '{path}'; {Nearby(path)}");
    }

    /// <summary>What can be touched near the point where the path stops matching.</summary>
    public static string Nearby(string path)
    {
        SceneObject? above = null;
        for (var cut = path.LastIndexOf('/'); cut > 0 && above == null; cut = path.LastIndexOf('/', cut - 1)) above = Find(path[..cut]);
        var all = above != null ? above.All<Control>(Reach.Below) : World.FindAll<Control>();
        var names = all.Select(c => Short(c.Object)).Distinct().Take(20).ToArray();
        return (above != null ? above.Name + " holds " : "there are ") + (names.Length > 0 ? string.Join(", ", names) : "no controls");
    }

    /// <summary>Where its middle is on the screen, whatever covers it.</summary>
    public static Vector2 Middle(SceneObject o) => HitTest.Place(o, new(0.5f));

    /// <summary>The widget's middle, if a tap there reaches it; null if something covers it.</summary>
    public static Vector2? FreeMiddle(SceneObject o)
    {
        var place = Middle(o);
        return IsInPicture(o) && Pointers.Receiver<IClick>(HitTest.Top(place)) == o ? place : null;
    }

    /// <summary>Whether the widget's middle is in the picture, covered or not.</summary>
    public static bool IsInPicture(SceneObject o) => new Rect(0, 0, Screen.Width, Screen.Height).Contains(Middle(o));

    /// <summary>The last two names of the path: enough to refer to it.</summary>
    public static string Short(SceneObject o) => o.Transform.Parent == null ? o.Name : $"{o.Transform.Parent.Name}/{o.Name}";

    /// <summary>How many names the path leaves out; -1 = it doesn't lead here.</summary>
    private static int Gap(Transform t, string[] parts, int last)
    {
        if (!Fits(t, parts[last])) return -1;
        if (last == 0) return 0;
        var left = 0;
        for (var above = t.Parent; above != null; above = above.Parent, left++)
            if (Gap(above, parts, last - 1) is >= 0 and var more) return left + more;
        return -1;
    }

    private static bool Fits(Transform t, string part)
    {
        if (t.Name == part) return true;
        if (!part.EndsWith(']') || part.IndexOf('[') is var open && open < 1 || t.Name != part[..open]) return false;
        var same = t.Parent?.Where(c => c.Name == t.Name && c.Object.Showing).ToList();
        return same?.IndexOf(t).ToString() == part[(open + 1)..^1];
    }
}
