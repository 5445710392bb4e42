namespace Sixfold.LocalServer;

/// <summary>Draws by weight, and draws that come out the same on every machine.</summary>
internal static class Draws
{
    public static T Draw<T>(this Random chance, IEnumerable<T> from, Func<T, int> weight)
    {
        var all = from.ToArray();
        var at = chance.Next(Math.Max(all.Sum(weight), 1));
        return Array.Find(all, one => (at -= weight(one)) < 0) ?? all[^1];
    }

    /// <summary>
    /// A generator that depends on two numbers alone. Numbers in a row make poor seeds: what they draw is a pattern,
    /// and the same names would always follow each other.
    /// </summary>
    public static Random Fixed(long number, long thing = 0) => new(Mixed(number, thing));

    /// <summary>Mixes two numbers into one that looks random but never changes. With a mere sum, numbers a dozen apart would choose alike.</summary>
    public static int Mixed(long number, long thing)
    {
        var mixed = unchecked((uint)number * 0x9E3779B1 + (uint)thing * 0x85EBCA77);
        mixed = unchecked((mixed ^ mixed >> 15) * 0x2C1B3C6D);
        return (int)((mixed ^ mixed >> 13) >> 1);
    }
}
