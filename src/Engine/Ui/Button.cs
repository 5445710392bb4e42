namespace Sixfold.Engine;

public class Button : Control, IClick
{
    [Scene] public ControlEvent Clicked { get; private set; } = new();

    public virtual void OnClick(PointerEvent e)
    {
        if (Usable) Clicked.Raise();
    }
}
