namespace Sixfold.Engine;

/// <summary>A touch on its way to receivers. It may be passed on to another one.</summary>
public sealed class PointerEvent
{
    public int TouchId { get; init; }
    public Vector2 Position { get; set; }
    public Vector2 Pressed { get; set; }
    public Vector2 Delta { get; set; }
    public Vector2 Wheel { get; set; }
    public bool Dragging { get; set; }
    public SceneObject? Target { get; set; }
}

public interface IPointer { }
public interface IDown : IPointer { void OnDown(PointerEvent e); }
public interface IUp : IPointer { void OnUp(PointerEvent e); }
public interface IClick : IPointer { void OnClick(PointerEvent e); }
public interface IEnter : IPointer { void OnEnter(PointerEvent e); }
public interface IExit : IPointer { void OnExit(PointerEvent e); }
public interface IBeginDrag : IPointer { void OnBeginDrag(PointerEvent e); }
public interface IDrag : IPointer { void OnDrag(PointerEvent e); }
public interface IEndDrag : IPointer { void OnEndDrag(PointerEvent e); }
public interface IWheel : IPointer { void OnWheel(PointerEvent e); }
