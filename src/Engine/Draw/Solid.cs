namespace Sixfold.Engine;

/// <summary>
/// Something cut from card, in space and outside all canvases. Solids of one sorting order hide one another by distance;
/// a higher order is in front of all lower ones.
/// </summary>
public sealed class Solid : Graphic
{
    private static readonly Material Card = new("solid");
    private Vertex[] _placed = [];
    private (int Place, int Lamp, float Bright, Color Color, Faces? Faces) _as;

    [Scene] public Faces? Faces { get; set; }

    /// <summary>The solid lies on what was drawn before it, without depth: floors, rugs, shadows.</summary>
    [Scene] public bool Flat { get; set; }

    /// <summary>Light of its own, from 0 to 1, as for something held in the hand.</summary>
    [Scene] public float Bright { get; set; }

    protected internal override Snap Snap => Snap.None;

    internal Material Look => Material != null ? Material : Card;

    /// <summary>The solid's corners in the world, lit. They are kept while neither it nor the lamp changes.</summary>
    internal ReadOnlySpan<Vertex> Placed(in Matrix4x4 m)
    {
        if (Faces == null || !Alive(Faces)) return [];
        var lamp = Lamp.Now;
        var now = (Transform.Version, lamp.Version, Bright, Color, Faces);
        if (now == _as) return _placed;
        _as = now;
        var (corners, sides, tinted) = (Faces.Corners, Faces.Sides, Color != Color.White);
        if (_placed.Length != corners.Length) _placed = new Vertex[corners.Length];
        for (var i = 0; i < corners.Length; i++)
        {
            ref var side = ref sides[i >> 2];
            var place = Vector3.Transform(corners[i].Place, m);
            var color = corners[i].Color;
            if (side.Sheen != Sheen.Glows)
            {
                var normal = Vector3.Normalize(Vector3.TransformNormal(side.Normal, m));
                color = LitPaper.ShinePacked(color, lamp.At(place, normal, side.Sheen == Sheen.Both) + Bright);
            }

            _placed[i] = new(place, corners[i].Uv, tinted ? Picture.Tinted(color, Color) : color);
        }

        return _placed;
    }
}
