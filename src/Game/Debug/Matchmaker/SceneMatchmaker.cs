namespace Client.Scenes.Matchmaker;

/// <summary>Sets up any fight: decks, seeds, rules, who plays and who begins.</summary>
public sealed class SceneMatchmaker : SceneFrame<ModelMatchmaker>
{
    public LayerMain? MainLayer { get; private set; }
    /// <summary>Shows the state of the connection; it lies above all screens and outside their chain.</summary>
    public LayerDebug? DebugLayer { get; private set; }

    public override bool OnEnter()
    {
        if (!base.OnEnter()) return false;
        SceneHelper.UnloadInactiveScenes();
        if (!Director.BootUpFinished)
        {
            SharedStateDelegates.PushStateTransitionToBootUp(Fsm, nameof(Matchmaker));
            return true;
        }

        Fsm.Init(_ => StateStackResult.Yield);
        Fsm.Push(SqStateInit);
        return true;
    }

    public override void Tick()
    {
        base.Tick();
        DebugLayer?.OnTickFrame();
    }

    private StateStackResult SqStateInit(StateStack s)
    {
        s.Pull();
        Open<LayerMain>(s, "Matchmaker_Main", layer => MainLayer = layer);
        SharedStateDelegates.PushStateLoadAdditiveSceneFromAssetBundle(s, "scenes/matchmaker", "Matchmaker_Debug", layer =>
        {
            DebugLayer = (LayerDebug)layer!;
            GameHelper.SetActive(DebugLayer, true);
            DebugLayer.Initialize([Model]);
        });
        return StateStackResult.Yield;
    }
}
