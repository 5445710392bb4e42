namespace Client.Scenes.DebugMenu.Examples;

public enum ExampleButtonId { None, Exit, Start, Tour }

/// <summary>What the samples share: their buttons, and the way out.</summary>
public abstract class LayerExample : SceneLayer<ModelDebugMenu>
{
    protected readonly Clicked<ExampleButtonId> Clicked = new();

    public override void Reset()
    {
        base.Reset();
        SetModel(null);
        Clicked.Clear();
        Fsm.Init(SqStateIdle);
    }

    public override void OnTickFrame()
    {
        if (Clicked.Id == ExampleButtonId.Exit) PullLayer();
        else base.OnTickFrame();
        Clicked.Clear();
    }

    protected abstract StateStackResult SqStateIdle(StateStack s);

    [SceneCall] private void OnButtonClicked(string name) => Clicked.Take(name);
}
