namespace Sixfold.Engine;

/// <summary>One finger, or the mouse, from its first frame to its last: what it is over, what it pressed, what it drags.</summary>
internal sealed class Press(int id)
{
    private readonly PointerEvent _event = new() { TouchId = id };
    private SceneObject? _over, _pressed, _clickable, _dragged;
    private Vector2 _middle;

    public void Step(Touch t)
    {
        var top = HitTest.Top(t.Position);
        _event.Delta = t.Phase == TouchPhase.Began ? default : t.Position - _event.Position;
        _event.Position = t.Position;
        if (t.Phase == TouchPhase.Began) Begin(top);
        Over(t.Phase >= TouchPhase.Ended && Input.Hover == null ? null : top);
        if (t.Phase == TouchPhase.Moved || _event.Delta != default) Move();
        if (t.Phase >= TouchPhase.Ended) End(t.Phase == TouchPhase.Ended ? Meant(top) : null);
    }

    /// <summary>The mouse without a pressed button.</summary>
    public void Float(Vector2 place, Vector2 wheel)
    {
        (_event.Position, _event.Wheel, _event.Target) = (place, wheel, HitTest.Top(place));
        Over(_event.Target);
        if (wheel == default) return;
        var receiver = Pointers.Receiver<IWheel>(_event.Target, w => w.TakesWheel(_event));
        Pointers.Tell<IWheel>(receiver, _event, static (r, e) => r.OnWheel(e));
    }

    public void Leave() => Over(null);

    /// <summary>The pressed control won't get a click any more.</summary>
    public void Release()
    {
        var pressed = _pressed;
        _pressed = _clickable = null;
        Pointers.Tell<IUp>(pressed, _event, static (r, e) => r.OnUp(e));
    }

    private void Begin(SceneObject? top)
    {
        (_event.Pressed, _event.Target) = (_event.Position, top);
        var caught = false;
        foreach (var area in top?.All<ScrollArea>(Reach.Above) ?? []) caught |= area.Hold();
        if (caught) return;
        _pressed = Pointers.Receiver<IDown>(top);
        _clickable = Pointers.Receiver<IClick>(top);
        if (_clickable != null) _middle = HitTest.Place(_clickable, new(0.5f));
        Pointers.Tell<IDown>(_pressed, _event, static (r, e) => r.OnDown(e));
    }

    /// <summary>
    /// Quick players tap a button while its screen is still coming in: it may have slid out from under the finger, but was meant all the same.
    /// </summary>
    private SceneObject? Meant(SceneObject? top)
    {
        if (_clickable == null) return top;
        var slid = HitTest.Place(_clickable, new(0.5f)) - _middle;
        return slid == default ? top : HitTest.Top(_event.Position + slid);
    }

    private void Move()
    {
        if (_dragged == null)
        {
            if (_event.Travel.Length() >= Input.DragDistance && Swipes(_clickable)) Release();
            _dragged = Pointers.Receiver<IDrag>(_event.Target, d => d.TakesDrag(_event));
            if (_dragged == null) return;
            if (_dragged != _pressed) Release();
            _event.Dragging = true;
            Pointers.Tell<IBeginDrag>(_dragged, _event, static (r, e) => r.OnBeginDrag(e));
        }

        Pointers.Tell<IDrag>(_dragged, _event, static (r, e) => r.OnDrag(e));
    }

    private void End(SceneObject? top)
    {
        var clicked = top != null && _clickable != null && Pointers.Receiver<IClick>(top) == _clickable ? _clickable : null;
        Release();
        Pointers.Tell<IClick>(clicked, _event, static (r, e) => r.OnClick(e));
        if (_event.Dragging) Pointers.Tell<IEndDrag>(_dragged, _event, static (r, e) => r.OnEndDrag(e));
        _event.Dragging = false;
        _dragged = null;
    }

    private void Over(SceneObject? top)
    {
        var over = Pointers.Receiver<IEnter>(top);
        if (over == _over) return;
        var left = _over;
        _over = over;
        Pointers.Tell<IExit>(left, _event, static (r, e) => r.OnExit(e));
        Pointers.Tell<IEnter>(over, _event, static (r, e) => r.OnEnter(e));
    }

    /// <summary>Whether something above scrolls or reads swipes: a finger that moves there doesn't click.</summary>
    private static bool Swipes(SceneObject? o) =>
        o != null && o.All<Component>(Reach.Above).Exists(static c => c.Running && c is SwipeArea or ScrollArea { Scrolls: true });
}
