namespace Client.Scenes.Fight;

/// <summary>A widget that follows the fight by itself: it ticks with the model's tree, and only while it has a model.</summary>
public abstract class FightWidget : TaskNode, IModelReceptor<ModelFight>
{
    public ModelFight? Model { get; private set; }
    public FightContext? Context { get; private set; }

    /// <summary>The state at the bottom of its stack.</summary>
    protected virtual StateStackDelegate First => _ => StateStackResult.Yield;

    public virtual void SetModel(ModelFight? model)
    {
        Model = model;
        Context = model == null ? null : model.Context;
        Fsm.Init(First);
    }

    public override void OnLeave() => Fsm.Term();

    public override int OnUpdate(float dt)
    {
        if (Model != null && Context != null) Follow(dt);
        return 0;
    }

    protected virtual void Follow(float dt) => Fsm.Tick();

    protected static void Say(Label? label, string text)
    {
        if (label != null && label.Text != text) label.Text = text;
    }
}
