namespace Client.Scenes.DebugMenu.Examples;

public enum ExampleButtonId { None, Exit, Start, Tour }

/// <summary>What the samples share: their buttons, and the way out.</summary>
public abstract class LayerExample : LayerWorkshop<ModelDebugMenu, ExampleButtonId>
{
    protected override StateStackDelegate First => SqStateIdle;

    public override void OnTickFrame()
    {
        if (Clicked.Id == ExampleButtonId.Exit) PullLayer();
        else base.OnTickFrame();
    }

    protected abstract StateStackResult SqStateIdle(StateStack s);
}
