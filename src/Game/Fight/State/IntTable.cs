namespace Client.Scenes.Fight;

/// <summary>Counts by key, in the order in which the keys came.</summary>
public sealed class IntTable : IFormed
{
    private IntPair[] _list = [];

    public IReadOnlyList<IntPair> GetList() => _list;
    public int GetCount(int key) => Find(key)?.Value ?? 0;
    /// <summary>Of all keys from this one up.</summary>
    public int GetCountKeyAndOver(int key) => _list.Where(pair => pair.Key >= key).Sum(pair => pair.Value);

    public void IncValues(int key)
    {
        if (Find(key) is { } pair) pair.Value++;
        else _list = [.. _list, new() { Key = key, Value = 1 }];
    }

    public void Fields(IForm f) => f.Records("list", ref _list);

    private IntPair? Find(int key) => Array.Find(_list, pair => pair.Key == key);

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
