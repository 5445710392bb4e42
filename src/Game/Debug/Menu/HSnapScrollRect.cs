namespace Client.Scenes.DebugMenu;

/// <summary>Scrolls sideways and comes to rest on whole pages.</summary>
public sealed class HSnapScrollRect : ScrollArea
{
    public enum State { None, Idle, Drag, Snap }

    private const float Near = 0.1f;

    [Scene] private Vector2 _pageSize = new(1136, 640);
    [Scene] private int _pageCount = 5;
    /// <summary>After a drag the view snaps to a page once it is slower than this.</summary>
    [Scene] private float _snapInertia = 800;
    [Scene] private float _snapSeconds = 0.1f;

    public State CurrentState { get; private set; } = State.Idle;
    public int CurrentPage { get; private set; }
    public int RequestPage { get; private set; }
    public int PointerId { get; private set; } = -1;
    public bool Dragging { get; private set; }
    public float DragPosition { get; private set; }
    public float X0 { get; private set; }
    public float X1 { get; private set; }
    public float T { get; private set; }

    public Vector2 PageSize => _pageSize;
    public int PageCount => _pageCount;
    public Vector2 ContentSize => new(_pageSize.X * _pageCount, _pageSize.Y);
    public float SnapInertia => _snapInertia;
    public float SnapSeconds => _snapSeconds;
    public float CurrentPosition => Content!.AnchoredPosition.X;
    public bool Snapping => Velocity.X < float.Epsilon && MathF.Abs(CurrentPosition % _pageSize.X) < Near;
    public float SnapPosition => PageToPosition_(PositionToPage_(CurrentPosition));

    public int PositionToPage_(float x) => (int)MathF.Round(MathF.Abs(x) / _pageSize.X);
    public float PageToPosition_(int page) => -_pageSize.X * page;

    /// <summary>Turns to a page, but only while the view is at rest.</summary>
    public void ApplyPageChange(int page)
    {
        if (page != CurrentPage && CurrentState == State.Idle) RequestPage = page;
    }

    protected override void OnFrame()
    {
        switch (CurrentState)
        {
            case State.Idle: StateIdle_(); break;
            case State.Drag: StateDrag_(); break;
            case State.Snap: StateSnap_(); break;
        }
    }

    private void StateIdle_()
    {
        if (Dragging) StateChange_(State.Drag);
        else if (!Snapping) StateChangeToSnap_(CurrentPosition, SnapPosition);
        else if (CurrentPage != RequestPage) StateChangeToSnap_(CurrentPosition, PageToPosition_(CurrentPage = RequestPage));
    }

    private void StateDrag_()
    {
        var speed = Velocity.X;
        // At the ends the view can't move on, however fast it was thrown.
        if (speed > 0 && MathF.Abs(CurrentPosition) < Near || speed < 0 && MathF.Abs(CurrentPosition) >= _pageSize.X * (_pageCount - 1) - Near) speed = 0;
        if (!Dragging && MathF.Abs(speed) < _snapInertia) StateChangeToSnap_(CurrentPosition, SnapPosition);
    }

    private void StateSnap_()
    {
        if (Dragging)
        {
            StateChange_(State.Drag);
            return;
        }

        Velocity = default;
        T = Math.Clamp(T + Clock.Delta / _snapSeconds, 0, 1);
        Content!.AnchoredPosition = Content.AnchoredPosition with { X = float.Lerp(X0, X1, T) };
        if (T < 1) return;
        CurrentPage = RequestPage = PositionToPage_(X1);
        StateChange_(State.Idle);
    }

    private void StateChange_(State state) => CurrentState = state;

    private void StateChangeToSnap_(float x0, float x1)
    {
        Velocity = default;
        (X0, X1, T) = (x0, x1, 0);
        StateChange_(State.Snap);
    }

    public override void OnBeginDrag(PointerEvent e)
    {
        if (PointerId != -1) return;
        (PointerId, DragPosition) = (e.TouchId, CurrentPosition);
        base.OnBeginDrag(e);
    }

    public override void OnDrag(PointerEvent e)
    {
        if (e.TouchId != PointerId) return;
        base.OnDrag(e);
        Dragging |= MathF.Abs(CurrentPosition - DragPosition) >= 1;
    }

    public override void OnEndDrag(PointerEvent e)
    {
        if (e.TouchId != PointerId) return;
        base.OnEndDrag(e);
        (Dragging, PointerId) = (false, -1);
    }
}
