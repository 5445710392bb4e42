namespace Client.Scenes.Fight;

/// <summary>Counts or maxima by key, in the order in which the keys were added.</summary>
public sealed class IntTable : IFormed
{
    private IntPair[] _list = [];

    public IReadOnlyList<IntPair> GetList() => _list;
    public int GetCount(int key) => Find(key)?.Value ?? 0;
    /// <summary>The sum of all keys from this one up.</summary>
    public int GetCountKeyAndOver(int key) => _list.Where(pair => pair.Key >= key).Sum(pair => pair.Value);

    public void IncValues(int key)
    {
        if (Find(key) is { } pair) pair.Value++;
        else Add(key, 1);
    }

    /// <summary>Keeps the greater value.</summary>
    public void TrySetMaxValue(int key, int value)
    {
        if (Find(key) is { } pair) pair.Value = Math.Max(pair.Value, value);
        else Add(key, value);
    }

    public void Fields(IForm f) => f.Records("list", ref _list);

    private IntPair? Find(int key) => Array.Find(_list, pair => pair.Key == key);
    private void Add(int key, int value) => _list = [.. _list, new() { Key = key, Value = value }];

    public sealed class IntPair : IFormed
    {
        public int Key, Value;

        public void Fields(IForm f)
        {
            f.Int("Key", ref Key);
            f.Int("Value", ref Value);
        }
    }
}

/// <summary>The same by two keys.</summary>
public sealed class IntTableInIntTable
{
    private readonly Dictionary<int, IntTable> _tables = [];

    public void IncValue(int key, int valueKey) => TableOf(key).IncValues(valueKey);
    public void TrySetMaxValue(int key, int valueKey, int value) => TableOf(key).TrySetMaxValue(valueKey, value);

    public int GetCount(int key, int valueKey) => _tables.GetValueOrDefault(key)?.GetCount(valueKey) ?? 0;
    /// <summary>For one first key, the sum of all second keys from this one up.</summary>
    public int GetCountByValueKeyAndOver(int key, int valueKey) => _tables.GetValueOrDefault(key)?.GetCountKeyAndOver(valueKey) ?? 0;

    private IntTable TableOf(int key) => _tables.TryGetValue(key, out var table) ? table : _tables[key] = new();
}
