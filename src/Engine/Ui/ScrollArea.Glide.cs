namespace Sixfold.Engine;

public partial class ScrollArea
{
    /// <summary>The part of the speed that is left after a second.</summary>
    private const float Glide = 0.1f;
    private const float Slack = 0.5f, Still = 4, Spring = 14, WheelPace = 16;

    private Vector2 _last, _lastCorner, _extent, _bars;
    private bool _seen;

    protected internal override void OnEnable() => _seen = false;

    protected internal override void OnDisable()
    {
        Hold();
        _dragged = false;
    }

    /// <summary>Once a frame, after everything else: lists pass through size 0 while they are filled.</summary>
    protected internal override void OnLate()
    {
        if (!Ready) return;
        FollowBars();
        var extent = Extent;
        if (!_seen || extent != _extent) Move(Outside);
        else if (!_dragged) Advance(Clock.RealDelta);
        else Velocity = Vector2.Lerp(Velocity, (Corner - _lastCorner) / Clock.RealDelta, MathF.Min(1, Clock.RealDelta * 15));
        (_extent, _lastCorner) = (extent, Corner);
        ShowBars();
        var now = Position;
        if (_seen && now != _last) Changed.Raise(now);
        (_last, _seen) = (now, true);
    }

    private void Advance(float dt)
    {
        if (_wheel != default)
        {
            var step = _wheel * (1 - MathF.Exp(-WheelPace * dt));
            _wheel = (_wheel - step).Length() < Slack ? default : _wheel - step;
            Move(step + Beyond(step));
        }

        var outside = Outside;
        if (outside != default)
        {
            var back = outside * (1 - MathF.Exp(-Spring * dt));
            Move(!Elastic || outside.Length() < Slack ? outside : back);
            Velocity *= new Vector2(outside.X == 0 ? 1 : 0, outside.Y == 0 ? 1 : 0);
        }

        if (Velocity == default) return;
        Velocity = Velocity.Length() < Still ? default : Velocity * MathF.Pow(Glide, dt);
        var way = Velocity * dt;
        Move(Elastic ? way : way + Beyond(way));
    }

    /// <summary>If a bar was moved, the content follows it.</summary>
    private void FollowBars()
    {
        var bars = new Vector2(HorizontalBar?.Value ?? 0, VerticalBar?.Value ?? 0);
        if (_seen && bars != _bars) Position = new(bars.X != _bars.X ? bars.X : Position.X, bars.Y != _bars.Y ? bars.Y : Position.Y);
    }

    private void ShowBars()
    {
        var (now, part) = (Position, View.Size / Vector2.Max(Extent, Vector2.One));
        Show(HorizontalBar, ScrollsX, now.X, part.X);
        Show(VerticalBar, ScrollsY, now.Y, part.Y);
        _bars = new(HorizontalBar?.Value ?? 0, VerticalBar?.Value ?? 0);
    }

    private static void Show(Scrollbar? bar, bool scrolls, float value, float part)
    {
        if (bar == null) return;
        bar.Object.Active = scrolls;
        if (!scrolls) return;
        (bar.Size, bar.Value) = (MathF.Min(part, 1), value);
    }
}
