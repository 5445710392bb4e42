namespace Client.Scenes.Menus;

/// <summary>The tutorial's steps on home's screens, and the marks on what isn't open yet.</summary>
public abstract partial class LayerHomeBase
{
    private protected static TutorialManager Guide => TutorialManager.Instance;

    /// <summary>Banners appear when the tutorial is over and the first lessons are open.</summary>
    private protected static bool ShowsBanners => Guide.HasTutorialFinished && TutorialConditions.IsSceneOpend(TutorialScene.TrainingFight);

    /// <summary>The screen whose tutorial steps run here.</summary>
    private protected virtual TutorialScene GuidedScene => TutorialScene.Home;

    public virtual void SetOverlapIcons()
    {
        Guide.SetOverlapIcons();
        Model?.MenuFooter?.SetOverlapIcons();
        Guide.SetShouldShowExclamationIcons(TutorialScene.MyRoom);
        Guide.SetShouldShowExclamationIcons(TutorialScene.FightTop);
    }

    public virtual void PushStateCheckTutorial(StateStack s)
    {
        if (Guide.IsStepRunning)
        {
            s.Push(StateEndTutorial(s));
        }
        else
        {
            Guide.SetupStep(GuidedScene);
            if (Guide.IsStepRunning) s.Push(StateStartTutorial(s));
        }

        SetOverlapIcons();
    }

    /// <summary>Runs the guide's step until it waits for the player, or is done.</summary>
    protected virtual IEnumerator StateStartTutorial(StateStack s)
    {
        do
        {
            RunNextSubStep(s);
            yield return null;
            if (Guide.IsOperateStep) yield break;
        }
        while (!Guide.IsSubStepAllEnd);
        yield return CoFinishStep(s);
    }

    /// <summary>Runs the rest of a step when the player has done what it asked for.</summary>
    protected virtual IEnumerator StateEndTutorial(StateStack s)
    {
        do
        {
            RunNextSubStep(s);
            yield return null;
        }
        while (!Guide.IsSubStepAllEnd);
        yield return CoFinishStep(s);
    }

    private IEnumerator CoFinishStep(StateStack s)
    {
        var tapped = Guide.LastTap;
        Guide.FinishRunningStep(s, true);
        yield return null;
        SetOverlapIcons();
        // A player who responds to the guide by tapping the tab that it points to goes there.
        var tab = tapped is { } place ? GetUIComponentAtPosition<Button>(place, penetrate: true) : null;
        if (tab != null) Model?.MenuFooter?.Tap(tab);
    }

    private protected void RunNextSubStep(StateStack s) => Guide.RunNextSubStep(s, this);
}
