namespace Client.Scenes.Menus;

/// <summary>Lessons that one screen gives by itself.</summary>
public sealed partial class TutorialManager
{
    /// <summary>The running step's parts, one after the other, until it waits for something that the player does, or is done.</summary>
    public IEnumerator CoRunStep(StateStack s, IOpener from)
    {
        do
        {
            RunNextSubStep(s, from);
            yield return null;
        }
        while (!IsOperateStep && !IsSubStepAllEnd);
        if (!IsOperateStep) FinishRunningStep(s, shouldPlayPrevMusic: true);
        yield return null;
    }

    /// <summary>What is due on this screen, word after word, each until it is tapped away. Another screen's lesson goes on there.</summary>
    public void PushStateLesson(StateStack s, IOpener from, TutorialScene scene)
    {
        SetupStep(scene);
        if (GameData.TutorialConditionsTable?[RunningStep]?.Scene == (int)scene) s.Push(CoRunStep(s, from));
    }
}
