namespace Plinth.UI;

/// <summary>Says that something is done. It goes by itself, and nobody has to wait for it.</summary>
public sealed class PassingNote : Component
{
    private const float ComeSeconds = 0.15f, GoSeconds = 0.3f, ReadSeconds = 1.2f, SecondsEach = 0.03f, Rise = 24;

    [Scene] private SceneObject? _body;
    [Scene] private Group? _group;
    [Scene] private Label? _title, _text;

    private float _time = GoSeconds, _end;

    /// <summary>A new note takes the place of the last one, if that is still there.</summary>
    public void Show(string title, string text)
    {
        (_title!.Text, _text!.Text) = (title, text);
        (_time, _end) = (0, ComeSeconds + ReadSeconds + (title.Length + text.Length) * SecondsEach);
        Move();
    }

    protected override void OnFrame()
    {
        if (_time >= _end + GoSeconds) return;
        _time += Director.DeltaTime;
        Move();
    }

    private void Move()
    {
        GameHelper.SetActive(_body, _time < _end + GoSeconds);
        var come = Math.Min(_time / ComeSeconds, 1);
        _group!.Alpha = Math.Min(come, 1 - Math.Clamp((_time - _end) / GoSeconds, 0, 1));
        _body!.Transform.AnchoredPosition = new(0, (come - 1) * -Rise, 0);
    }
}
