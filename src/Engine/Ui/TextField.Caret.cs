namespace Sixfold.Engine;

public partial class TextField
{
    private const float HintAlpha = 0.5f, Blink = 1.06f;
    private static readonly Color Marked = new(0.97f, 0.72f, 0.28f, 0.4f);

    private RawImage? _bar, _highlight;

    /// <summary>The letters that are shown: as many as the text has, so that the caret finds its place.</summary>
    private string Seen => Kind == TextKind.Secret ? new('•', _text.Length) : _text;

    private void ShowText()
    {
        if (Line == null) return;
        var composing = Focused ? Input.Composing : "";
        var hint = _text == "" && composing == "";
        Line.Text = hint ? _placeholder : composing == "" ? Seen : Seen.Insert(Math.Min(_caret, _text.Length), composing);
        Line.Color = Line.Color.WithAlpha(hint ? HintAlpha : 1);
        if (Focused) return;
        if (_bar != null) _bar.Enabled = false;
        if (_highlight != null) _highlight.Enabled = false;
    }

    private void ShowCaret()
    {
        ShowText();
        if (Line == null) return;
        _bar = _bar == null ? Strip("Caret") : _bar;
        _highlight = _highlight == null ? Strip("Marked") : _highlight;
        var composing = Input.Composing.Length;
        // While there is only the hint, the caret is where the text will begin.
        var at = Line.CaretAt(_text == "" && composing == 0 ? 0 : _caret + composing);
        var high = Line.Size * 1.1f;
        Place(_bar, at, new(2, high));
        _bar.Enabled = Clock.SinceStart % Blink < Blink / 2 || composing > 0;
        _bar.Color = (Line.Color * Line.Look.Bottom).WithAlpha(1);
        var (from, to) = composing > 0 ? (_caret, _caret + composing) : (First, Last);
        _highlight.Enabled = from < to && _text.Length + composing > 0 && Line.CaretAt(from).Y == Line.CaretAt(to).Y;
        if (_highlight.Enabled) Place(_highlight, Line.CaretAt(from), new(Line.CaretAt(to).X - Line.CaretAt(from).X, composing > 0 ? 2 : high));
        _highlight.Color = Marked;
        Input.TypingAt = OnScreen(Line.Transform);
    }

    /// <summary>Puts a strip onto the line, from just below the baseline.</summary>
    private void Place(RawImage strip, Vector2 at, Vector2 size)
    {
        strip.Transform.SizeDelta = size;
        strip.Transform.LocalPosition = new(at.X, at.Y - Line!.Size * 0.2f, 0);
    }

    private RawImage Strip(string name)
    {
        var strip = new SceneObject(name, Line!.Transform).Add<RawImage>();
        strip.Transform.Pivot = Vector2.Zero;
        return strip;
    }

    private Rect OnScreen(Transform t)
    {
        var camera = DrawList.CameraOf(Object);
        Vector2 At(Vector2 own) => camera.ToScreen(t.ToWorld(new(own, 0))) is var p ? new(p.X, p.Y) : default;
        return Rect.Between(At(t.Box.Min), At(t.Box.Max));
    }
}
