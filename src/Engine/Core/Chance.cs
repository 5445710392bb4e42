namespace Sixfold.Engine;

/// <summary>
/// Two seeded streams. Only <see cref="Decide"/> may change what happens in a fight;
/// voices, shake, blinking, tips and particles draw from <see cref="Show"/>, so that looks never change a result.
/// </summary>
public static class Chance
{
    private static bool _fixed;

    public static ChanceStream Decide { get; } = new();
    public static ChanceStream Show { get; } = new();

    internal static void Begin(uint? seed)
    {
        _fixed = seed != null;
        Decide.Reset(seed ?? 1);
        Show.Reset((seed ?? 1) ^ 0x5eed);
    }

    /// <summary>Restarts both streams, unless the host fixed the seed: such a run must repeat exactly.</summary>
    public static void Seed(uint seed)
    {
        if (_fixed) return;
        Decide.Reset(seed);
        Show.Reset(seed ^ 0x5eed);
    }
}

/// <summary>A small fast generator whose whole position is one number.</summary>
public sealed class ChanceStream
{
    private ulong _state;

    public ChanceStream() => Reset(1);

    /// <summary>Restarts the stream. Tests use it to repeat a fight from the middle.</summary>
    public void Reset(uint seed) => _state = seed;

    /// <summary>A number between two ends, both included.</summary>
    public float Float(float min = 0, float max = 1) => min + (max - min) * (Next() >> 8) / 0xffffff;

    /// <summary>A number below <paramref name="max"/>; <paramref name="min"/> if there is nothing between them.</summary>
    public int Int(int min, int max) => max <= min ? min : min + (int)((ulong)Next() * (ulong)((long)max - min) >> 32);

    public T Pick<T>(IReadOnlyList<T> from) => from[Int(0, from.Count)];

    private uint Next()
    {
        var z = _state += 0x9e3779b97f4a7c15;
        z = (z ^ z >> 30) * 0xbf58476d1ce4e5b9;
        z = (z ^ z >> 27) * 0x94d049bb133111eb;
        return (uint)((z ^ z >> 31) >> 32);
    }
}
