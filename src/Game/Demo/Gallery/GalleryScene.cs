namespace Sixfold.Game.Demo.Gallery;

/// <summary>The gallery shows downloaded content: if it is the first scene, it goes through the game's start and comes back.</summary>
public abstract class GalleryScene<TModel> : SceneFrame<TModel> where TModel : SceneModel
{
    protected override void OnStart()
    {
        base.OnStart();
        Fsm.Init(SqStateLoad);
    }

    protected abstract IEnumerator CoShow(StateStack s);

    private StateStackResult SqStateLoad(StateStack s)
    {
        if (!SharedStateDelegates.PushStateTransitionToBootUp(s, Name)) s.Swap(CoShow(s));
        return StateStackResult.Yield;
    }
}
