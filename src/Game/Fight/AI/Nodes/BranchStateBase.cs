namespace Client.Scenes.Fight.AI;

/// <summary>A question with two ways to go on.</summary>
public abstract class BranchStateBase : NexaStateBehaviour
{
    public State? SuccessState, FailureState;

    /// <summary>False delays the judgement until something else has ended.</summary>
    public bool CanJudgeStatus { get; set; } = true;
    public sealed override bool MovesItself => true;

    public override void OnLate()
    {
        if (CanJudgeStatus) Judge(HasAchieveCriteria());
    }

    protected abstract bool HasAchieveCriteria();

    private void Judge(bool success)
    {
        Log.AddLineText(success ? "SuccessStateへ遷移" : "FailureStateへ遷移", success ? AIDebugLog.Green : AIDebugLog.Red);
        Go(success ? SuccessState : FailureState);
        Log.AddBehaviorFooterText();
    }
}
