namespace Client.Scenes.Menus;

/// <summary>Ticks a touch panel in a task tree, with the gestures of its screen.</summary>
public class TaskEventPanel<TModel> : TaskNode where TModel : ModelMenuBase
{
    private LayerMenuBase<TModel>? _layer;

    [Scene] public UIEventPanel? Panel;

    public void Initialize(LayerMenuBase<TModel> layer) => _layer = layer;

    public override int OnUpdate(float dt)
    {
        Panel?.OnUpdate(_layer?.Gestures);
        return 0;
    }
}
