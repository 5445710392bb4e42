namespace Client.Scenes.Menus;

/// <summary>A list that scrolls by pages, one for each record.</summary>
public sealed class CircularViewer : CircularViewerPaged<ScrollPagingRect>
{
    public int MaxPage => ScrollPagingRect!.MaxPage;

    public override void SetRecords(IEnumerable<CircularRecordMenu> records)
    {
        base.SetRecords(records);
        ScrollPagingRect!.SetMaxPage(Records.Count);
    }

    public void PushStateSelectSnapPage(StateStack state, int targetPage) => ScrollPagingRect!.PushStateSelectSnapPage(state, targetPage);
}
