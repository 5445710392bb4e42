using System.Collections;

namespace Sixfold.Shared;

/// <summary>A row of a table. Its public fields are the columns, in the order in which they're packed, the id first.</summary>
public abstract class MasterRecord<TKey>
{
    public TKey Id;
}

public abstract class MasterTable
{
    /// <summary>The name under which a table is packed and filed.</summary>
    public string PackedName => NameOf(GetType());

    public abstract Type RecordType { get; }
    public abstract IList Rows { get; }

    public static string NameOf(Type table) => table.Name.ToLowerInvariant();
}

/// <summary>Rows in stored order, and an index by id in which the first of equal ids wins.</summary>
public abstract class MasterTable<TKey, TRecord> : MasterTable
    where TKey : notnull, IComparable<TKey>
    where TRecord : MasterRecord<TKey>, new()
{
    private Dictionary<TKey, TRecord>? _map;

    public List<TRecord> Records { get; } = [];
    public int Count => Records.Count;
    public Dictionary<TKey, TRecord> Map => _map ??= BuildMap();
    public TRecord? this[TKey id] => Map.GetValueOrDefault(id);

    public override Type RecordType => typeof(TRecord);
    public override IList Rows => Records;

    public void Sort() => Stable.Sort(Records, static row => row.Id);

    /// <summary>Adds rows after the others; the index includes them even after the first look-up.</summary>
    public void Append(IEnumerable<TRecord> rows)
    {
        Records.AddRange(rows);
        _map = null;
    }

    private Dictionary<TKey, TRecord> BuildMap()
    {
        var map = new Dictionary<TKey, TRecord>(Records.Count);
        foreach (var row in Records) map.TryAdd(row.Id, row);
        return map;
    }
}
