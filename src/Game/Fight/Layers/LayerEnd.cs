namespace Client.Scenes.Fight;

/// <summary>Who has won. It stays to the end; once it has been seen, the scene below goes on towards its exit.</summary>
public sealed partial class LayerEnd : SceneLayer<ModelFight>
{
    public override void Initialize(object?[]? argv)
    {
        base.Initialize(argv);
        SetModel(argv?.FirstOrDefault() as ModelFight);
        Fsm.Init(SqStateIdle);
    }

    private StateStackResult SqStateIdle(StateStack s)
    {
        ShouldDive = true;
        return NotBuilt.Answer(StateStackResult.Yield);
    }
}
