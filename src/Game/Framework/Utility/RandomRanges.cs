namespace Plinth.Utility;

/// <summary>Turns one 32-bit output into a number within a range, rounding in exactly this order.</summary>
internal static class RandomRanges
{
    private const double ToReal = 1.0 / uint.MaxValue, ToPart = 1.0 / (1L << 32);

    public static double Real(uint u) => u * ToReal;

    public static int Pick(uint u, int min, int max) => unchecked(min + (int)(u * ToPart * (max - min)));

    public static float Pick(uint u, float min, float max) => (float)(Real(u) * (max - min)) + min;
}
