namespace Sixfold.Engine;

/// <summary>A new screen brings many pictures at once. They are unpacked in parallel, not one by one as each is drawn.</summary>
public static partial class Picture
{
    private static readonly HashSet<Texture> Packed = [];
    /// <summary>Only some workers unpack pictures: other work shouldn't have to wait for all of them.</summary>
    private static readonly TaskScheduler Some =
        new ConcurrentExclusiveSchedulerPair(TaskScheduler.Default, Math.Max(2, Environment.ProcessorCount / 2)).ConcurrentScheduler;
    private static int _known = -1;

    /// <summary>
    /// On: a screen's pictures are unpacked as soon as it is known that it will be shown.
    /// Off where nobody is waiting: more is unpacked than needed.
    /// </summary>
    public static bool LooksAhead { get; set; }

    /// <summary>Textures that will be seen soon, or may be.</summary>
    public static void Expect(IEnumerable<Texture> textures)
    {
        if (!LooksAhead || Loop.Host.HasGraphics && Loop.Host.Graphics is Recorder { Blind: true }) return;
        foreach (var texture in textures.Distinct().Where(static t => t.IsWanted))
            _ = Task.Factory.StartNew(() => Prepare(texture), default, TaskCreationOptions.None, Some);

        // The texture may have been drawn meanwhile.
        static void Prepare(Texture texture)
        {
            if (texture.IsWanted) texture.Prepare();
        }
    }

    /// <summary>Everything that a new screen shows at first, even while it is still hidden.</summary>
    internal static void Expect(SceneObject[] roots)
    {
        if (LooksAhead) Expect(roots.SelectMany(root => Shown(root.Transform)).SelectMany(TexturesOf));
    }

    private static IEnumerable<Graphic> Shown(Transform at)
    {
        foreach (var component in at.Object.Components)
            if (component is Graphic { Enabled: true } graphic) yield return graphic;
        for (var i = 0; i < at.Count; i++)
            if (at[i].Object.Active)
                foreach (var graphic in Shown(at[i])) yield return graphic;
    }

    private static IEnumerable<Texture> TexturesOf(Graphic graphic)
    {
        var own = graphic switch { Image image => image.Shown?.Texture, RawImage raw => raw.Texture, Sprite3D flat => flat.Sprite?.Texture, _ => null };
        return (LookOf(graphic)?.Values.Values.OfType<Texture>() ?? []).Concat(own != null ? [own] : []);
    }

    private static Material? LookOf(Graphic graphic) => graphic is Solid solid ? solid.Look : graphic.Material;

    private static void Unpack(List<(Camera Camera, int Start, int Count)> views)
    {
        if (_known == World.Version || Batch.Graphics is Recorder { Blind: true }) return;
        _known = World.Version;
        foreach (var view in views)
        {
            Look(view.Camera);
            foreach (ref readonly var drawn in DrawList.All().Slice(view.Start, view.Count))
                if (IsLit(drawn, out _)) Note(drawn);
        }

        if (Packed.Count > 1) Parallel.ForEach(Packed, static texture => texture.Prepare());
        Packed.Clear();
    }

    private static void Note(in Drawn drawn)
    {
        foreach (var value in LookOf(drawn.Graphic)?.Values.Values ?? [])
            if (value is Texture texture) Note(texture);
        if (drawn.Graphic is Solid || !IsSeen(drawn, drawn.Graphic.Transform.Matrix, out _)) return;
        foreach (var run in drawn.Graphic.Mesh.Runs) Note(run.Texture);
    }

    private static void Note(Texture? texture)
    {
        if (texture?.IsWanted == true) Packed.Add(texture);
    }
}
