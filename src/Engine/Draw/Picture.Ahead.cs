using System.Threading.Tasks;

namespace Sixfold.Engine;

/// <summary>A new screen brings many pictures at once. They are unpacked side by side, not each as its turn to be drawn comes.</summary>
public static partial class Picture
{
    private static readonly HashSet<Texture> Packed = [];
    private static int _known = -1;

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

        if (Packed.Count > 1) Parallel.ForEach(Packed, static texture => _ = texture.Pixels);
        Packed.Clear();
    }

    private static void Note(in Drawn drawn)
    {
        var material = drawn.Graphic is Solid solid ? solid.Look : drawn.Graphic.Material;
        foreach (var value in material?.Values.Values ?? [])
            if (value is Texture texture) Note(texture);
        if (drawn.Graphic is Solid || !IsSeen(drawn, drawn.Graphic.Transform.Matrix, out _)) return;
        foreach (var run in drawn.Graphic.Mesh.Runs) Note(run.Texture);
    }

    private static void Note(Texture? texture)
    {
        if (texture?.IsWanted(Batch.Graphics) == true) Packed.Add(texture);
    }
}
