namespace Sixfold.LocalServer;

/// <summary>Drawing by weight.</summary>
internal static class Draws
{
    public static T Draw<T>(this Random chance, IEnumerable<T> from, Func<T, int> weight)
    {
        var all = from.ToArray();
        var at = chance.Next(Math.Max(all.Sum(weight), 1));
        return Array.Find(all, one => (at -= weight(one)) < 0) ?? all[^1];
    }
}
