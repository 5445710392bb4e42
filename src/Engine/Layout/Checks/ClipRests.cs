namespace Sixfold.Engine;

/// <summary>
/// Where the layout gives a node its own place, turn, scale, alpha or colour and only one clip changes that, the clip must begin or end with it.
/// Otherwise the node looks wrong from the first time that the clip plays.
/// </summary>
internal sealed class ClipRests : IUiCheck
{
    private const float Alike = 0.01f;

    /// <summary>What a layout can set, and its value if the layout doesn't.</summary>
    private static readonly Dictionary<string, (Func<Transform, Vector4> Given, Vector4 Usual)> Rests = new()
    {
        ["place"] = (node => new(node.AnchoredPosition, 0), default),
        ["turn"] = (node => new(node.LocalAngles, 0), default),
        ["scale"] = (node => new(node.LocalScale, 0), new(1, 1, 1, 0)),
        ["alpha"] = (node => new(node.Object.Get<Group>()?.Alpha ?? 1, 0, 0, 0), Vector4.UnitX),
        ["color"] = (node => node.Object.Get<Graphic>()?.Color is { } color ? new(color.R, color.G, color.B, color.A) : Vector4.One, Vector4.One),
    };

    public IEnumerable<Problem> Check(IReadOnlyList<CheckedLayout> layouts) =>
        from layout in layouts
        from root in layout.Roots
        from moved in Moved(root).GroupBy(one => (one.Node, one.Track.Property))
        where moved.Select(one => one.Clip).Distinct().Count() == 1
        let one = moved.First()
        let rest = Rests[one.Track.Property]
        let given = rest.Given(one.Node)
        where !IsAlike(given, rest.Usual) && !IsAlike(given, one.Track.Keys[0].Value) && !IsAlike(given, one.Track.Keys[^1].Value)
        select layout.Wrong(layout.All.FirstOrDefault(line => line.Name == one.Node.Name) ?? layout.Lines[0],
            $"clip '{one.Clip.Name}' alone moves {one.Node.Path} and leaves its {one.Track.Property} at {one.Track.Keys[^1].Text}, "
            + "but the layout says otherwise: let the clip begin or end with that");

    private static bool IsAlike(Vector4 one, Vector4 other) => Vector4.Distance(one, other) < Alike;

    private static IEnumerable<(Clip Clip, ClipTrack Track, Transform Node)> Moved(SceneObject root) =>
        from player in root.All<Component>(Reach.Below, true)
        from clip in ClipNodes.ClipsOf(player)
        from track in clip.Tracks
        where Rests.ContainsKey(track.Property)
        let found = ClipPose.Find(player.Transform, track)
        where found != null
        select (clip, track, found.Value.Target is Transform node ? node : ((Component)found.Value.Target).Transform);
}
