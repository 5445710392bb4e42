namespace Client.Scenes.Fight;

/// <summary>The side's own generator: equal seeds and counts give both clients equal libraries.</summary>
public sealed partial class PlayerContext
{
    /// <summary>More draws than a thousand fights need. A damaged file must not keep the program busy.</summary>
    private const int MaxDrawn = 1_000_000;

    private MtRand? _randGenerator;

    public uint RandSeed { get; private set; }
    /// <summary>Seed and count are the generator's whole position.</summary>
    public int SendRandCount { get; private set; }

    /// <summary><paramref name="max"/> is excluded.</summary>
    public int Random(int min, int max)
    {
        var value = RandGenerator.Range(min, max);
        SendRandCount++;
        return value;
    }

    public float Random(float min, float max)
    {
        var value = RandGenerator.Range(min, max);
        SendRandCount++;
        return value;
    }

    /// <summary>Made at the first draw: most copies of a side draw nothing.</summary>
    private MtRand RandGenerator
    {
        get
        {
            if (_randGenerator != null) return _randGenerator;
            _randGenerator = new(RandSeed);
            for (var i = 0; i < SendRandCount; i++) _randGenerator.Range(0f, 1f);
            return _randGenerator;
        }
    }

    /// <summary>Puts the generator where it was after that many draws.</summary>
    private void SeedRandom(uint seed, int drawn)
    {
        if (drawn is < 0 or > MaxDrawn) throw new InvalidDataException($"Fight data is damaged: {drawn} random numbers drawn");
        (RandSeed, SendRandCount, _randGenerator) = (seed, drawn, null);
    }
}
