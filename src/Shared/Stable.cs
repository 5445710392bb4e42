namespace Sixfold.Shared;

/// <summary>Sorting and hashing that give the same answer on every machine and in every process.</summary>
public static class Stable
{
    /// <summary>Sorts in place; equal entries keep their order.</summary>
    public static void Sort<T>(IList<T> list, Comparison<T> compare)
    {
        // Many lists have only grown at their end, and are already in order.
        var ordered = 1;
        while (ordered < list.Count && compare(list[ordered - 1], list[ordered]) <= 0) ordered++;
        if (ordered >= list.Count) return;
        var sorted = list.Order(Comparer<T>.Create(compare)).ToArray();
        for (var i = 0; i < sorted.Length; i++) list[i] = sorted[i];
    }

    public static void Sort<T>(IList<T> list) where T : IComparable<T> => Sort(list, static (a, b) => a.CompareTo(b));

    public static void Sort<T, TKey>(IList<T> list, Func<T, TKey> key) where TKey : IComparable<TKey> => Sort(list, (a, b) => key(a).CompareTo(key(b)));

    /// <summary>FNV-1a over the text's characters.</summary>
    public static uint Hash(string text)
    {
        var hash = 2166136261u;
        foreach (var c in text) hash = (hash ^ c) * 16777619;
        return hash;
    }
}
