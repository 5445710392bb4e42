using Client.Scenes.BootUp;
using Plinth.Media.Middleware;

namespace Client.Scenes.Title;

/// <summary>Where play begins: the first picture, and the way from it to wherever this player was last.</summary>
public sealed class SceneTitle : SceneFrame<ModelTitle>
{
    [Scene] public LayerMain? MainLayer;

    public override bool OnEnter()
    {
        if (!base.OnEnter()) return false;
        SceneHelper.UnloadInactiveScenes();
        if (SharedStateDelegates.PushStateTransitionToBootUp(Fsm, SceneBootUp.TitleSceneName)) return true;
        // The title notes itself, whichever way it was opened: others look where they came from.
        Director.ThisScene = SceneBootUp.TitleSceneName;
        Fsm.Init(SqStateIdle);
        Fsm.Push(SqStateInit);
        return true;
    }

    private static StateStackResult SqStateIdle(StateStack s) => StateStackResult.Yield;

    /// <summary>Loads the sounds: a downloaded sheet may know newer voices than the program's own.</summary>
    private StateStackResult SqStateInit(StateStack s)
    {
        s.Pull();
        if (new DownloadContext().AssetDownloaded) CueManager.Register("title", "title.acb");
        MainLayer!.Initialize([Model]);
        PushLayer(MainLayer);
        return StateStackResult.Yield;
    }
}
