namespace Sixfold.Engine;

/// <summary>A touch on its way to receivers. It may be passed on to another one.</summary>
public sealed class PointerEvent
{
    public int TouchId { get; init; }
    public Vector2 Position { get; set; }
    /// <summary>Where it began.</summary>
    public Vector2 Pressed { get; set; }
    public Vector2 Delta { get; set; }
    public Vector2 Wheel { get; set; }
    public bool Dragging { get; set; }
    /// <summary>The topmost object at the place where it began.</summary>
    public SceneObject? Target { get; set; }
    public Vector2 Travel => Position - Pressed;
}

public interface IPointer { }
public interface IDown : IPointer { void OnDown(PointerEvent e); }
public interface IUp : IPointer { void OnUp(PointerEvent e); }
public interface IClick : IPointer { void OnClick(PointerEvent e); }
public interface IEnter : IPointer { void OnEnter(PointerEvent e); }
public interface IExit : IPointer { void OnExit(PointerEvent e); }
public interface IBeginDrag : IPointer { void OnBeginDrag(PointerEvent e); }
public interface IEndDrag : IPointer { void OnEndDrag(PointerEvent e); }

public interface IDrag : IPointer
{
    void OnDrag(PointerEvent e);
    /// <summary>False leaves the drag to receivers further out; asked again with each move.</summary>
    bool TakesDrag(PointerEvent e) => e.Travel.Length() >= Input.DragDistance;
}

public interface IWheel : IPointer
{
    void OnWheel(PointerEvent e);
    /// <summary>False leaves the wheel to receivers further out.</summary>
    bool TakesWheel(PointerEvent e) => true;
}
