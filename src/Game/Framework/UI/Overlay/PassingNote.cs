namespace Plinth.UI;

/// <summary>Says that something is done. It disappears by itself and makes nobody wait: it is near the foot of the screen, where it hides no button.</summary>
public sealed class PassingNote : Component
{
    private const float ComeSeconds = 0.15f, GoSeconds = 0.3f, ReadSeconds = 1.2f, SecondsEach = 0.03f, Rise = 24;
    /// <summary>Between the bars that most screens have at their foot and their head.</summary>
    private const float Lowest = 124, Highest = 1040;
    /// <summary>The window that asked closes first.</summary>
    private const float Pause = 0.25f;

    [Scene] private SceneObject? _body;
    [Scene] private Group? _group;
    [Scene] private Label? _title, _text;

    private float _time = GoSeconds, _end, _waited;

    /// <summary>A new note replaces the last one, if that is still there.</summary>
    public void Show(string title, string text)
    {
        (_title!.Text, _text!.Text) = (title, text);
        (_time, _end, _waited) = (0, ComeSeconds + ReadSeconds + (title.Length + text.Length) * SecondsEach, 0);
        Move();
    }

    protected override void OnFrame()
    {
        if (_time >= _end + GoSeconds) return;
        if (_time == 0)
        {
            // While another screen is coming, the note waits and is read there.
            if ((_waited += Director.DeltaTime) < Pause || TransitionController.IsCovered) return;
            Transform.AnchoredPosition = new(0, FindPlace(), 0);
        }

        _time += Director.DeltaTime;
        Move();
    }

    private void Move()
    {
        GameHelper.SetActive(_body, _time < _end + GoSeconds);
        var come = Math.Min(_time / ComeSeconds, 1);
        _group!.Alpha = Math.Min(come, 1 - Math.Clamp((_time - _end) / GoSeconds, 0, 1));
        _body!.Transform.AnchoredPosition = new(0, (come - 1) * Rise, 0);
    }

    /// <summary>Low, but higher up rather than over a button.</summary>
    private float FindPlace()
    {
        const int parts = 4;
        var part = Transform.Size.Y / parts;
        var rows = Enumerable.Range(0, (int)((Highest - Lowest) / part)).Select(i => ButtonsAt(Lowest + i * part)).ToArray();
        return Lowest + part * Enumerable.Range(0, rows.Length - parts).MinBy(i => rows[i..(i + parts + 1)].SelectMany(row => row).Distinct().Count());
    }

    private Control[] ButtonsAt(float y)
    {
        const int steps = 8;
        var width = Transform.Size.X;
        return [.. Enumerable.Range(0, steps + 1).Select(i => ButtonAt(new((Screen.Width - width) / 2 + width * i / steps, y))).OfType<Control>()];
    }

    /// <summary>Rows that can be scrolled away don't count, nor does anything that fills the screen, such as "tap anywhere".</summary>
    private static Control? ButtonAt(Vector2 place)
    {
        var button = Input.HitsAt(place) is [var top, ..] ? top.Object.All<Control>(Reach.Above).FirstOrDefault() : null;
        var counts = button != null && button.Transform.Size.Y < Screen.Height / 2f && !button.Object.All<ScrollArea>(Reach.Above).Any(list => list.Scrolls);
        return counts ? button : null;
    }
}
