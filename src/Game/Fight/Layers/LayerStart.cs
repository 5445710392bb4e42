namespace Client.Scenes.Fight;

/// <summary>Who fights whom. Above the board until it is over; then it leaves for good.</summary>
public sealed partial class LayerStart : SceneLayer<ModelFight>
{
    public override void Initialize(object?[]? argv)
    {
        base.Initialize(argv);
        SetModel(argv?.FirstOrDefault() as ModelFight);
        Fsm.Init(SqStateIdle);
    }

    private StateStackResult SqStateIdle(StateStack s)
    {
        if (s.Phase != 0) return StateStackResult.Yield;
        s.Phase = 1;
        PullLayer();
        Model?.SetFocusLayer(null);
        Model?.LoadedLayers.Remove(Name);
        SceneHelper.UnloadSceneWithName(Name);
        return NotBuilt.Answer(StateStackResult.Yield);
    }
}
