namespace Sixfold.Engine;

/// <summary>A window onto larger content. Code may move the content at any time.</summary>
public class ScrollArea : Component, IBeginDrag, IDrag, IEndDrag, IWheel
{
    [Scene] public Transform? Content { get; set; }
    [Scene] public Transform? Viewport { get; set; }
    [Scene] public bool Horizontal { get; set; }
    [Scene] public bool Vertical { get; set; } = true;
    /// <summary>Off: the content stops at its ends instead of springing back.</summary>
    [Scene] public bool Elastic { get; set; } = true;
    [Scene] public Scrollbar? HorizontalBar { get; set; }
    [Scene] public Scrollbar? VerticalBar { get; set; }
    [Scene] public ControlEvent<Vector2> Changed { get; private set; } = new();
    public bool Scrolls => true;
    public Vector2 Velocity { get; set; }
    /// <summary>0 to 1; vertical 1 = top.</summary>
    public Vector2 Position { get; set; }

    public virtual void OnBeginDrag(PointerEvent e) { }
    public virtual void OnDrag(PointerEvent e) { }
    public virtual void OnEndDrag(PointerEvent e) { }
    public virtual void OnWheel(PointerEvent e) { }
}
