namespace Client.Scenes.Menus;

/// <summary>The tutorial's steps on home's screens, and the marks of what isn't open yet.</summary>
public abstract partial class LayerHomeBase
{
    private protected static TutorialManager Guide => TutorialManager.Instance;

    /// <summary>Banners come when the tutorial is over and the first lessons are open.</summary>
    private protected static bool ShowsBanners => Guide.HasTutorialFinished && TutorialConditions.IsSceneOpend(TutorialScene.TrainingFight);

    /// <summary>Whose steps are taken here.</summary>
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
            s.Push(StateEndTutorial);
        }
        else
        {
            Guide.SetupStep(GuidedScene);
            if (Guide.IsStepRunning) s.Push(StateStartTutorial);
        }

        SetOverlapIcons();
    }

    /// <summary>Until the step waits for the player, or is done.</summary>
    protected virtual StateStackResult StateStartTutorial(StateStack s)
    {
        if (s.Phase == 0)
        {
            s.Phase = 1;
            RunNextSubStep(s);
        }
        else if (s.Phase == 1 && !Guide.IsOperateStep && !Guide.IsSubStepAllEnd)
        {
            s.Phase = 0;
        }
        else if (s.Phase == 1 && !Guide.IsOperateStep)
        {
            s.Phase = 2;
            Guide.FinishRunningStep(s, true);
        }
        else
        {
            if (s.Phase == 2) SetOverlapIcons();
            s.Pull();
        }

        return StateStackResult.Yield;
    }

    /// <summary>The player has done what the step asked for: the rest of it.</summary>
    protected virtual StateStackResult StateEndTutorial(StateStack s)
    {
        switch (s.Phase)
        {
            case 0:
                s.Phase = 1;
                RunNextSubStep(s);
                break;
            case 1 when !Guide.IsSubStepAllEnd:
                s.Phase = 0;
                break;
            case 1:
                s.Phase = 2;
                Guide.FinishRunningStep(s, true);
                break;
            default:
                SetOverlapIcons();
                s.Pull();
                break;
        }

        return StateStackResult.Yield;
    }

    private protected void RunNextSubStep(StateStack s) => Guide.RunNextSubStep(s, this);
}
