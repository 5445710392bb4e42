namespace Client.Scenes.DebugMenu;

/// <summary>A screen for developers: its buttons send their names, which are valid for one frame, and it starts over whenever it is reset.</summary>
public abstract class LayerWorkshop<TModel, TButton> : SceneLayer<TModel>
    where TModel : SceneModel
    where TButton : struct, Enum
{
    protected Clicked<TButton> Clicked { get; } = new();

    /// <summary>The first procedure after each reset.</summary>
    protected abstract StateStackDelegate First { get; }

    public override void Reset()
    {
        base.Reset();
        SetModel(null);
        Clicked.Clear();
        Fsm.Init(First);
    }

    public override void OnTickFrame()
    {
        base.OnTickFrame();
        Clicked.Clear();
    }

    [SceneCall] private void OnButtonClicked(string name) => Clicked.Take(name);
}
