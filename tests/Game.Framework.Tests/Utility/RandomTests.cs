/*
 * Holds the random generators to fixed sequences, since the same seed must give the same draws.
 * The Mersenne Twister is compared with known outputs, and its ranges and doubles must each use up
 * exactly one of them. RandomRanges is tested apart from any generator, by passing the extreme
 * outputs in directly.
 */
namespace Sixfold.Game.Framework.Tests;

public class RandomTests
{
    [Fact]
    public void Twister_gives_the_published_numbers()
    {
        var outputs = new MtRand();
        Assert.Equal<uint>([3499211612, 581869302, 3890346734], [outputs.TakeUInt32(), outputs.TakeUInt32(), outputs.TakeUInt32()]);
        var ranges = new MtRand(5489);
        // Ranges scale the outputs above: 3499211612 / 2^32 is about 0.8147, which over 10000
        // gives 8147.
        Assert.Equal<int>([8147, 1354, 9057], [ranges.Range(0, 10000), ranges.Range(0, 10000), ranges.Range(0, 10000)]);
        var far = new MtRand();
        for (var i = 1; i < 10000; i++) far.TakeDouble();
        Assert.Equal(4123659995, far.TakeUInt32()); // the 10,000th, as the C++ standard defines it
    }

    [Fact]
    public void Each_draw_takes_one_output()
    {
        MtRand a = new(7), b = new(7);
        (a.Range(7, 7), a.Range(0f, 1f), a.TakeDouble()).ToString();
        // Three raw outputs match the three draws above; even the empty range 7 to 7 uses one.
        for (var i = 0; i < 3; i++) b.TakeUInt32();
        Assert.Equal(a.DumpString(), b.DumpString());
        Assert.Equal(a.TakeUInt32(), b.TakeUInt32());
    }

    [Theory]
    [InlineData(0, 1, 0, 0)]
    [InlineData(7, 7, 7, 7)]
    [InlineData(10, 0, 1, 10)]
    [InlineData(-3, 3, -3, 2)]
    public void Whole_ranges(int min, int max, int lowest, int highest)
    {
        // The upper bound is excluded. A reversed range counts down from min, so 10 to 0 yields 10
        // to 1 and the largest output gives the lowest number.
        Assert.Equal((lowest, highest), (RandomRanges.Pick(min < max ? 0 : uint.MaxValue, min, max), RandomRanges.Pick(min < max ? uint.MaxValue : 0, min, max)));
        Assert.Equal(1.0, RandomRanges.Real(uint.MaxValue));
    }

    [Fact]
    public void XorShift_starts_from_its_seed()
    {
        var r = new XorShift(0);
        Assert.Equal<uint>([2438161521, 2438166107, 2438161521], [r.TakeUInt32(), r.TakeUInt32(), r.TakeUInt32()]);
    }
}
