using System.Numerics;

namespace Sixfold.ContentBuild.Rooms;

/// <summary>Makes sides from the few shapes that furniture is made of.</summary>
public static class Folding
{
    public static Matrix4x4 Turn(float degrees) => Matrix4x4.CreateRotationY(degrees * MathF.PI / 180);

    /// <summary>Four corners that don't lie in one plane are folded from the first to the third.</summary>
    public static IEnumerable<Side> Sheet(Side like, Vector3[] corners)
    {
        if (corners.Length != 4
            || MathF.Abs(Vector3.Dot(Vector3.Normalize(Vector3.Cross(corners[1] - corners[0], corners[2] - corners[0])), corners[3] - corners[0])) < .05f)
            return [like with { Corners = corners }];
        return [like with { Corners = [corners[0], corners[1], corners[2]] }, like with { Corners = [corners[0], corners[2], corners[3]] }];
    }

    /// <summary>
    /// A box around the middle of its base; <paramref name="taper"/> makes its top smaller or larger, <paramref name="sides"/> above 4 makes it round.
    /// </summary>
    public static IEnumerable<Side> Box(Vector3 size, float taper, int sides, Side like)
    {
        // A ring of four has its corners where a box has them.
        var ring = Enumerable.Range(0, sides).Select(i =>
        {
            var (sin, cos) = MathF.SinCos((i + .5f) * MathF.Tau / sides);
            var reach = sides == 4 ? MathF.Sqrt(.5f) : .5f;
            return new Vector3(cos * reach * size.X, 0, sin * reach * size.Z);
        }).ToArray();
        var top = ring.Select(p => p * taper + Vector3.UnitY * size.Y).ToArray();
        var middle = Vector3.UnitY * size.Y / 2;
        if (size.Y > 0)
        {
            yield return Outward(ring);
            for (var i = 0; i < sides; i++)
            {
                var next = (i + 1) % sides;
                yield return Outward(taper > 0 ? [ring[i], ring[next], top[next], top[i]] : [ring[i], ring[next], top[0]]);
            }
        }

        if (taper > 0) yield return Outward(top);

        Side Outward(Vector3[] corners)
        {
            var side = like with { Corners = corners };
            var away = corners.Aggregate(Vector3.Add) / corners.Length - middle;
            return Vector3.Dot(side.Normal, size.Y > 0 ? away : Vector3.UnitY) >= 0 ? side : like with { Corners = [.. corners.Reverse()] };
        }
    }
}
