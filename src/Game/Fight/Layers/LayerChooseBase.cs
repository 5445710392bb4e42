namespace Client.Scenes.Fight;

/// <summary>How many cards a choice takes.</summary>
public enum AdoptionType
{
    ForceMax = 0, AllowUntil = 1, RandomMax = 2, NeedMax = 3,
}

/// <summary>A question over the board. It answers once, through one of its callbacks, and leaves.</summary>
public abstract partial class LayerChooseBase : SceneLayerBase
{
    private ModelFight? _model;
    private Action? _answer;

    public override void Initialize(object?[]? argv)
    {
        base.Initialize(argv);
        _model = argv?.FirstOrDefault() as ModelFight;
    }

    /// <summary>As long as there is nothing to see, the resolver answers in the first tick.</summary>
    protected void AnswerAtOnce(Action answer)
    {
        NotBuilt.Answer();
        _answer = answer;
    }

    public override void OnTickFrame()
    {
        if (_answer is not { } answer) return;
        _answer = null;
        answer();
        PullLayer();
        _model?.SetFocusLayer(null);
    }
}

/// <summary>A question about cards.</summary>
public abstract partial class LayerChooseCardBase : LayerChooseBase;
