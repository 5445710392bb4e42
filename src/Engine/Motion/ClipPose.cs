namespace Sixfold.Engine;

/// <summary>A clip's tracks tied to the nodes below an object. These are found on first use, and again if they have been destroyed.</summary>
internal sealed class ClipPose(Clip clip, Transform root, IReadOnlyDictionary<string, Transform>? bound = null)
{
    private readonly (EngineObject? Target, ClipWriter? Write)[] _ties = new (EngineObject?, ClipWriter?)[clip.Tracks.Count];
    private int _searched = -1;

    public void Show(float time)
    {
        for (var i = 0; i < _ties.Length; i++)
        {
            if (_ties[i].Target == null && !Tie(i)) continue;
            var key = clip.Tracks[i].At(time);
            _ties[i].Write!(_ties[i].Target!, key.Value, key.Text);
        }

        _searched = World.Version;
    }

    /// <summary>Something that isn't there is looked for again only when the world has changed.</summary>
    private bool Tie(int i)
    {
        if (_searched == World.Version) return false;
        var track = clip.Tracks[i];
        var found = Find(root, track, bound);
        if (found is { } tie) _ties[i] = tie;
        // What isn't bound yet may still be.
        else if (_searched < 0 && bound == null) Log.Warn($"Clip {clip.Name}: {root.Path} has no '{track.Node}.{track.Property}'");
        return found != null;
    }

    /// <summary>What a track moves: below the player, or below what was bound under the path's first word.</summary>
    public static (EngineObject Target, ClipWriter Write)? Find(Transform root, ClipTrack track, IReadOnlyDictionary<string, Transform>? bound = null)
    {
        var (first, rest) = track.Node.Split('/', 2) is [var f, var r] ? (f, r) : (track.Node, "");
        var other = bound?.GetValueOrDefault(first);
        var node = other == null ? Below(root, track.Node) : Below(other, rest);
        return node == null ? null : ClipTargets.Find(node, track.Property);
    }

    /// <summary>The node with that whole path, otherwise the first whose path ends like that.</summary>
    private static Transform? Below(Transform from, string path)
    {
        if (path == "") return from;
        var found = from.Find(path);
        for (var i = 0; i < from.Count && found == null; i++) found = Below(from[i], path);
        return found;
    }
}
