using Plinth.Devices;

namespace Client.Scenes.Menus;

/// <summary>A list that is moved by a paging scroll, to which it passes on its screen's calls.</summary>
public abstract class CircularViewerPaged<TScroll> : CircularViewerBase where TScroll : ScrollPagingRect
{
    [Scene] public TScroll? ScrollPagingRect;
    /// <summary>How many records before and after those in sight have objects, too.</summary>
    [Scene] public int HeadIndexOffset { get; private set; }
    [Scene] public int TileIndexOffset { get; private set; }

    public override Transform RectTransform => ScrollPagingRect!.Transform;
    public override Transform Content => ScrollPagingRect!.Content!;
    public override Transform Viewport => ScrollPagingRect!.Viewport!;
    public override bool IsVertical => ScrollPagingRect!.Vertical;
    public override bool IsHorizontal => !IsVertical;

    public ScrollPagingEventId EventedId { get => ScrollPagingRect!.EventedId; set => ScrollPagingRect!.EventedId = value; }
    public bool HasEvented => ScrollPagingRect!.HasEvented;
    public int CurrentPage => ScrollPagingRect!.CurrentPage;

    public ScrollPagingEventId GetEventedId() => EventedId;
    public void SetPageToContentPosition(int page) => ScrollPagingRect!.SetPageToContentPosition(page);
    public void PushStateScrollSequence(StateStack state) => ScrollPagingRect!.PushStateScrollSequence(state);
    public void PushStatePrevPage(StateStack state) => ScrollPagingRect!.PushStatePrevPage(state);
    public void PushStateNextPage(StateStack state) => ScrollPagingRect!.PushStateNextPage(state);

    /// <summary>Pushes the motion that the current event asks for. False if it asks for none.</summary>
    public bool PushStateMove(StateStack state)
    {
        switch (EventedId)
        {
            case ScrollPagingEventId.StartScroll: PushStateScrollSequence(state); return true;
            case ScrollPagingEventId.PrevPage: PushStatePrevPage(state); return true;
            case ScrollPagingEventId.NextPage: PushStateNextPage(state); return true;
            default: return false;
        }
    }

    /// <summary>Called once a frame, after the screen has read the event.</summary>
    public void OnUpdate(IReadOnlyDictionary<int, Gesture>? gestures)
    {
        Tick();
        ScrollPagingRect!.OnUpdate(gestures);
    }

    public override int GetHeadIndex() => Math.Max(0, base.GetHeadIndex() - HeadIndexOffset);
    public override int GetTailIndex() => Math.Min(Records.Count - 1, base.GetTailIndex() + TileIndexOffset);

    public override void SetRecords(IEnumerable<CircularRecordMenu> records)
    {
        base.SetRecords(records);
        if (ScrollPagingRect!.EntitySize == Vector2.One && Records.Count > 0) ScrollPagingRect.EntitySize = Records[0].Rect.Size;
    }

    protected override void ResetEventValue()
    {
        SelectedIndex = -1;
        ScrollPagingRect!.ResetEventedId();
    }

    /// <summary>Only the first event in a frame counts. While the list moves, a touch only stops it.</summary>
    public override void OnEntitySelected(CircularEntityMenu entity)
    {
        if (HasEvented || ScrollPagingRect!.IsScroll || entity == null) return;
        EventedId = ScrollPagingEventId.Entity;
        SelectedIndex = entity.Index;
    }
}
