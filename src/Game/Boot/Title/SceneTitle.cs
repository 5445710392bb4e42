using Client.Scenes.BootUp;
using Plinth.Media.Middleware;

namespace Client.Scenes.Title;

/// <summary>Where the game begins: the first picture, and the way from it to wherever this player was last.</summary>
public sealed class SceneTitle : SceneFrame<ModelTitle>
{
    [Scene] public LayerMain? MainLayer;

    public override bool OnEnter()
    {
        if (!base.OnEnter()) return false;
        SceneHelper.UnloadInactiveScenes();
        if (SharedStateDelegates.PushStateTransitionToBootUp(Fsm, SceneBootUp.TitleSceneName)) return true;
        // Other scenes look here to see where they came from, however the title was opened.
        Director.ThisScene = SceneBootUp.TitleSceneName;
        Fsm.Init(SqStateIdle);
        Fsm.Push(SqStateInit);
        return true;
    }

    private static StateStackResult SqStateIdle(StateStack s) => StateStackResult.Yield;

    /// <summary>Loads the sounds: a downloaded sheet may have newer voices than the program's own.</summary>
    private StateStackResult SqStateInit(StateStack s)
    {
        s.Pull();
        if (new DownloadContext().AssetDownloaded) CueManager.Register("title", "title.acb");
        MainLayer!.Initialize([Model]);
        PushLayer(MainLayer);
        return StateStackResult.Yield;
    }
}
