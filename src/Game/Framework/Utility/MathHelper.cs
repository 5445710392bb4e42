namespace Plinth.Utility;

/// <summary>Ranges, powers and angles in degrees.</summary>
public static class MathHelper
{
    private static readonly int[] PowTable =
    [
        -1000000000, -100000000, -10000000, -1000000, -100000, -10000, -1000, -100, -10,
        1, 10, 100, 1000, 10000, 100000, 1000000, 10000000, 100000000, 1000000000,
    ];

    /// <summary>Clamps the index. The extension methods of the same name return the default instead.</summary>
    public static T? SafeGetElementAt<T>(IReadOnlyList<T>? list, int index) => list == null ? default : list[Math.Clamp(index, 0, Math.Max(0, list.Count - 1))];
    public static T SafeGetElementAt<T>(IReadOnlyList<T>? list, int index, T defaultValue) =>
        list != null && InRange(index, 0, list.Count) ? list[index] : defaultValue;

    public static void SafeSetElementAt<T>(IList<T>? list, int index, T value)
    {
        if (list != null && InRange(index, 0, list.Count)) list[index] = value;
    }

    public static void Swap<T>(ref T a, ref T b) => (a, b) = (b, a);

    /// <summary>The upper end isn't part of the range.</summary>
    public static bool InRange(int n, int a, int b) => a <= n && n < b;

    /// <summary>The upper end is part of the range.</summary>
    public static bool InRange(float n, float a, float b) => a <= n && n <= b;

    public static int CompareTo<T>(T a, T b) where T : IComparable<T> => a.CompareTo(b);

    /// <summary>Negative exponents give the negated power, not a fraction.</summary>
    public static int Pow10(int n) => PowTable[Math.Clamp(n + 9, 0, PowTable.Length - 1)];

    public static float GenRand(float min, float max) => Chance.Decide.Float(min, max);
    public static int GenRand(int min, int max) => Chance.Decide.Int(min, max);

    /// <summary>Takes the shortest way round on each axis.</summary>
    public static Vector3 LerpAngle(Vector3 r0, Vector3 r1, float t)
    {
        t = Math.Clamp(t, 0, 1);
        return r0 + t * new Vector3(DeltaDegrees(r0.X, r1.X), DeltaDegrees(r0.Y, r1.Y), DeltaDegrees(r0.Z, r1.Z));
    }

    public static float NormalizedDegrees(float value)
    {
        if (value is >= 0 and < 360) return value;
        value %= 360;
        return value < 0 ? value + 360 : value;
    }

    /// <summary>The shortest way from one to the other: above -180, up to 180.</summary>
    public static float DeltaDegrees(float deg0, float deg1)
    {
        var d = deg1 - deg0;
        d -= 360 * MathF.Floor(d / 360);
        return d > 180 ? d - 360 : d;
    }

    /// <summary>Returns the step, not the new angle.</summary>
    public static float MoveTowardsDegrees(float deg0, float deg1, float maxDelta)
    {
        var d = DeltaDegrees(deg0, deg1);
        return MathF.Abs(d) <= maxDelta ? d : MathF.CopySign(maxDelta, d);
    }

    /// <summary>The bearing of p1 from p0, seen from above: 0 = +z, 90 = +x.</summary>
    public static float VectorToDegrees(Vector3 p0, Vector3 p1) => NormalizedDegrees(90 - MathF.Atan2(p1.Z - p0.Z, p1.X - p0.X) * 57.29578f);
}
