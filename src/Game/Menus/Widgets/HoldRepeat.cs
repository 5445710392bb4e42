namespace Client.Scenes.Menus;

/// <summary>A held button clicks again and again, faster and faster.</summary>
public sealed class HoldRepeat : Component, IDown
{
    private const float Wait = 0.4f, Slow = 0.14f, Fast = 0.03f;

    private int _touch = -1;
    private float _left, _pause;

    public void OnDown(PointerEvent e) => (_touch, _left, _pause) = (e.TouchId, Wait, Slow);

    protected override void OnDisable() => _touch = -1;

    protected override void OnFrame()
    {
        if (_touch < 0) return;
        if (!Input.Touches.Any(touch => touch.Id == _touch && touch.Phase < TouchPhase.Ended)) _touch = -1;
        else if ((_left -= Clock.RealDelta) <= 0) Again();
    }

    private void Again()
    {
        (_left, _pause) = (_pause, MathF.Max(Fast, _pause * 0.9f));
        // Lifting the finger no longer counts as a click.
        Input.Cancel(_touch);
        var button = Object.Get<Button>();
        if (button?.Usable == true) button.Clicked.Raise();
        else _touch = -1;
    }
}
