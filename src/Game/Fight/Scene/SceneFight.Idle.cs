namespace Client.Scenes.Fight;

/// <summary>Where a player decides by touch. Until that is built, the computer decides for both sides.</summary>
public sealed partial class SceneFight
{
    [Asks]
    public StateStackResult SqStateRide_Idle(StateStack s) => LeaveItToComputer(s, SqStateRide_AI);

    [Asks]
    public StateStackResult SqStateMain_Idle(StateStack s) => LeaveItToComputer(s, SqStateMain_AI);

    [Asks]
    public StateStackResult SqStateBattle_Idle(StateStack s) => LeaveItToComputer(s, SqStateBattle_AI);

    [Asks]
    public StateStackResult SqStateBattle_TutorialIdle(StateStack s) => LeaveItToComputer(s, SqStateBattle_AI);

    private static StateStackResult LeaveItToComputer(StateStack s, StateStackDelegate computer)
    {
        s.Swap(computer);
        return NotBuilt.Answer(StateStackResult.Continue);
    }
}
