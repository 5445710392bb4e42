namespace Plinth.Process;

/// <summary>
/// Keeps records for all rows and objects for the visible ones. The pool holds the rows' template under the name of <typeparamref name="TEntity"/>.
/// A new list takes three small classes; copy <c>DeckSelectViewer</c>.
/// </summary>
public abstract class RowViewer<TRecord, TEntity> : Component, ICircularViewer<TRecord, TEntity>
    where TRecord : RowRecord<TEntity> where TEntity : RowEntity<TEntity, TRecord>
{
    private readonly List<TRecord> _records = [];

    [Scene] public ScrollArea? ScrollRect;
    [Scene] public ObjectPool? ObjectPool;

    /// <summary>The rows that have objects; -1 = none.</summary>
    public int HeadIndex { get; private set; } = -1;
    public int TailIndex { get; private set; } = -1;
    public bool Dirty { get; private set; } = true;

    public IReadOnlyList<TRecord> Records => _records;
    public virtual bool IsVertical => true;
    public bool IsHorizontal => !IsVertical;
    /// <summary>The distance from one row to the next.</summary>
    protected virtual float Pitch => 100;
    /// <summary>How many records are side by side.</summary>
    protected virtual int Columns => 1;

    private Transform Content => ScrollRect!.Content!;
    private float Scrolled => IsVertical ? Content.AnchoredPosition.Y : -Content.AnchoredPosition.X;
    private float Window => IsVertical ? ScrollRect!.Transform.Size.Y : ScrollRect!.Transform.Size.X;

    public void AppendRecord(TRecord record) => InsertRecord(record, _records.Count);

    public void InsertRecord(TRecord record, int index)
    {
        _records.Insert(index, record);
        Dirty = true;
    }

    public void RemoveRecord(TRecord record)
    {
        if (!_records.Remove(record)) return;
        Dirty = true;
        Release(record);
    }

    public void ClearRecords()
    {
        foreach (var record in _records.ToArray()) RemoveRecord(record);
        HeadIndex = TailIndex = -1;
    }

    public void Sort() => Dirty = true;
    public TRecord? GetRecordAt(int index) => index >= 0 && index < _records.Count ? _records[index] : null;
    public int GetHeadIndex() => Columns * Math.Max(0, (int)MathF.Floor(Scrolled / Pitch));
    public int GetTailIndex() => Math.Min(_records.Count - 1, Columns * Math.Max(0, (int)MathF.Ceiling((Scrolled + Window) / Pitch)) + Columns - 1);
    public abstract void OnEntitySelected(TEntity entity);

    /// <summary>Lays out records of this width, row by row from the top.</summary>
    protected void SetRecords(IEnumerable<TRecord> records, float width)
    {
        ClearRecords();
        foreach (var record in records)
        {
            record.SetRect(new(width * (_records.Count % Columns), Pitch * (_records.Count / Columns), width, Pitch));
            AppendRecord(record);
        }

        Content.Resize(Content.Size.X, Pitch * ((_records.Count + Columns - 1) / Columns));
    }

    public void Tick()
    {
        var (head, tail) = (GetHeadIndex(), GetTailIndex());
        if (!Dirty && (head, tail) == (HeadIndex, TailIndex)) return;
        Dirty = false;
        for (var i = HeadIndex; i >= 0 && i <= TailIndex; i++)
            if ((i < head || i > tail) && GetRecordAt(i) is { } gone) Release(gone);
        for (var i = head; i <= tail; i++)
            if (_records[i].Entity == null) Show(_records[i]);
        (HeadIndex, TailIndex) = (head, tail);
    }

    private void Show(TRecord record)
    {
        var entity = ObjectPool?.NewObjectAsComponent<TEntity>(typeof(TEntity).Name);
        if (entity == null) return;
        GameHelper.SetActive(entity, true);
        record.AttachEntity(entity);
        entity.Setup([record, Content]);
        entity.OnSelectedCallback = OnEntitySelected;
    }

    private void Release(TRecord record)
    {
        var entity = record.Entity;
        if (entity == null) return;
        record.DetachEntity();
        ObjectPool?.DelObject(entity.Object);
    }
}
