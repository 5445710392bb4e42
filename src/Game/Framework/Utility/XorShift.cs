namespace Plinth.Utility;

/// <summary>Marsaglia's xorshift128: small and fast, for what needn't agree between two clients.</summary>
public sealed class XorShift
{
    private uint _x, _y, _z, _w;

    public XorShift() : this((ulong)Clock.Now.Ticks) { }

    public XorShift(ulong seed) => SetSeed(seed);

    public void SetSeed(ulong seed)
    {
        _x = 521288629;
        _y = (uint)(seed >> 32);
        _z = (uint)seed;
        _w = _z ^ _x;
    }

    public uint TakeUInt32()
    {
        var t = _x ^ _x << 11;
        (_x, _y, _z) = (_y, _z, _w);
        return _w = _w ^ _w >> 19 ^ t ^ t >> 8;
    }

    public double TakeDouble() => RandomRanges.Real(TakeUInt32());
    public int Range(int min, int max) => RandomRanges.Pick(TakeUInt32(), min, max);
    public float Range(float min, float max) => RandomRanges.Pick(TakeUInt32(), min, max);
}
