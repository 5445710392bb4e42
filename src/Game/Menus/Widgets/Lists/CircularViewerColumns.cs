namespace Client.Scenes.Menus;

/// <summary>A grid of equal cells that scrolls down. Head and tail count its rows.</summary>
public sealed class CircularViewerColumns : CircularViewerScroll
{
    [Scene] public int Column { get; internal set; } = 1;

    public override bool IsVertical => true;
    public override bool IsHorizontal => false;
    protected override int PerRow => Column;
    protected override int SpareRows => 2;

    /// <summary>One row before the first one in sight.</summary>
    public override int GetHeadIndex() => Math.Max(0, base.GetHeadIndex() / Column - 1);

    public override int GetTailIndex() => Records.Count == 0 ? -1 : base.GetTailIndex() / Column;

    protected override void SetRectOfRecords(IReadOnlyList<CircularRecordMenu> records)
    {
        var (top, height) = (0f, 0f);
        for (var i = 0; i < records.Count; i++)
        {
            var size = SizeOf(records[i]);
            if (i % Column == 0) (top, height) = (top + height, size.Y);
            records[i].SetRect(new(size.X * (i % Column), -top, size.X, size.Y));
        }

        Stretch(top + height);
    }
}
