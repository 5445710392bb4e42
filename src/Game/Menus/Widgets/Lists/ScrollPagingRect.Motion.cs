namespace Client.Scenes.Menus;

/// <summary>The motion: drag, glide, snap. A tick is 1/30 s, whatever the frame rate.</summary>
public partial class ScrollPagingRect
{
    private const float Tick = 1f / 30;
    /// <summary>A faster finger throws the page, a slower one puts it down. In pixels per tick.</summary>
    private const float Throw = 8;
    private const float WheelStep = 110, LeastSnapTime = 0.15f;

    /// <summary>On: the content can be pulled past its ends and springs back.</summary>
    [Scene] public bool CanDragScrollOut;
    /// <summary>How far the content moves for each pixel of the finger's way.</summary>
    [Scene] public float DragGeneration = 1;
    /// <summary>The share of the finger's speed, in pixels per tick, that the content keeps when the finger lets go.</summary>
    [Scene] public float InertiaGeneration = 1;
    [Scene] public float MaxInertia = 320;
    /// <summary>The share of the speed that is left after each tick.</summary>
    [Scene] public float Resistance = 0.5f;
    /// <summary>The speed below which the glide ends.</summary>
    [Scene] public float TransitionInertia = 20;
    /// <summary>How long a snap takes, in seconds per pixel.</summary>
    [Scene] public float SnapSpeed = 0.001f;
    [Scene] public float SnapMaxTime = 3;

    private long _snapped = -1;

    public float CurrentInertia { get; private set; }
    public float SnapStartContentPos { get; private set; }
    public float SnapTargetContentPos { get; private set; }

    /// <summary>The list turns page by page, never several at once: a page is more than half the window.</summary>
    private bool WholePages => Mode == ScrollPagingMode.ScrollPaging && PageSize * 2 > Room;
    private float Room => Along(Viewport!.Size);

    /// <summary>Scrolls. The screen pushes this when it reads <see cref="ScrollPagingEventId.StartScroll"/>, and continues when the list rests.</summary>
    public void PushStateScrollSequence(StateStack state)
    {
        if (Mode == ScrollPagingMode.Paging) return;
        IsScroll = true;
        state.Push(StateEndScroll_);
        state.Push(StateDragScroll_);
    }

    public void PushStatePrevPage(StateStack state) => PushStateSelectSnapPage(state, CurrentPage - 1);
    public void PushStateNextPage(StateStack state) => PushStateSelectSnapPage(state, CurrentPage + 1);

    /// <summary>An animated turn to a page.</summary>
    public virtual void PushStateSelectSnapPage(StateStack state, int targetPage) =>
        PushSnap(state, PageToContentPosition(Math.Clamp(targetPage, 1, Math.Max(1, MaxPage))));

    protected void PushSnap(StateStack state, float target)
    {
        (SnapStartContentPos, SnapTargetContentPos) = (CurrentContentPosition, target);
        state.Push(StateSnapping_);
    }

    private StateStackResult StateDragScroll_(StateStack s)
    {
        if (Held)
        {
            MoveWith(Finger);
        }
        else if (Wheeled)
        {
            Wheel(s, CurrentContentPosition);
        }
        else if (BeganDrag)
        {
            MoveWith(EndDragTouchPos);
            CurrentInertia = Math.Clamp(_pace.Now * Tick * InertiaGeneration, -MaxInertia, MaxInertia);
            if (WholePages) LeavePage(s);
            else s.Swap(StateInertiaScroll_);
        }

        return StateStackResult.Yield;
    }

    private void MoveWith(float finger)
    {
        var target = Bound(StartDragContentPos + (finger - StartDragTouchPos) * DragGeneration);
        var turns = Mode == ScrollPagingMode.ScrollPaging && PagesPassed(target) != PagesPassed(CurrentContentPosition);
        CurrentContentPosition = target;
        if (turns) ChangePageEvent.Raise();
    }

    /// <summary>A thrown page makes room for the next one, never for two, however fast it was.</summary>
    private void LeavePage(StateStack s)
    {
        var progress = CurrentContentPosition * Onward / PageSize;
        var pace = CurrentInertia * Onward;
        var passed = pace > Throw ? MathF.Floor(progress) + 1 : pace < -Throw ? MathF.Ceiling(progress) - 1 : MathF.Round(progress);
        s.Pull();
        PushStateSelectSnapPage(s, (int)passed + FirstPage);
    }

    private StateStackResult StateInertiaScroll_(StateStack s)
    {
        if (Caught(s)) return StateStackResult.Yield;
        if (MathF.Abs(CurrentInertia) < TransitionInertia)
        {
            s.Pull();
            if (Mode == ScrollPagingMode.ScrollPaging) PushStateSelectSnapPage(s, CurrentPage);
            else if (Inside(CurrentContentPosition) != CurrentContentPosition) PushSnap(s, Inside(CurrentContentPosition));
            return StateStackResult.Yield;
        }

        // The glide goes as far as whole ticks would, each with the speed that the last one has left.
        var ticks = Director.DeltaTime / Tick;
        var left = MathF.Pow(Resistance, ticks);
        var target = CurrentContentPosition + CurrentInertia * (Resistance < 1 ? Resistance * (1 - left) / (1 - Resistance) : ticks);
        CurrentInertia = target == Inside(target) ? CurrentInertia * left : 0;
        CurrentContentPosition = Bound(target);
        return StateStackResult.Yield;
    }

    protected virtual StateStackResult StateSnapping_(StateStack s)
    {
        if (Caught(s)) return StateStackResult.Yield;
        _snapped = Clock.Frame;
        var way = SnapTargetContentPos - SnapStartContentPos;
        var time = MathF.Min(MathF.Max(MathF.Abs(way) * SnapSpeed, LeastSnapTime), SnapMaxTime);
        var t = way == 0 ? 1 : MathF.Min(1, s.Timer / time);
        CurrentContentPosition = t < 1 ? SnapStartContentPos + way * Tween.At(Ease.OutCubic, t) : SnapTargetContentPos;
        s.Timer += Director.DeltaTime;
        if (t < 1) return StateStackResult.Yield;
        s.Pull();
        Arrived();
        return StateStackResult.Yield;
    }

    protected virtual void Arrived() { }

    private StateStackResult StateEndScroll_(StateStack s)
    {
        IsScroll = false;
        s.Pull();
        return StateStackResult.Yield;
    }

    /// <summary>A finger catches moving content at once; the wheel turns it further.</summary>
    private bool Caught(StateStack s)
    {
        if (EventedId == ScrollPagingEventId.StartScroll) s.Swap(StateDragScroll_);
        else if (Wheeled && !WholePages) Wheel(s, SnapTargetContentPos);
        else return false;
        return true;
    }

    private void Wheel(StateStack s, float from)
    {
        s.Pull();
        if (Mode == ScrollPagingMode.Scroll) PushSnap(s, Inside(from + Onward * WheelStep * _notches));
        else PushStateSelectSnapPage(s, PagesPassed(from) + FirstPage + (WholePages ? MathF.Sign(_notches) : (int)_notches));
        _notches = 0;
    }

    private float Inside(float position) => Onward * Math.Clamp(position * Onward, 0, MathF.Abs(MaxContentPosition));

    /// <summary>Past an end the content stops, or follows less and less.</summary>
    protected virtual float Bound(float position)
    {
        var inside = Inside(position);
        if (!CanDragScrollOut || position == inside) return inside;
        var beyond = position - inside;
        return inside + beyond / (1 + MathF.Abs(beyond) / Room) / 2;
    }
}
