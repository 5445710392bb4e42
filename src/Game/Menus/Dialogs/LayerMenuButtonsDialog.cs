namespace Client.Scenes.Menus;

/// <summary>A dialog with buttons of its own. A click is kept for one frame, in which the dialog's state may act on it.</summary>
public abstract class LayerMenuButtonsDialog<TButton> : LayerMenuDialogBase
    where TButton : struct, Enum
{
    protected Clicked<TButton> Clicked { get; } = new();

    public override void Initialize(object?[]? argv)
    {
        base.Initialize(argv);
        Clicked.Clear();
    }

    public override void OnTickFrame()
    {
        base.OnTickFrame();
        Clicked.Clear();
    }

    [SceneCall] public override void OnClickedButton(string id) => Clicked.Take(id, Interactable);
}
