using System.Numerics;
using Sixfold.Engine;
using SkiaSharp;

namespace Sixfold.ContentBuild.Rooms;

/// <summary>Cuts sides into the quads that the game draws. Their uv is 0 or 1 only where the card ends.</summary>
public static class Cut
{
    /// <param name="flat">For what lies on the floor and is seen only from above: leaves out the sides that don't face up.</param>
    public static Faces Faces(IEnumerable<Side> sides, Matrix4x4 place, bool flat = false)
    {
        var (corners, all) = (new List<Vertex>(), new List<FaceSide>());
        foreach (var side in sides.Select(s => s.Moved(place)))
        {
            // Nobody looks from below.
            if (side.Normal.Y < (flat ? .5f : -.95f) && side.Sheen == Sheen.Front) continue;
            foreach (var (quad, first, last) in Quads(side.Corners))
            {
                var (left, right) = (first ? 0 : .5f, last ? 1 : .5f);
                var colour = Pack(side.Colour);
                Vector2[] places = side.Plain ? [new(.5f), new(.5f), new(.5f), new(.5f)] : [new(left, 0), new(right, 0), new(right, 1), new(left, 1)];
                corners.AddRange(quad.Zip(places, (corner, uv) => new Vertex(corner, uv, colour)));
                all.Add(new(side.Normal, side.Sheen));
            }
        }

        return new([.. corners], [.. all]);
    }

    /// <summary>Cuts a polygon into strips, from one end to the other, and says which of them end at the card's edge.</summary>
    private static IEnumerable<(Vector3[] Corners, bool First, bool Last)> Quads(Vector3[] p)
    {
        var n = p.Length;
        for (var i = 0; i < (n - 1) / 2; i++)
        {
            var (a, b, c, d) = (p[i], p[i + 1], p[n - 2 - i], p[n - 1 - i]);
            // A triangle gets its fourth corner in the middle of a side.
            if (i + 1 == n - 2 - i) c = (b + d) / 2;
            yield return ([a, b, c, d], i == 0, i + 1 >= n - 3 - i);
        }
    }

    /// <summary>In the byte order of vertices and textures.</summary>
    internal static uint Pack(SKColor c) => c.Red | (uint)c.Green << 8 | (uint)c.Blue << 16 | 0xff000000;
}
