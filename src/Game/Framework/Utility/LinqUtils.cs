namespace EngineCommon;

public static class LinqUtils
{
    public static IList<T> Swap<T>(this IList<T> list, int indexA, int indexB)
    {
        (list[indexA], list[indexB]) = (list[indexB], list[indexA]);
        return list;
    }

    /// <summary>Removes the last item that matches; without a condition the last one.</summary>
    public static void RemoveLastItem<T>(this List<T>? list, Predicate<T>? predicate = null)
    {
        if (list == null || list.Count == 0) return;
        var at = predicate == null ? list.Count - 1 : list.FindLastIndex(predicate);
        if (at >= 0) list.RemoveAt(at);
    }

    public static bool IsIndexValid<T>(this T[] array, int index) => index >= 0 && index < array.Length;
    public static T[] Append<T>(this T[] array, T item) => [.. array, item];
    public static T[] AppendRange<T>(this T[] array, T[] items) => [.. array, .. items];

    /// <summary>A random item of the list; the default if it is empty.</summary>
    public static T? Random<T>(this IReadOnlyList<T>? list) => list == null || list.Count == 0 ? default : Chance.Decide.Pick(list);

    /// <summary>How far along the list an item is: 0 for the first, below 1 for the last.</summary>
    public static float ProgressOf<T>(this IList<T> list, T currentItem) => (float)list.IndexOf(currentItem) / list.Count;

    /// <summary>Arrays with equal elements in the same order have the same code.</summary>
    public static int GetArrayHashCode<T>(this T[]? array) => ArrayEqualityComparer<T>.GetHashCode(array);
}
