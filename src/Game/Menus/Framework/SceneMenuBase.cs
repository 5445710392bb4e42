namespace Client.Scenes.Menus;

/// <summary>A scene outside the fight: it loads what its bars need, starts its music and watches for a new day while it is idle.</summary>
public class SceneMenuBase : SceneFrame<ModelMenuBase>
{
    [Scene] public bool UseMenuHeader, UseMenuFooter;
    /// <summary>Where the bars stand.</summary>
    [Scene] public Transform? UIParent;

    protected virtual void Initialize(StateStack s)
    {
        NotBuilt.Answer();
        s.Init(StateIdle);
        s.Push(StateInit);
    }

    protected virtual void PushStateLayerOut(StateStack s) { }

    protected virtual StateStackResult StateInit(StateStack s)
    {
        s.Pull();
        return StateStackResult.Yield;
    }

    protected virtual StateStackResult StateIdle(StateStack s)
    {
        MenuStateDelegates.PushStateServerDateAndAssetVersionChangedSequence(s);
        return StateStackResult.Yield;
    }

    protected StateStackResult StatePullLayer(StateStack s) => NotBuilt.Answer(s);
    protected bool IsDateChangeByForcedHome_() => NotBuilt.Answer(false);
}
