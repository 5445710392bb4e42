namespace Client.Scenes.Fight;

/// <summary>The chain of sub-steps: each shows something, acts, waits, and is followed by the next, up to one that has a point of its own.</summary>
public sealed partial class LayerAdditionalDisplay
{
    private const int Nothing = -1;

    private int _mainStepIndex;

    /// <summary>The next sub-step; -1 while none is running.</summary>
    public int SubStepIndex { get; private set; } = Nothing;
    /// <summary>The sub-step that a passed point has requested.</summary>
    public int StartSubStepIndex { get; private set; } = Nothing;
    /// <summary>All of the step has been shown.</summary>
    public bool Finished { get; private set; }

    private AdditionalDisplayStep.Step? Step => StepInfo == null ? null : StepInfo.Steps.SafeGetElementAt(_mainStepIndex);
    /// <summary>The one that is on the screen.</summary>
    private AdditionalDisplayStep.SubStep? Shown => Step?.SubSteps.SafeGetElementAt(SubStepIndex - 1);

    private StateStackResult SqStateIdle(StateStack s)
    {
        if (StartSubStepIndex == Nothing) return StateStackResult.Yield;
        SubStepIndex = StartSubStepIndex;
        IsTalkDue = false;
        s.Push(SqStateSetDisplay);
        return StateStackResult.Yield;
    }

    private StateStackResult SqStateSetDisplay(StateStack s)
    {
        s.Pull();
        if (IsEnableExec(SubStepIndex)) Show(s, Step!.SubSteps[SubStepIndex]);
        else End();
        return StateStackResult.Yield;
    }

    private bool IsEnableExec(int index) => Step?.SubSteps.SafeGetElementAt(index) is { } step && (index == StartSubStepIndex || step.Follows);

    private void Show(StateStack s, AdditionalDisplayStep.SubStep step)
    {
        UpdateFieldButtonActive();
        (CurrentWaitType, WaitArg, _since) = (step.WaitType, step.WaitArg, (Context!.TurnCount, Context.FightPhase));
        Model!.EnqueueOverlay(default);
        s.Push(StateOf(step.WaitType));
        ExecDisplay(s, step);
        EnableArrowCursor();
        SendCommand(s, step.Command);
        SubStepIndex++;
    }

    private void End()
    {
        ReleaseGesture();
        ClearDisplay();
        Finished = SubStepIndex >= (Step?.SubSteps.Count ?? 0);
        // After an action of the player's own the fight goes on for them; otherwise the script soon continues.
        Block(!Finished && Step?.IsFree != true && CurrentWaitType != AdditionalDisplayStep.WaitType.Programmable);
        Model!.TickEnabled = true;
        CurrentWaitType = AdditionalDisplayStep.WaitType.TapToScreen;
        SubStepIndex = Nothing;
        if (!IsTalkDue) StartSubStepIndex = Nothing;
        ProgrammableCondition = "";
    }
}
