using Sixfold.Shared;

namespace Sixfold.ContentBuild.Art;

/// <summary>Random numbers that are always the same for the same name.</summary>
public sealed class Dice(string name)
{
    private readonly Random _random = new((int)Stable.Hash(name));

    public float Next() => (float)_random.NextDouble();
    public float Between(float low, float high) => low + (high - low) * Next();
    /// <summary>A number around zero.</summary>
    public float Swing(float reach) => (Next() - .5f) * 2 * reach;
    public int Count(int low, int high) => _random.Next(low, high + 1);
    public bool Happens(float chance) => Next() < chance;
}
