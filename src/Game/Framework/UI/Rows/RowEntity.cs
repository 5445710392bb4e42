namespace Plinth.Process;

public abstract class RowEntity<TSelf, TRecord> : Component, ICircularEntity<TSelf> where TSelf : RowEntity<TSelf, TRecord> where TRecord : RowRecord<TSelf>
{
    public TRecord? Record { get; private set; }
    public Action<TSelf>? OnSelectedCallback { get; set; }

    public virtual void Reset() => (Record, OnSelectedCallback) = (null, null);

    public void Setup(object?[] argv)
    {
        if (argv is not [TRecord record, Transform content]) return;
        GameHelper.SetParentAndResetSRT(Transform, content);
        // The content may grow while the row is shown.
        Transform.AnchorMin = Transform.AnchorMax = new(0, 1);
        // From the content's upper left corner, wherever the two pivots are.
        var (box, own) = (content.Box, Transform.Pivot);
        Transform.LocalPosition = new(box.X + record.Rect.X + own.X * Transform.Size.X, box.Top - record.Rect.Y - (1 - own.Y) * Transform.Size.Y, 0);
        Record = record;
        Show(record);
    }

    protected abstract void Show(TRecord record);

    protected void Select() => OnSelectedCallback?.Invoke((TSelf)this);
}
