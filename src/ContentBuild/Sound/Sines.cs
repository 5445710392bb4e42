namespace Sixfold.ContentBuild;

/// <summary>Sines from a table: songs are made of some hundred million of them.</summary>
public static class Sines
{
    private const int Size = 1 << 15;
    private static readonly float[] Table = [.. Enumerable.Range(0, Size).Select(i => MathF.Sin(MathF.Tau * i / Size))];

    /// <summary>One turn is 1; no negative values.</summary>
    public static float At(float turns) => Table[(int)(turns * Size) & (Size - 1)];
}

/// <summary>Repeatable noise: the same seed, the same grains.</summary>
public struct Grain(int seed)
{
    private uint _state = (uint)seed * 2654435761 + 1;

    /// <summary>-1 to 1.</summary>
    public float Next()
    {
        _state = _state * 1664525 + 1013904223;
        return (int)_state / (float)int.MaxValue;
    }
}
