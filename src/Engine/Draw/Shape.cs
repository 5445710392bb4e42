namespace Sixfold.Engine;

/// <summary>Where a ray meets a shape. The normal points towards the ray's start.</summary>
public readonly record struct SurfaceHit(Shape Shape, Vector3 Point, Vector3 Normal, float Distance);

/// <summary>A box around a thing in space that fingers and scripts can find. It turns with its object.</summary>
public sealed class Shape : Component
{
    private static readonly PerWorld<List<Shape>> All = new(() => []);

    [Scene] public Vector3 Middle;
    [Scene] public Vector3 Size = Vector3.One;
    /// <summary>A room: what counts is the side where the ray leaves it, so the near wall never gets in the way.</summary>
    [Scene] public bool Inside;

    protected internal override void OnEnable() => All.Value.Add(this);
    protected internal override void OnDisable() => All.Value.Remove(this);

    /// <summary>All showing shapes under a point of the screen, nearest first.</summary>
    public static void Cast(Camera camera, Vector2 pixel, List<SurfaceHit> hits)
    {
        hits.Clear();
        var (from, way) = camera.Ray(pixel);
        foreach (var shape in All.Value)
        {
            if ((camera.Mask >> shape.Object.Layer & 1) == 0 || shape.Meet(from, way) is not { } hit) continue;
            var at = hits.Count;
            while (at > 0 && hits[at - 1].Distance > hit.Distance) at--;
            hits.Insert(at, hit);
        }
    }

    private SurfaceHit? Meet(Vector3 from, Vector3 way)
    {
        if (!Matrix4x4.Invert(Transform.Matrix, out var own)) return null;
        Vector3 at = Vector3.Transform(from, own) - Middle, along = Vector3.TransformNormal(way, own), half = Size / 2;
        var (enter, leave, entered, left) = (float.MinValue, float.MaxValue, Vector3.Zero, Vector3.Zero);
        for (var axis = 0; axis < 3; axis++)
        {
            if (MathF.Abs(along[axis]) < 1e-9f)
            {
                if (MathF.Abs(at[axis]) > half[axis]) return null;
                continue;
            }

            var sign = MathF.Sign(along[axis]);
            var (near, far) = ((-sign * half[axis] - at[axis]) / along[axis], (sign * half[axis] - at[axis]) / along[axis]);
            var side = Vector3.Zero;
            side[axis] = -sign;
            if (near > enter) (enter, entered) = (near, side);
            if (far < leave) (leave, left) = (far, side);
        }

        var (distance, normal) = Inside ? (leave, left) : (enter, entered);
        if (enter > leave || distance <= 0) return null;
        return new(this, from + way * distance, Vector3.Normalize(Vector3.TransformNormal(normal, Transform.Matrix)), distance);
    }
}
