namespace Client.Scenes.Fight;

/// <summary>Turns while the player's own time runs.</summary>
public sealed class UIHourglass : Component, IModelReceptor<ModelFight>
{
    [Scene] public Animator? Animator;

    public StateStack Fsm { get; } = new();
    public ModelFight? Model { get; private set; }
    public FightContext? Context { get; private set; }

    private bool IsTimeRunning => Context!.TurnPlayer is { IsOwner: true, TimerStarted: true, TimerEnabled: true };

    public void SetModel(ModelFight? model) => (Model, Context) = (model, model == null ? null : model.Context);

    protected override void OnCreate() => Fsm.Init(SqStateWait);

    protected override void OnFrame()
    {
        if (Model != null && Context != null) Fsm.Tick();
    }

    protected override void OnDestroyed() => Fsm.Term();

    private StateStackResult SqStateWait(StateStack s)
    {
        if (Context!.StandUpFinished && Context.TimeLimitRequired && IsTimeRunning) Command(s, 1, SqStateIdle);
        return StateStackResult.Yield;
    }

    private StateStackResult SqStateIdle(StateStack s)
    {
        if (!IsTimeRunning) Command(s, 0, SqStateWait);
        return StateStackResult.Yield;
    }

    private void Command(StateStack s, int number, StateStackDelegate next)
    {
        Animator?.Set("Command", number);
        s.Swap(next);
    }
}
