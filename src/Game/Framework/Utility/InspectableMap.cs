namespace Plinth.Foundation;

/// <summary>One pair of a map that a layout fills.</summary>
public class InspectableKvp<TKey, TValue>
{
    public TKey Key = default!;
    public TValue Value = default!;
}

/// <summary>
/// A keyed collection that is stored as a list of pairs. Look-ups go through a dictionary that is built from the list on first use,
/// and again after a change. Of several pairs with one key the first counts.
/// </summary>
public class InspectableMap<TKey, TValue, TPair> : IKeyed
    where TKey : notnull, IComparable<TKey>
    where TPair : InspectableKvp<TKey, TValue>, new()
{
    [Scene] private readonly List<TPair> _list = [];
    private Dictionary<TKey, TValue>? _dict;

    public bool Dirty { get; private set; }
    /// <summary>The number of keys as of the last look-up: asking for it builds nothing.</summary>
    public int Count => _dict?.Count ?? 0;
    /// <summary>The default for a missing key.</summary>
    public virtual TValue? this[TKey key] => GetValue(key);

    Type IKeyed.ValueType => typeof(TValue);

    void IKeyed.Set(string key, object value)
    {
        var pair = _list.Find(p => p.Key.ToString() == key);
        if (pair == null) _list.Add(pair = new() { Key = (TKey)Convert.ChangeType(key, typeof(TKey)) });
        pair.Value = (TValue)value;
        Dirty = true;
    }

    /// <summary>The pairs themselves: call <see cref="Sync"/> after changing them.</summary>
    public List<TPair> GetList() => _list;

    public Dictionary<TKey, TValue> GetDictionary()
    {
        if (_dict == null || Dirty) Sync();
        return _dict!;
    }

    public bool ContainsKey(TKey key) => GetDictionary().ContainsKey(key);
    public TValue? GetValue(TKey key) => GetDictionary().GetValueOrDefault(key);
    public bool TryGetValue(TKey key, out TValue? value) => GetDictionary().TryGetValue(key, out value);

    public bool Add(TKey key, TValue value, bool sync = false) => Add(new() { Key = key, Value = value }, sync);

    /// <summary>False when the key is there already. Without <paramref name="sync"/> the next look-up rebuilds the dictionary.</summary>
    public bool Add(TPair pair, bool sync = false)
    {
        if (_list.Exists(p => Same(p, pair.Key))) return false;
        _list.Add(pair);
        if (sync && !Dirty && _dict?.TryAdd(pair.Key, pair.Value) == true) return true;
        Dirty = true;
        if (sync) Sync();
        return true;
    }

    public void SetValue(TKey key, TValue value)
    {
        var known = GetDictionary();
        if (!known.ContainsKey(key))
        {
            Add(key, value, true);
            return;
        }

        known[key] = value;
        _list.Find(p => Same(p, key))!.Value = value;
    }

    /// <summary>Removes every pair of that key.</summary>
    public bool Remove(TKey key, bool sync = false)
    {
        if (!ContainsKey(key)) return false;
        _list.RemoveAll(p => Same(p, key));
        if (sync) _dict!.Remove(key);
        else Dirty = true;
        return true;
    }

    public void Clear()
    {
        _list.Clear();
        _dict?.Clear();
    }

    public void ClearDictionary() => _dict = null;

    public void Sync()
    {
        _dict ??= [];
        _dict.Clear();
        foreach (var pair in _list) _dict.TryAdd(pair.Key, pair.Value);
        Dirty = false;
    }

    /// <summary>Builds the list again from the dictionary.</summary>
    public void Reimport()
    {
        _list.Clear();
        foreach (var (key, value) in _dict ?? []) Add(key, value);
    }

    private static bool Same(TPair pair, TKey key) => pair.Key.CompareTo(key) == 0;
}
