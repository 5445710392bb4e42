namespace Client.Scenes.Menus;

/// <summary>
/// A list of any length in which only the rows in sight are objects. Once a frame, its screen first reads the selection and ticks the list last.
/// How the family fits together: README.md.
/// </summary>
public abstract partial class CircularViewerBase : Component, ICircularViewer<CircularRecordMenu, CircularEntityMenu>
{
    private readonly HashSet<string> _missing = [];
    private Action<CircularEntityMenu>? _select;

    /// <summary>Holds the rows' templates, by <see cref="CircularRecordMenu.PrefabKey"/>.</summary>
    [Scene] public ObjectPool? ObjectPool;
    /// <summary>The end of the list has come into sight. May be raised several times in one frame.</summary>
    [Scene] public ControlEvent OnTailShow { get; private set; } = new();

    /// <summary>The record that was tapped since the last tick; -1: none.</summary>
    public int SelectedIndex { get; set; } = -1;
    /// <summary>The first and last row that may have objects; -1 before the first layout.</summary>
    public int HeadIndex { get; private set; } = -1;
    public int TailIndex { get; private set; } = -1;
    public bool Dirty { get; private set; } = true;
    public bool ShouldResetContent { get; private set; }

    public abstract Transform RectTransform { get; }
    public abstract Transform Content { get; }
    public abstract Transform Viewport { get; }
    public abstract bool IsVertical { get; }
    public abstract bool IsHorizontal { get; }

    protected abstract void ResetEventValue();
    public abstract void OnEntitySelected(CircularEntityMenu entity);

    /// <summary>How far the content has moved from its start; 0 if it has been pulled back past it.</summary>
    protected float Scrolled => MathF.Max(0, IsVertical ? Content.AnchoredPosition.Y : -Content.AnchoredPosition.X);

    public virtual void Tick()
    {
        if (IsVertical == IsHorizontal) return;
        ResetEventValue();
        var (head, tail) = (GetHeadIndex(), GetTailIndex());
        Dirty |= (head, tail) != (HeadIndex, TailIndex);
        if (ShouldResetContent)
        {
            ShouldResetContent = Content.AnchoredPosition is not { X: 0, Y: 0 };
            MoveToStart();
        }

        TickEntities(head, tail);
        if (Dirty) ShowRows(head, tail);
    }

    /// <summary>Rows that changed after the screen's tick still get into the same picture: otherwise the list would flicker.</summary>
    protected override void OnLate()
    {
        if (Dirty && HeadIndex < 0 && Records.Count > 0 && IsVertical != IsHorizontal) ShowRows(GetHeadIndex(), GetTailIndex());
    }

    private void ShowRows(int head, int tail)
    {
        Dirty = false;
        HideEntities(head, tail);
        ShowEntities(head, tail);
        if (HeadIndex < 0) KeepSpare(tail + 1);
        (HeadIndex, TailIndex) = (head, tail);
    }

    /// <summary>Between two rows a list shows more of them than at rest. The extra ones are made at the beginning, not during a fling.</summary>
    private void KeepSpare(int row)
    {
        var spare = Records.Skip(row * PerRow).Take(SpareRows * PerRow)
            .Select(record => ObjectPool?.NewObject(record.PrefabKey)).OfType<SceneObject>().ToArray();
        for (var i = 0; i < spare.Length; i++)
        {
            GameHelper.SetParentAndResetSRT(spare[i].Transform, Content);
            // The pool hands these out first: that way the rows of the next list are in their order.
            spare[i].Transform.Index = i;
            ObjectPool!.DelObject(spare[i]);
        }
    }

    /// <summary>The row that begins at the window's near edge, or crosses it.</summary>
    public virtual int GetHeadIndex()
    {
        var edge = (int)Scrolled;
        for (var i = 0; i < Records.Count; i++)
            if ((int)Start(Records[i]) is var start && start >= edge) return start == edge ? i : Math.Max(0, i - 1);
        return Math.Max(0, Records.Count - 1);
    }

    /// <summary>The first row that is completely past the window's far edge, or the last one.</summary>
    public virtual int GetTailIndex()
    {
        var edge = Scrolled + (IsVertical ? Viewport.Size.Y : Viewport.Size.X);
        for (var i = 0; i < Records.Count; i++)
            if (Start(Records[i]) >= edge) return i;
        return Records.Count - 1;
    }

    private float Start(CircularRecordMenu record) => MathF.Abs(IsVertical ? record.Rect.Y : record.Rect.X);

    /// <summary>Records side by side. Head, tail and spare rows are counted in rows of this many.</summary>
    protected virtual int PerRow => 1;
    protected virtual int SpareRows => 1;

    protected virtual void TickEntities(int head, int tail)
    {
        for (var i = head * PerRow; i < (tail + 1) * PerRow; i++) GetRecordAt(i)?.Entity?.Tick();
    }

    protected virtual void HideEntities(int head, int tail)
    {
        if (HeadIndex < 0) return;
        for (var i = HeadIndex * PerRow; i < (TailIndex + 1) * PerRow; i++)
            if (i / PerRow < head || i / PerRow > tail) Release(GetRecordAt(i));
    }

    protected virtual void ShowEntities(int head, int tail)
    {
        var end = (tail + 1) * PerRow;
        for (var i = head * PerRow; i < end; i++) Show(i, end >= Records.Count);
    }

    /// <summary>Gives a record its entity. A record that already has one may have moved in the list.</summary>
    private void Show(int index, bool atEnd)
    {
        if (GetRecordAt(index) is not { } record) return;
        if (record.Entity is CircularEntityMenu shown)
        {
            shown.Index = index;
            return;
        }

        var entity = ObjectPool?.NewObjectAsComponent<CircularEntityMenu>(record.PrefabKey);
        if (entity == null)
        {
            if (_missing.Add(record.PrefabKey)) Log.Error($"{this}: no row template '{record.PrefabKey}'");
            return;
        }

        GameHelper.SetActive(entity, true);
        record.AttachEntity(entity);
        entity.Setup([index, record, Content]);
        entity.OnSelectedCallback = _select ??= OnEntitySelected;
        if (atEnd) OnTailShow.Raise();
    }

    private void Release(CircularRecordMenu? record)
    {
        if (record?.Entity is not CircularEntityMenu entity) return;
        record.DetachEntity();
        ObjectPool?.DelObject(entity.Object);
    }

    protected override void OnDestroyed() => Records.Clear();
}
