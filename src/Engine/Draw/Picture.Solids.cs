namespace Sixfold.Engine;

/// <summary>Solids go through the depth buffer, which is cleared for each sorting order.</summary>
public static partial class Picture
{
    private static (string Layer, int Order)? _depthOf;

    private static void Draw(Solid solid, Color tint, int mask)
    {
        var from = solid.Placed(solid.Transform.Matrix);
        var cut = CutOf(mask);
        if (from.Length == 0 || cut.Nothing) return;
        var pass = new Pass { View = _view, Texture = Texture.White, Material = solid.Look, Scissor = cut.Scissor, Mask = cut.Mask, Smooth = true };
        pass.Depth = !solid.Flat;
        if (pass.Depth)
        {
            var order = (solid.SortingLayer, solid.SortingOrder);
            pass.NewDepth = _depthOf != order;
            _depthOf = order;
        }

        var to = Batch.Add(from.Length, pass, mask);
        from.CopyTo(to);
        if (tint == Color.White) return;
        foreach (ref var v in to) v.Color = Tinted(v.Color, tint);
    }
}
