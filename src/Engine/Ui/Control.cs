namespace Sixfold.Engine;

/// <summary>What a control looks like in each state.</summary>
public enum Look { Colors, Sprites, Triggers }

/// <summary>Something to touch that shows its state.</summary>
public abstract partial class Control : Component, IDown, IUp, IEnter, IExit
{
    private bool _interactable = true, _selected, _held, _over;

    [Scene] public bool Interactable { get => _interactable; set => Show(ref _interactable, value); }
    /// <summary>Shown as chosen among others, like an open tab.</summary>
    [Scene] public bool Selected { get => _selected; set => Show(ref _selected, value); }

    /// <summary>The control and all groups above it allow its use.</summary>
    public bool Usable => Running && Interactable && Group.Unlocked(Object);

    /// <summary>A finger is on it.</summary>
    protected bool Held => _held;

    public virtual void OnDown(PointerEvent e) => Show(ref _held, Usable);
    public virtual void OnUp(PointerEvent e) => Show(ref _held, false);
    public virtual void OnEnter(PointerEvent e) => Show(ref _over, true);
    public virtual void OnExit(PointerEvent e) => Show(ref _over, false);

    protected internal override void OnEnable() => Show(atOnce: true);

    protected internal override void OnDisable()
    {
        _held = _over = false;
        Show(atOnce: true);
    }

    private void Show(ref bool store, bool value)
    {
        if (store == value) return;
        store = value;
        Show(atOnce: false);
    }
}
