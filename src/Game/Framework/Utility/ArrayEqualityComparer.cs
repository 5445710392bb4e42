namespace EngineCommon;

/// <summary>Arrays are equal when their elements are, pair by pair.</summary>
public sealed class ArrayEqualityComparer<T> : IEqualityComparer<T[]>
{
    private static readonly EqualityComparer<T> Items = EqualityComparer<T>.Default;

    public static bool Equals(T[]? first, T[]? second) => first == second || (first != null && second != null && first.SequenceEqual(second, Items));

    public static int GetHashCode(T[]? array) => array?.Aggregate(17, (hash, item) => unchecked(hash * 31 + (item == null ? 0 : Items.GetHashCode(item)))) ?? 0;

    bool IEqualityComparer<T[]>.Equals(T[]? first, T[]? second) => Equals(first, second);
    int IEqualityComparer<T[]>.GetHashCode(T[] array) => GetHashCode(array);
}
