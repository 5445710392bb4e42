namespace Client.Scenes.Fight;

/// <summary>From the setup that a menu left to the first turn.</summary>
public sealed partial class SceneFight
{
    public void InitializeInternal() => NotBuilt.Answer();

    /// <summary>Here every fight of a player goes over to its turns: a new one, a restored one, and one that fell out of step.</summary>
    public StateStackResult SqStateStartAsPlayer(StateStack s)
    {
        s.Swap(SqStateTurn);
        return NotBuilt.Answer(StateStackResult.Yield);
    }
}
