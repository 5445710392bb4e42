using Client.DataModel.Tables;

namespace Client.Scenes.Fight;

/// <summary>The fight reports the points that it passes. A point may begin a sub-step of the script, at the first pass or a later one.</summary>
public sealed partial class LayerAdditionalDisplay
{
    /// <summary>Points that procedures report by hand.</summary>
    public enum ProgrammableCallPoint
    {
        None = 0, command_call = 1, command_call_end = 2, command_ride = 3, command_ride_end = 4, command_trigger = 5, Point_End = 6,
    }

    private readonly Passes<TurnProgressId> _turn = new(step => (step.ProgressId, step.ProgressPassed));
    private readonly Passes<CheckProgressId> _check = new(step => (step.CheckProgressId, step.CheckProgressPassed));
    private readonly Passes<AbilityProgressId> _ability = new(step => (step.AbilityProgressId, step.AbilityProgressPassed));

    public TurnProgressId CurrentProggressId => _turn.Latest;
    public CheckProgressId CurrentCheckProggressId => _check.Latest;
    public AbilityProgressId CurrentAbilityProggressId => _ability.Latest;
    public ProgrammableCallPoint CurrentCallPointProggressId { get; private set; }
    /// <summary>The last event, while the script waits for one.</summary>
    public string ProgrammableCondition { get; private set; } = "";

    private bool HasScript => Context != null && (Context.IsTutorialFight || Context.IsExtraFight);

    public void Trigger(TurnProgressId progressId, List<StoryFightTalkRecord>? talks) => Trigger(_turn, progressId, talks);

    public void Trigger(CheckProgressId progressId, List<StoryFightTalkRecord>? talks)
    {
        if (progressId is not (CheckProgressId.AutoAbility_Start or CheckProgressId.AutoAbility_End)) Trigger(_check, progressId, talks);
    }

    public void Trigger(AbilityProgressId progressId, List<StoryFightTalkRecord>? talks) => Trigger(_ability, progressId, talks);

    public void Trigger(ProgrammableCallPoint progressId, List<StoryFightTalkRecord>? talks)
    {
        if (progressId == ProgrammableCallPoint.None || !HasScript && !Talks(talks)) return;
        CurrentCallPointProggressId = progressId;
        if (StepInfo != null && Talks(talks)) BeginTalk(progressId.ToString(), talks!);
    }

    /// <summary>Something happened that a script may have waited for.</summary>
    public void ProgrammableWaitEnd(string condition, List<StoryFightTalkRecord>? talks)
    {
        if (Talks(talks)) Trigger(Enum.TryParse("command_" + condition, out ProgrammableCallPoint point) ? point : ProgrammableCallPoint.None, talks);
        else if (CurrentWaitType == AdditionalDisplayStep.WaitType.Programmable) ProgrammableCondition = condition;
    }

    private void Trigger<T>(Passes<T> passes, T id, List<StoryFightTalkRecord>? talks) where T : struct, Enum
    {
        if (EnumCode<T>.ToInt(id) == 0 || !HasScript && !Talks(talks)) return;
        var count = passes.Pass(id);
        if (StepInfo == null) return;
        if (Talks(talks))
        {
            BeginTalk(id.ToString(), talks!);
            return;
        }

        _mainStepIndex = 0;
        Begin(Step?.SubSteps.Find(step => passes.Asked(step) == (id.ToString(), count)));
    }

    /// <summary>Whatever the fight passes meanwhile, a chosen talk comes next: it won't be chosen again.</summary>
    private void BeginTalk(string point, List<StoryFightTalkRecord> talks)
    {
        if (IsTalkDue) return;
        var chosen = ReadStoryTalk(point, talks);
        IsTalkDue = chosen != null;
        Begin(chosen);
    }

    /// <summary>The screen's next tick begins it. Null cancels what was about to begin.</summary>
    private void Begin(AdditionalDisplayStep.SubStep? step)
    {
        StartSubStepIndex = step == null ? Nothing : Step!.SubSteps.IndexOf(step);
        if (step != null) Block(step.BlockRayCast);
    }

    private bool Talks(List<StoryFightTalkRecord>? talks) => Context?.IsStoryFight == true && talks?.Count > 0;

    /// <summary>How often the fight has passed each point of one kind.</summary>
    private sealed class Passes<T>(Func<AdditionalDisplayStep.SubStep, (string Id, int Count)> asked) where T : struct, Enum
    {
        private readonly int[] _counts = new int[Enum.GetValues<T>().Length];

        public T Latest { get; private set; }
        public Func<AdditionalDisplayStep.SubStep, (string Id, int Count)> Asked => asked;

        public int Pass(T id)
        {
            Latest = id;
            return ++_counts[EnumCode<T>.ToInt(id)];
        }

        public bool IsLatest(string name) => Enum.TryParse(name, out T id) && EnumCode<T>.ToInt(id) == EnumCode<T>.ToInt(Latest);
    }
}
