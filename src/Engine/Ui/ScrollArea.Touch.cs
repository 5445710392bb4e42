namespace Sixfold.Engine;

public partial class ScrollArea
{
    private const float WheelStep = 110;
    /// <summary>In pixels per second: faster than this, nobody aims at what passes by.</summary>
    private const float Passing = 150;

    private Vector2 _from, _shift, _wheel;
    private bool _dragged;

    private bool ReadsSwipes => Object.Get<SwipeArea>()?.Running == true;

    /// <summary>
    /// After 20 px along an axis that scrolls. A slanting drag belongs to the area whose axis it follows more, or to a screen that reads swipes here.
    /// </summary>
    public virtual bool TakesDrag(PointerEvent e)
    {
        if (!Scrolls || !Group.Unlocked(Object)) return false;
        var way = Vector2.Abs(e.Travel);
        if (ScrollsX && way.X >= Input.DragDistance && (way.X >= way.Y || ScrollsY || !(ReadsSwipes || Around(static a => a.ScrollsY)))) return true;
        return ScrollsY && way.Y >= Input.DragDistance && (way.Y >= way.X || ScrollsX || !(ReadsSwipes || Around(static a => a.ScrollsX)));
    }

    public virtual bool TakesWheel(PointerEvent e) => Scrolls && Group.Unlocked(Object);

    /// <summary>Stops the glide, as a touch does. True if the touch meant no more than that.</summary>
    internal bool Hold()
    {
        var passing = Velocity.Length() > Passing;
        Velocity = _wheel = default;
        return passing;
    }

    public virtual void OnBeginDrag(PointerEvent e)
    {
        if (!Ready) return;
        Hold();
        (_from, _shift, _dragged) = (Own(e.Position), default, true);
    }

    public virtual void OnDrag(PointerEvent e)
    {
        if (!_dragged || !Ready) return;
        // The finger's whole way less what the content has moved already: a move may be reported twice, and code may move the content meanwhile.
        var wanted = Own(e.Position) - _from - _shift;
        _shift += wanted;
        wanted *= new Vector2(ScrollsX ? 1 : 0, ScrollsY ? 1 : 0);
        var outside = Outside;
        if (!Elastic) Move(wanted + Beyond(wanted));
        else Move(wanted * new Vector2(Grip(outside.X, wanted.X, View.Size.X), Grip(outside.Y, wanted.Y, View.Size.Y)));
    }

    public virtual void OnEndDrag(PointerEvent e) => _dragged = false;

    public virtual void OnWheel(PointerEvent e)
    {
        var turn = e.Wheel.X != 0 || ScrollsY ? e.Wheel : new(e.Wheel.Y, 0);
        Velocity = default;
        _wheel -= turn * WheelStep;
    }

    /// <summary>What has to be taken back of a move that leads past an end.</summary>
    private Vector2 Beyond(Vector2 way)
    {
        var (low, high) = Range;
        var end = Corner + way;
        return Vector2.Clamp(end, low, high) - end;
    }

    /// <summary>Content past its end follows the finger less and less, but comes back with it.</summary>
    private static float Grip(float outside, float way, float room) =>
        outside * way >= 0 ? 1 : MathF.Pow(MathF.Max(0, 1 - 2 * MathF.Abs(outside) / MathF.Max(room, 1)), 2) * 0.55f;

    private Vector2 Own(Vector2 screen) => DrawList.CameraOf(Object).Meets(View, screen, out var own) ? own : _from + _shift;

    private bool Around(Func<ScrollArea, bool> scrolls) => Object.All<ScrollArea>(Reach.Above).Exists(a => a != this && a.Scrolls && scrolls(a));
}
