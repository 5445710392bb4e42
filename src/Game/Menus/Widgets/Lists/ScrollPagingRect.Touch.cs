using Plinth.Devices;

namespace Client.Scenes.Menus;

/// <summary>What finger and wheel want.</summary>
public partial class ScrollPagingRect : IWheel
{
    private readonly FingerPace _pace = new();
    private float _notches;

    /// <summary>The least way of a flick that turns a page.</summary>
    [Scene] public float FlickDistance = 150;

    /// <summary>A new drag may start.</summary>
    public bool BeganDrag { get; private set; } = true;
    public float StartDragContentPos { get; protected set; }
    public float StartDragTouchPos { get; private set; }
    public float EndDragTouchPos { get; private set; }

    protected virtual bool CanDrag => Mode != ScrollPagingMode.Paging;
    private bool Held => TouchedPanel && Touching;
    private float Finger => Along(TouchCurrentPos);

    protected override void OnTouched()
    {
        if (!HasEvented && IsScroll) StartScroll(Finger);
    }

    protected override void OnDrag()
    {
        _pace.Note(Finger);
        if (!CanDrag || !BeganDrag || HasEvented) return;
        StartScroll(Finger);
        BeganDrag = false;
    }

    protected override void OnEndDrag()
    {
        // A gesture that was taken away says nothing any more.
        if (GestureMode != GestureMode.None) EndDragTouchPos = Finger;
        BeganDrag = true;
    }

    protected override void OnFlick()
    {
        var way = Along(TouchCurrentPos - TouchStartPos);
        if (Mode == ScrollPagingMode.Paging && MathF.Abs(way) >= FlickDistance) Turn(way);
    }

    protected override void OnSwipe() => OnFlick();

    public bool TakesWheel(PointerEvent e) => MaxPage > 1 || MaxContentPosition != 0;

    public void OnWheel(PointerEvent e)
    {
        // Down and to the right lead on.
        _notches += e.Wheel.X != 0 ? e.Wheel.X : -e.Wheel.Y;
        if (MathF.Abs(_notches) < 1) return;
        if (Mode != ScrollPagingMode.Paging)
        {
            if (!HasEvented && !IsScroll) StartScroll(EndDragTouchPos);
            return;
        }

        Turn(Onward * _notches);
        _notches = 0;
    }

    private void StartScroll(float finger)
    {
        EventedId = ScrollPagingEventId.StartScroll;
        StartDragTouchPos = EndDragTouchPos = finger;
        StartDragContentPos = CurrentContentPosition;
        _pace.Begin(finger);
    }

    /// <summary>The content goes the finger's way, which brings the page from the other side.</summary>
    private void Turn(float way)
    {
        if (!IsScroll && !HasEvented) EventedId = way * Onward > 0 ? ScrollPagingEventId.NextPage : ScrollPagingEventId.PrevPage;
    }
}
