namespace Client.Scenes.Menus;

/// <summary>A screen whose buttons send their names. A tap waits for the states of one frame, and counts only while the screen is open for touches.</summary>
public abstract class LayerMenuButtons<TModel, TButton> : LayerMenuBase<TModel>
    where TModel : ModelMenuBase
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

    [SceneCall] public virtual void OnClickedButton(string name) => Clicked.Take(name, Interactable);
}
