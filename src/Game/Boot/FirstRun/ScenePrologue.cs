namespace Client.Scenes.Menus;

public sealed class ModelPrologue : ModelMenuBase;

/// <summary>A new player's first minutes: a story in which the player enters a name.</summary>
public sealed class ScenePrologue : SceneMenuBase
{
    private const long Story = 1;

    protected override StateStackResult StateIdle(StateStack s)
    {
        s.Push(CoBegin(s));
        return StateStackResult.Yield;
    }

    private IEnumerator CoBegin(StateStack s)
    {
        LayerTutorialAdventure.Open(s, this, Story);
        yield return null;
        TutorialManager.Instance.Save(s, GameData.TutorialStepOfPrologue);
        yield return null;
        MenuStateDelegates.PushStateMenuScenesTransition(
            s, MenuScenes.AssetDownload, new(MenuScenes.TutorialStory), TransitionCheck.None, showUnitLoading: false);
        yield return null;
    }
}
