namespace Client.Scenes.Menus;

/// <summary>Lessons that one screen gives by itself.</summary>
public sealed partial class TutorialManager
{
    /// <summary>What is due on this screen, word after word, each until it is tapped away. Another screen's lesson goes on there.</summary>
    public void PushStateLesson(StateStack s, SceneLayerBase layer, ModelMenuBase model, TutorialScene scene)
    {
        SetupStep(scene);
        if (GameData.TutorialConditionsTable?[RunningStep]?.Scene != (int)scene) return;
        s.Push(level =>
        {
            if (IsSubStepAllEnd)
            {
                level.Pull();
                FinishRunningStep(level, shouldPlayPrevMusic: true);
            }
            else
            {
                RunNextSubStep(level, layer, model.LoadedLayerMap, model.UICamera);
            }

            return StateStackResult.Yield;
        });
    }
}
