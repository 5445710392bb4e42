namespace Client.Scenes.Menus;

/// <summary>Reports finished steps to the server, whose answer is the new progress.</summary>
public sealed partial class TutorialManager
{
    public void FinishRunningStep(StateStack s, bool shouldPlayPrevMusic)
    {
        if (IsStepRunning) FinishStep(s, RunningStep, shouldPlayPrevMusic);
    }

    public void FinishStep(StateStack s, int step, bool shouldPlayPrevMusic)
    {
        Save(s, step);
        ResetStep(shouldPlayPrevMusic);
    }

    public void Save(StateStack s, int step)
    {
        if (step != 0) s.Push(CoStateCompleteStep_(s, step));
    }

    private IEnumerator CoStateCompleteStep_(StateStack s, int step)
    {
        SharedStateDelegates.PushStateRequestUpdateTutorialStepApi(s, GameData.TutorialStep | 1L << step);
        yield return null;
        SetOverlapIcons();
    }
}
