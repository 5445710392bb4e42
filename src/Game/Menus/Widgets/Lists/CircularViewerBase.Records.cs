namespace Client.Scenes.Menus;

/// <summary>The records and their places.</summary>
public abstract partial class CircularViewerBase
{
    /// <summary>The records in display order. A screen that reorders them itself has to call <see cref="ResetEntityPosition"/>.</summary>
    public List<CircularRecordMenu> Records { get; } = [];
    IReadOnlyList<CircularRecordMenu> ICircularViewer<CircularRecordMenu, CircularEntityMenu>.Records => Records;

    public CircularRecordMenu? GetRecordAt(int index) => index >= 0 && index < Records.Count ? Records[index] : null;
    public List<T>? GetRecords<T>() => Records as List<T>;

    /// <summary>Replaces the whole list and lays it out.</summary>
    public virtual void SetRecords(IEnumerable<CircularRecordMenu> records)
    {
        var all = records.ToArray();
        ClearRecords();
        SetRectOfRecords(all);
        AppendRecords(all);
    }

    /// <summary>Keeps the scroll position, whatever is done to the records.</summary>
    public void KeepPlace(Action change)
    {
        var place = Scrolled;
        change();
        Stand(place);
    }

    /// <summary>Scrolls just far enough to show this record whole.</summary>
    public void Reveal(CircularRecordMenu record) =>
        Stand(Math.Clamp(Scrolled, Start(record) + MathF.Min(0, Length(record.Rect.Size) - Length(Viewport.Size)), Start(record)));

    /// <summary>Appends a record without a place: <see cref="AppendRecordAndSetRect"/> also lays it out.</summary>
    public void AppendRecord(CircularRecordMenu record) => InsertRecord(record, Records.Count);

    public void AppendRecords(IEnumerable<CircularRecordMenu> records)
    {
        Records.AddRange(records);
        Dirty = true;
    }

    public void AppendRecordAndSetRect(CircularRecordMenu record) => AppendRecordsAndSetRect([record]);

    /// <summary>Appends and lays out results that come page by page.</summary>
    public void AppendRecordsAndSetRect(IEnumerable<CircularRecordMenu> records)
    {
        AppendRecords(records);
        SetRectOfRecords(Records);
        foreach (var record in Records) record.Entity?.Place(record.Rect, Content);
    }

    public void InsertRecord(CircularRecordMenu record, int index)
    {
        Records.Insert(index, record);
        Dirty = true;
    }

    public void RemoveRecord(CircularRecordMenu record)
    {
        if (!Records.Remove(record)) return;
        Dirty = true;
        Release(record);
    }

    public void ClearRecords()
    {
        foreach (var record in Records) Release(record);
        Records.Clear();
        Dirty = true;
        (HeadIndex, TailIndex) = (-1, -1);
        Stretch(0);
        MoveToStart();
    }

    /// <summary>Shows the records in another order, or with a few more or fewer: rows that stay in sight glide to their new places.</summary>
    public void Rearrange(IEnumerable<CircularRecordMenu> records)
    {
        var all = records.ToArray();
        var places = all.Select(record => record.Entity).OfType<CircularEntityMenu>().ToDictionary(entity => entity, entity => entity.Transform.LocalPosition);
        foreach (var gone in Records.Except(all).ToArray()) RemoveRecord(gone);
        Records.Clear();
        AppendRecordsAndSetRect(all);
        foreach (var (entity, place) in places) entity.GlideFrom(place);
    }

    /// <summary>A new layout after records were inserted, removed or reordered.</summary>
    public virtual void ResetEntityPosition() => SetRecords(Records);

    public void Sort() => Dirty = true;
    public void SetDirty() => Dirty = true;

    /// <summary>The list returns to its start with the next tick.</summary>
    public void ApplyResetContent() => ShouldResetContent = true;

    /// <summary>Places the records end to end, in the size of their templates.</summary>
    protected virtual void SetRectOfRecords(IReadOnlyList<CircularRecordMenu> records)
    {
        var sum = 0f;
        foreach (var record in records)
        {
            var size = SizeOf(record);
            record.SetRect(IsVertical ? new(0, -sum, size.X, size.Y) : new(sum, 0, size.X, size.Y));
            sum += IsVertical ? size.Y : size.X;
        }

        Stretch(sum);
    }

    /// <summary>A row's size, known before there is a copy. A row that stretches is as large as the window.</summary>
    protected Vector2 SizeOf(CircularRecordMenu record)
    {
        var template = ObjectPool?.GetPrefab(record.PrefabKey)?.Transform;
        if (template == null) return Vector2.Zero;
        return template.Parent == null ? (template.AnchorMax - template.AnchorMin) * Viewport.Size + template.SizeDelta : template.Size;
    }

    private void Stand(float place)
    {
        place = Math.Clamp(place, 0, MathF.Max(0, Length(Content.Size) - Length(Viewport.Size)));
        MoveToStart();
        Content.AnchoredPosition += IsVertical ? new Vector3(0, place, 0) : new(-place, 0, 0);
    }

    private float Length(Vector2 size) => IsVertical ? size.Y : size.X;

    /// <summary>Gives the content this length. Its width is up to the layout.</summary>
    protected void Stretch(float length)
    {
        if (IsVertical) Content.Resize(Content.Size.X, length);
        else Content.Resize(length, Content.Size.Y);
    }

    /// <summary>Moves the content back to its start. Nothing that was still moving it may carry it away again.</summary>
    protected virtual void MoveToStart() => Content.AnchoredPosition = new(0, 0, Content.AnchoredPosition.Z);
}
