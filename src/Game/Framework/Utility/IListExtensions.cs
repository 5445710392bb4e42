/// <summary>Element access that returns the default beyond the ends, where <see cref="MathHelper"/> clamps.</summary>
public static class IArrayExtensions
{
    public static int GetCount<T>(this T[]? array) => array?.Length ?? 0;
    public static bool IsEmpty<T>(this T[] array) => array.Length == 0;
    public static T? SafeGetElementAt<T>(this T[]? array, int index) => index >= 0 && index < array.GetCount() ? array![index] : default;
}

public static class IListExtensions
{
    public static bool IsEmpty<T>(this List<T> list) => list.Count == 0;
    public static T? SafeGetElementAt<T>(this List<T>? list, int index) => list != null && index >= 0 && index < list.Count ? list[index] : default;

    /// <summary>The default for an empty list.</summary>
    public static T? First<T>(this List<T> list) => list.SafeGetElementAt(0);
    public static T? Last<T>(this List<T> list) => list.SafeGetElementAt(list.Count - 1);

    public static void RemoveFirst<T>(this List<T> list)
    {
        if (list.Count > 0) list.RemoveAt(0);
    }

    public static void RemoveLast<T>(this List<T> list)
    {
        if (list.Count > 0) list.RemoveAt(list.Count - 1);
    }
}
