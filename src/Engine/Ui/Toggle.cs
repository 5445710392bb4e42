namespace Sixfold.Engine;

/// <summary>Is on or off.</summary>
public class Toggle : Control, IClick
{
    private bool _value;
    private ToggleGroup? _group;
    private Graphic? _mark;

    /// <summary>In a group that wants one to be on, the last one can't be switched off.</summary>
    [Scene]
    public bool Value
    {
        get => _value;
        set
        {
            if (_value == value || (Created && !value && _group?.Needs(this) == true)) return;
            _value = value;
            ShowMark();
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

    private void ShowMark()
    {
        if (_mark != null) _mark.Object.Active = _value;
    }
}

/// <summary>Of its toggles one at most is on.</summary>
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
