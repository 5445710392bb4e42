namespace Client.Scenes.Menus.Story;

/// <summary>The area over the chapter's theatre: a flick turns to the next one.</summary>
public sealed class ChapterEventPanel : UIEventPanel
{
    [Scene] public float FlickDistance = 200;

    private ScrollPagingEventId _eventedId;

    public bool HasEvented => _eventedId != 0;
    public ScrollPagingEventId GetEventedId() => _eventedId;
    public void ResetEventedId() => _eventedId = 0;

    public override void OnUpdate(IReadOnlyDictionary<int, Plinth.Devices.Gesture>? gestures)
    {
        _eventedId = 0;
        base.OnUpdate(gestures);
    }

    protected override void OnSwipe() => OnFlick();

    protected override void OnFlick()
    {
        var way = TouchStartPos.X - TouchCurrentPos.X;
        if (HasEvented || MathF.Abs(way) < FlickDistance) return;
        _eventedId = way > 0 ? ScrollPagingEventId.NextPage : ScrollPagingEventId.PrevPage;
    }
}
