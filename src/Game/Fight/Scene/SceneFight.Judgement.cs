namespace Client.Scenes.Fight;

/// <summary>Looks in every frame whether the fight is over.</summary>
public sealed partial class SceneFight
{
    /// <summary>True when it is: then the main stack belongs to the end.</summary>
    private bool UpdateJudgement(StateStack s)
    {
        if (Context.Finished) return true;
        if (!Context.HasJudged) return false;
        s.Init();
        Context.Finish();
        return NotBuilt.Answer(true);
    }

    private void CloseDecisionDrawerButtons() => NotBuilt.Answer();
    private bool UpdateTimer() => NotBuilt.Answer(false);
    private void UpdateMenuButton() => NotBuilt.Answer();
}
