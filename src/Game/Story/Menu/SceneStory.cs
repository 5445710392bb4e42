namespace Client.Scenes.Menus.Story;

/// <summary>The scene in which chapters and episodes are chosen.</summary>
public sealed class SceneStory : SceneMenuBase
{
    public ModelStory? ModelStory => Model as ModelStory;

    protected override StateStackResult StateIdle(StateStack s)
    {
        if (MenuStateDelegates.PushStateServerDateAndAssetVersionChangedSequence(s)) return StateStackResult.Yield;
        LeaveOnlineRoom();
        LayerStoryTop.Open(s, this);
        return StateStackResult.Yield;
    }
}
