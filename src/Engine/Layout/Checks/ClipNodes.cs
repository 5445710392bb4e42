namespace Sixfold.Engine;

/// <summary>A clip moves nodes and calls methods by name. It skips what it doesn't find, so that is noticed nowhere but here.</summary>
internal sealed class ClipNodes : IUiCheck
{
    public IEnumerable<Problem> Check(IReadOnlyList<CheckedLayout> layouts) =>
        from layout in layouts
        from root in layout.Roots
        from player in root.All<Component>(Reach.Below, true)
        from clip in ClipsOf(player)
        from what in Missing(clip, player.Transform)
        select layout.Wrong(layout.All.FirstOrDefault(l => l.Name == player.Name) ?? layout.Lines[0], $"clip '{clip.Name}' of {player.Transform.Path}: {what}");

    internal static IEnumerable<Clip> ClipsOf(Component player) => player switch
    {
        Animator animator => animator.Clips,
        ClipPlayer clips => clips.Clips,
        _ => [],
    };

    private static IEnumerable<string> Missing(Clip clip, Transform player)
    {
        foreach (var track in clip.Tracks.Where(t => ClipPose.Find(player, t) == null)) yield return $"there is no '{track.Node}.{track.Property}'";
        // Templates are put below other objects later, which may hear what nobody hears yet.
        var above = player.Object.All<Component>(Reach.Above, true);
        if (above[^1].Object.Get<Canvas>() == null) yield break;
        foreach (var e in clip.Events.Where(e => !above.Exists(c => SceneObject.CallsOf(c.GetType(), e.Call).Length > 0)))
            yield return $"nobody hears '{e.Call}'";
    }
}
