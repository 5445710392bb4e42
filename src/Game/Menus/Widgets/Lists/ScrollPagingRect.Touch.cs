using Plinth.Devices;

namespace Client.Scenes.Menus;

/// <summary>What finger and wheel ask for.</summary>
public partial class ScrollPagingRect : IWheel
{
    private readonly FingerPace _pace = new();
    private float _notches, _lean, _leant;
    private bool _leans;
    private double _holdsUntil;

    /// <summary>The shortest flick that turns a page.</summary>
    [Scene] public float FlickDistance = 150;

    /// <summary>Something else follows the finger: the page doesn't lean.</summary>
    public bool Still { get; set; }

    /// <summary>A new drag may start.</summary>
    public bool BeganDrag { get; private set; } = true;
    public float StartDragContentPos { get; protected set; }
    public float StartDragTouchPos { get; private set; }
    public float EndDragTouchPos { get; private set; }

    protected virtual bool CanDrag => Mode != ScrollPagingMode.Paging;
    private bool Held => TouchedPanel && Touching;
    private float Finger => Along(TouchCurrentPos);
    private bool Wheeled => MathF.Abs(_notches) >= 1;

    protected override void OnTouched()
    {
        _leans = true;
        if (!HasEvented && IsScroll) StartScroll(Finger);
    }

    protected override void OnDrag()
    {
        _pace.Note(Finger);
        if (!CanDrag || !BeganDrag || HasEvented) return;
        // A quick finger has moved far before it counts as a drag: the content catches up.
        var way = Finger - Along(TouchStartPos);
        StartScroll(Finger - way + MathF.CopySign(MathF.Min(MathF.Abs(way), Input.DragDistance), way));
        (BeganDrag, _notches) = (false, 0);
    }

    protected override void OnEndDrag()
    {
        // A gesture that was taken away has no valid position any more.
        if (GestureMode != GestureMode.None) EndDragTouchPos = Finger;
        BeganDrag = true;
    }

    protected override void OnFlick()
    {
        var way = Along(TouchCurrentPos - TouchStartPos);
        if (Mode == ScrollPagingMode.Paging && MathF.Abs(way) >= FlickDistance) Turn(way);
    }

    protected override void OnSwipe() => OnFlick();

    public bool TakesWheel(PointerEvent e) => Group.Unlocked(Object) && (MaxPage > 1 || MaxContentPosition != 0);

    public void OnWheel(PointerEvent e)
    {
        // Down and right lead forward.
        _notches += e.Wheel.X != 0 ? e.Wheel.X : -e.Wheel.Y;
        if (!Wheeled) return;
        if (Mode == ScrollPagingMode.Paging)
        {
            Turn(Onward * _notches);
            _notches = 0;
        }
        else if (!HasEvented && !IsScroll)
        {
            StartScroll(EndDragTouchPos);
        }
    }

    private void StartScroll(float finger)
    {
        EventedId = ScrollPagingEventId.StartScroll;
        StartDragTouchPos = EndDragTouchPos = finger;
        StartDragContentPos = CurrentContentPosition;
        _pace.Begin(Finger);
    }

    /// <summary>The content follows the finger, which brings in the page from the other side.</summary>
    private void Turn(float way)
    {
        if (IsScroll || HasEvented) return;
        EventedId = way * Onward > 0 ? ScrollPagingEventId.NextPage : ScrollPagingEventId.PrevPage;
        // The screen plays a sound before it turns the page.
        _holdsUntil = Clock.SinceStart + 0.15;
    }

    /// <summary>Pages that only turn as a whole still give way under the finger, by less than half a page. A turn continues from there.</summary>
    private void Lean()
    {
        if (_snapped == Clock.Frame) (_lean, _leans) = (0, false);
        // The content has been moved since, and is straight again: taking back the lean would shift it.
        else if (CurrentContentPosition != _leant) _lean = 0;
        if (Mode != ScrollPagingMode.Paging || _holdsUntil > Clock.SinceStart) return;
        var way = _leans && !Still && Held && Dragging ? Along(TouchCurrentPos - TouchStartPos) : 0;
        if (way == 0 && _lean == 0) return;
        var wanted = way / (1.5f + 3 * MathF.Abs(way) / PageSize);
        var next = MathF.Abs(wanted - _lean) < 0.5f ? wanted : float.Lerp(wanted, _lean, MathF.Exp(-Director.DeltaTime * (way == 0 ? 12 : 40)));
        _leant = CurrentContentPosition += next - _lean;
        _lean = next;
    }
}
