namespace EngineCommon;

/// <summary>Items are equal when one of their properties is.</summary>
public sealed class GeneralPropertyComparer<T, TKey>(Func<T, TKey> property, IEqualityComparer<TKey>? propertyComparer = null) : IEqualityComparer<T>
{
    private readonly IEqualityComparer<TKey> _comparer = propertyComparer ?? EqualityComparer<TKey>.Default;

    public bool Equals(T? first, T? second) => _comparer.Equals(property(first!), property(second!));
    public int GetHashCode(T item) => property(item) is { } value ? _comparer.GetHashCode(value) : 0;
}
