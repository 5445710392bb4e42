namespace Sixfold.Engine;

/// <summary>A switch that is on or off.</summary>
public class Toggle : Control, IClick
{
    private const float FadeSeconds = 0.12f;

    private bool _value;
    private ToggleGroup? _group;
    private Graphic? _mark;
    private Tween? _fade;

    /// <summary>In a group that must have one on, the last one can't be switched off.</summary>
    [Scene]
    public bool Value
    {
        get => _value;
        set
        {
            if (_value == value || (Created && !value && _group?.Needs(this) == true)) return;
            _value = value;
            ShowMark(fade: true);
            if (!Created) return;
            if (value) _group?.Chosen(this);
            Changed.Raise(value);
        }
    }

    [Scene]
    public ToggleGroup? Group
    {
        get => _group;
        set
        {
            _group?.Members.Remove(this);
            _group = value;
            if (Created) Join();
        }
    }

    /// <summary>Shown while the toggle is on.</summary>
    [Scene]
    public Graphic? Mark
    {
        get => _mark;
        set
        {
            _mark = value;
            if (Created) ShowMark();
        }
    }

    [Scene] public ControlEvent<bool> Changed { get; private set; } = new();

    public virtual void OnClick(PointerEvent e)
    {
        if (Usable) Value = !Value;
    }

    protected internal override void OnCreate()
    {
        ShowMark();
        Join();
    }

    protected internal override void OnDestroyed() => _group?.Members.Remove(this);

    private void Join()
    {
        if (_group == null) return;
        _group.Members.Add(this);
        if (_value) _group.Chosen(this);
    }

    /// <summary>A mark whose object has a group fades.</summary>
    private void ShowMark(bool fade = false)
    {
        if (_mark == null) return;
        var (mark, group) = (_mark.Object, _mark.Object.Get<Group>());
        _fade?.Stop();
        if (group == null || !fade || !Running)
        {
            mark.Active = _value;
            if (group != null) group.Alpha = 1;
            return;
        }

        var from = mark.Active ? group.Alpha : 0;
        mark.Active = true;
        _fade = Tween.Run(this, from, _value ? 1 : 0, FadeSeconds, Ease.Linear, a => group.Alpha = a, () => mark.Active = _value);
    }
}

/// <summary>At most one of its toggles is on.</summary>
public sealed class ToggleGroup : Component
{
    /// <summary>All may be off.</summary>
    [Scene] public bool AllowNone { get; set; }

    internal readonly List<Toggle> Members = [];

    public Toggle? Chosen() => Members.Find(t => t.Value);

    internal void Chosen(Toggle toggle)
    {
        foreach (var other in Members.ToArray())
            if (other != toggle) other.Value = false;
    }

    internal bool Needs(Toggle toggle) => !AllowNone && Running && toggle.Running && !Members.Exists(t => t != toggle && t.Value);
}
