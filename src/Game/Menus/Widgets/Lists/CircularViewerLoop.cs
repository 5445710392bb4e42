namespace Client.Scenes.Menus;

/// <summary>
/// A carousel that never ends: a copy of the last record comes before the first one, and a copy of the first after the last.
/// After a turn onto a copy the scroll jumps to the real one, which looks the same.
/// </summary>
public sealed class CircularViewerLoop : CircularViewerPaged<ScrollPagingRectLoop>
{
    public override void SetRecords(IEnumerable<CircularRecordMenu> records)
    {
        var all = records.ToArray();
        base.SetRecords(all.Length == 0 ? [] : [all[^1].Clone(), .. all.Select(r => r.Clone()), all[0].Clone()]);
        ScrollPagingRect!.SetMaxPage(all.Length);
        ScrollPagingRect.SelectSnapPage(1);
    }

    /// <summary>Renews the copies.</summary>
    public override void ResetEntityPosition() => SetRecords(Records.Skip(1).SkipLast(1));

    public void PushStateSelectSnapPage(StateStack state, int targetPage, bool doAnimation = true)
    {
        if (doAnimation) ScrollPagingRect!.PushStateSelectSnapPage(state, targetPage);
        else ScrollPagingRect!.SelectSnapPage(targetPage);
    }
}
