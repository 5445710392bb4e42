namespace Plinth.Utility;

/// <summary>
/// The Mersenne Twister MT19937. Both clients of an online fight draw from equal seeds and must get equal numbers,
/// so every constant and rounding here is binding.
/// </summary>
public sealed class MtRand
{
    private const int N = 624, M = 397;

    private readonly uint[] _state = new uint[N];
    private int _p;

    public MtRand(uint s = 5489)
    {
        _state[0] = s;
        for (var i = 1; i < N; i++) _state[i] = 1812433253 * (_state[i - 1] ^ _state[i - 1] >> 30) + (uint)i;
        GenState();
    }

    /// <summary>From 0 to 1, both included.</summary>
    public double TakeDouble() => RandomRanges.Real(TakeUInt32());

    /// <summary>A number below <paramref name="max"/>, which itself never comes.</summary>
    public int Range(int min, int max) => RandomRanges.Pick(TakeUInt32(), min, max);

    /// <summary>Both ends are included.</summary>
    public float Range(float min, float max) => RandomRanges.Pick(TakeUInt32(), min, max);

    public string DumpString() => string.Concat(_state.Select((word, i) => $"{word:X8}{(i % 8 == 7 ? '\n' : ' ')}"));

    internal uint TakeUInt32()
    {
        if (_p >= N) GenState();
        var y = _state[_p++];
        y ^= y >> 11;
        y ^= y << 7 & 0x9D2C5680;
        y ^= y << 15 & 0xEFC60000;
        return y ^ y >> 18;
    }

    private void GenState()
    {
        for (var k = 0; k < N; k++) _state[k] = _state[(k + M) % N] ^ Twiddle(_state[k], _state[(k + 1) % N]);
        _p = 0;
    }

    private static uint Twiddle(uint u, uint v) => (u & 0x80000000 | v & 0x7FFFFFFE) >> 1 ^ ((v & 1) == 0 ? 0 : 0x9908B0DF);
}
