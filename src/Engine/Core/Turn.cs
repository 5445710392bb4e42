namespace Sixfold.Engine;

/// <summary>Angles in degrees, turned about z, then x, then y. (90, 0, 0) lies face up; bearing 90 is +x.</summary>
public static class Turn
{
    private const float Rad = MathF.PI / 180;

    public static Quaternion FromAngles(Vector3 a) => Quaternion.CreateFromYawPitchRoll(a.Y * Rad, a.X * Rad, a.Z * Rad);

    public static Quaternion Towards(Vector3 way, Vector3 up)
    {
        way = Vector3.Normalize(way);
        var right = Vector3.Cross(up, way);
        if (right.LengthSquared() < 1e-10f) right = Vector3.Cross(MathF.Abs(way.Y) > 0.9f ? Vector3.UnitZ : Vector3.UnitY, way);
        right = Vector3.Normalize(right);
        var top = Vector3.Cross(way, right);
        return Quaternion.CreateFromRotationMatrix(new(
            right.X, right.Y, right.Z, 0,
            top.X, top.Y, top.Z, 0,
            way.X, way.Y, way.Z, 0,
            0, 0, 0, 1));
    }

    /// <summary>Each angle lies in 0 to 360.</summary>
    public static Vector3 ToAngles(Quaternion q)
    {
        var sin = Math.Clamp(2 * (q.W * q.X - q.Y * q.Z), -1, 1);
        if (MathF.Abs(sin) > 0.99999f)
            return Wrap(new(MathF.CopySign(90, sin), 2 * MathF.Atan2(q.Y, q.W) / Rad, 0));
        return Wrap(new(
            MathF.Asin(sin) / Rad,
            MathF.Atan2(2 * (q.W * q.Y + q.X * q.Z), 1 - 2 * (q.X * q.X + q.Y * q.Y)) / Rad,
            MathF.Atan2(2 * (q.W * q.Z + q.X * q.Y), 1 - 2 * (q.X * q.X + q.Z * q.Z)) / Rad));
    }

    private static Vector3 Wrap(Vector3 a) => new(Positive(a.X), Positive(a.Y), Positive(a.Z));
    private static float Positive(float a) => a < -0.0001f ? a + 360 : MathF.Max(a, 0);
}
