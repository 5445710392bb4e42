namespace Client.Scenes.Fight;

/// <summary>Lets the computer decide.</summary>
public sealed partial class SceneFight
{
    public StateStackResult SqStateRide_AI(StateStack s) => Swap(s, SqStateRide_Exit);
    public StateStackResult SqStateMain_AI(StateStack s) => Swap(s, SqStateMain_Exit);
    public StateStackResult SqStateBattle_AI(StateStack s) => Swap(s, SqStateBattle_Exit);

    private static StateStackResult Swap(StateStack s, StateStackDelegate next)
    {
        s.Swap(next);
        return NotBuilt.Answer(StateStackResult.Continue);
    }
}
