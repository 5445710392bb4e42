using Plinth.Devices;

namespace Client.Scenes.Menus;

public enum ScrollPagingMode
{
    /// <summary>Drags, glides and comes to rest on a page.</summary>
    ScrollPaging,
    /// <summary>Drags and glides.</summary>
    Scroll,
    /// <summary>Pages turn by flick and button; nothing drags.</summary>
    Paging,
}

/// <summary>What a paged list reports to its screen. Screens have buttons with these numbers.</summary>
public enum ScrollPagingEventId
{
    None,
    /// <summary>The list begins to move: push <see cref="ScrollPagingRect.PushStateScrollSequence"/>.</summary>
    StartScroll = 300,
    Entity,
    PrevPage,
    NextPage,
    SelectPage,
}

/// <summary>
/// Scrolls content by pages. It only reports what the finger wants; the motion runs on its screen's stack, so that the screen waits for it.
/// </summary>
public partial class ScrollPagingRect : UIEventPanel
{
    [Scene] public bool Vertical;
    [Scene] public Transform? Viewport;
    [Scene] public Transform? Content;
    [Scene] public ScrollPagingMode Mode;
    /// <summary>The size of a page; only the length along the axis counts. Left at 1, it becomes the first record's.</summary>
    [Scene] public Vector2 EntitySize = Vector2.One;
    [Scene] public Button? PrevButton;
    [Scene] public Button? NextButton;
    /// <summary>A drag or glide has reached another page.</summary>
    [Scene] public ControlEvent ChangePageEvent { get; private set; } = new();

    public int MaxPage { get; private set; }
    /// <summary>A scroll sequence is running on the screen's stack.</summary>
    public bool IsScroll { get; private set; }
    public ScrollPagingEventId EventedId { get; set; }
    public bool HasEvented => EventedId != ScrollPagingEventId.None;

    public ScrollPagingEventId GetEventedId() => EventedId;
    public void ResetEventedId() => EventedId = ScrollPagingEventId.None;
    public void SetMaxPage(int count) => MaxPage = count;

    /// <summary>The page in sight, from 1. It changes when the content has moved half a page.</summary>
    public virtual int CurrentPage => ContentPositionToPage(CurrentContentPosition);

    public float CurrentContentPosition
    {
        get => Vertical ? Content!.AnchoredPosition.Y : Content!.AnchoredPosition.X;
        set => Content!.AnchoredPosition = Vertical ? Content.AnchoredPosition with { Y = value } : Content.AnchoredPosition with { X = value };
    }

    public float ContentSize => Along(Content!.Size);

    /// <summary>The position at which the content's end meets the window's: above 0 if it scrolls up, below 0 if it scrolls to the left.</summary>
    public float MaxContentPosition => Onward * MathF.Max(0, ContentSize - Along(Viewport!.Size));

    /// <summary>The direction in which the content's position runs from page to page.</summary>
    protected int Onward => Vertical ? 1 : -1;
    protected float PageSize => Along(EntitySize);
    protected float Along(Vector2 v) => Vertical ? v.Y : v.X;

    /// <summary>The number of the page at the content's start.</summary>
    protected virtual int FirstPage => 1;

    public virtual int ContentPositionToPage(float position) => MaxPage < 1 ? 1 : Math.Clamp(PagesPassed(position) + 1, 1, MaxPage);

    public virtual float PageToContentPosition(int page) =>
        Onward * Math.Clamp(PageSize * (Math.Min(page, MaxPage) - 1), 0, MathF.Abs(MaxContentPosition));

    protected int PagesPassed(float position) => (int)MathF.Floor((position * Onward + PageSize / 2) / MathF.Max(1, PageSize));

    /// <summary>Moves to a page at once. A list without pages stays where it is.</summary>
    public void SetPageToContentPosition(int page)
    {
        if (Mode != ScrollPagingMode.Scroll) CurrentContentPosition = PageToContentPosition(page);
    }

    public override void OnUpdate(IReadOnlyDictionary<int, Gesture>? gestures)
    {
        base.OnUpdate(gestures);
        Lean();
        ShowButtons(MaxPage > 0 && CurrentPage != 1, MaxPage > 0 && CurrentPage != MaxPage);
    }

    protected void ShowButtons(bool previous, bool next)
    {
        GameHelper.SetActive(PrevButton, previous);
        GameHelper.SetActive(NextButton, next);
    }

    /// <summary>Called by page buttons, with the name of an event.</summary>
    [SceneCall]
    public void OnClickedButton(string eventId)
    {
        if (IsScroll || (TouchedPanel && Dragging) || HasEvented) return;
        if (Enum.TryParse<ScrollPagingEventId>(eventId, out var wanted)) EventedId = wanted;
    }

    /// <summary>The list's screen may be reset in the middle of a scroll.</summary>
    protected override void OnDisable()
    {
        IsScroll = TouchedPanel = false;
        BeganDrag = true;
        ResetEventedId();
    }
}
