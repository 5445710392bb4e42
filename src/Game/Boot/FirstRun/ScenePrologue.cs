using Client.DataModel;

namespace Client.Scenes.Menus;

public sealed class ModelPrologue : ModelMenuBase;

/// <summary>A new player's first minutes: a story, in which he says his name.</summary>
public sealed class ScenePrologue : SceneMenuBase
{
    private const long Story = 1;

    protected override StateStackResult StateIdle(StateStack s)
    {
        switch (s.Phase++)
        {
            case 0:
                MenuStateDelegates.PushStateAddSceneLayerSequence(
                    s, this, Model!.LoadedLayerMap, "scenes/tutorial", "Tutorial_Adventure", false, false, Model.ResultDialog, Model.UICamera, Story, Model.LoadedLayerMap);
                break;
            case 1: TutorialManager.Instance.Save(s, GameData.TutorialStepOfPrologue); break;
            case 2: MenuStateDelegates.PushStateMenuScenesTransition(s, MenuScenes.AssetDownload, 0.05f, 0, null, new(MenuScenes.TutorialStory), true, false, TransitionCheck.None); break;
        }

        return StateStackResult.Yield;
    }
}
