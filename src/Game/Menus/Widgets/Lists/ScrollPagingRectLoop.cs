using Plinth.Devices;

namespace Client.Scenes.Menus;

/// <summary>
/// Pages without an end. The content's first page is a copy of the last and its last a copy of the first, so page p is p pages into the content.
/// Whenever it reaches a copy it jumps to the real page, which looks the same.
/// </summary>
public sealed class ScrollPagingRectLoop : ScrollPagingRect
{
    protected override int FirstPage => 0;
    protected override bool CanDrag => base.CanDrag && MaxPage > 1;

    /// <summary>The page in sight; during a turn also that of a copy: 0, or one above <see cref="ScrollPagingRect.MaxPage"/>.</summary>
    public override int CurrentPage => MaxPage < 1 ? 1 : PagesPassed(CurrentContentPosition);

    public override float PageToContentPosition(int page) => Onward * PageSize * page;

    public override void OnUpdate(IReadOnlyDictionary<int, Gesture>? gestures)
    {
        base.OnUpdate(gestures);
        ShowButtons(MaxPage > 1, MaxPage > 1);
    }

    public override void PushStateSelectSnapPage(StateStack state, int targetPage)
    {
        if (MaxPage > 1) PushSnap(state, PageToContentPosition(Math.Clamp(targetPage, 0, MaxPage + 1)));
    }

    /// <summary>Moves to a page at once.</summary>
    public void SelectSnapPage(int targetPage) => CurrentContentPosition = PageToContentPosition(targetPage);

    protected override void Arrived()
    {
        if (CurrentPage < 1) SelectSnapPage(MaxPage);
        else if (CurrentPage > MaxPage) SelectSnapPage(1);
    }

    /// <summary>A drag goes round and round.</summary>
    protected override float Bound(float position)
    {
        var page = position * Onward / PageSize - 0.5f;
        var rounds = MathF.Floor(page / MaxPage);
        var jump = Onward * PageSize * MaxPage * rounds;
        StartDragContentPos -= jump;
        return position - jump;
    }
}
