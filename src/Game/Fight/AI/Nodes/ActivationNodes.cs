namespace Client.Scenes.Fight.AI;

/// <summary>Asks the minds of all abilities that a place's units could activate now whether to use them. Each thinks on its own copy.</summary>
internal sealed class ActivationSearch
{
    private readonly StateStack _stack = new();

    /// <summary>The abilities whose minds said yes. The last ability of the last unit is asked first.</summary>
    public List<AbilityContext> Approved { get; } = [];

    public void Begin(IEnumerable<UnitContext> units, AIController mind)
    {
        Approved.Clear();
        _stack.Init();
        foreach (var ability in units.SelectMany(mind.AbilityManager.GetActivatableAbilities)) _stack.Push(Ask(ability, mind));
    }

    /// <summary>True when all have answered.</summary>
    public bool Tick()
    {
        if (!_stack.IsEmpty) _stack.Tick();
        return _stack.IsEmpty;
    }

    private IEnumerator Ask(AbilityContext ability, AIController mind)
    {
        var answer = mind.Manager?.PushStateShouldInvokeAbilityAI(_stack, ability, new AIFightContext(mind.Context.OriginalFightContext));
        yield return null;
        if (answer?.ShouldInvokeAbility == true) Approved.Add(ability);
    }
}

/// <summary>Counts the place's abilities that are worth using.</summary>
public sealed class BranchExistsInvokeActivatedAbility : BranchStateBase
{
    public UnitPlace Place;
    public CompareConditionForInt CountCondition = null!;

    private readonly ActivationSearch _search = new();

    public override void OnEnter()
    {
        CanJudgeStatus = false;
        SetupOfAbilityManager(Context.OriginalFightContext);
        _search.Begin(Valid(Place), Controller);
    }

    public override void OnLate()
    {
        CanJudgeStatus = _search.Tick();
        base.OnLate();
    }

    protected override bool HasAchieveCriteria() => CountCondition.Compare(_search.Approved.Count);
}

/// <summary>Decides on one of them. If none is left after all, the phase ends.</summary>
public sealed class ResultUnitOfCanActivatedAbility : NexaStateBehaviour
{
    public UnitPlace Place;

    private readonly ActivationSearch _search = new();
    private bool _isDone;

    public override bool MovesItself => !_isDone;

    public override void OnEnter()
    {
        base.OnEnter();
        _isDone = false;
        SetupOfAbilityManager(Context.OriginalFightContext);
        _search.Begin(Valid(Place), Controller);
    }

    public override void OnUpdate()
    {
        if (_isDone || !_search.Tick()) return;
        _isDone = true;
        Result.SetInvokeActivatedAbilityContext(_search.Approved.FirstOrDefault());
        if (_search.Approved.Count == 0) Result.FixMainPhaseAction(MainPhaseAction.End);
        Log.AddBehaviorFooterText();
    }
}
