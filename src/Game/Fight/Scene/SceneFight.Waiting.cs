namespace Client.Scenes.Fight;

/// <summary>What may be looked at while the other side acts.</summary>
public sealed partial class SceneFight
{
    /// <summary>Runs beside the fight for as long as it lasts.</summary>
    public StateStackResult SqStateWaitAsPlayer(StateStack s) => NotBuilt.Answer(StateStackResult.Yield);

    public StateStackResult SqStateWaitAsSpectator(StateStack s) => NotBuilt.Later(StateStackResult.Yield);
    public StateStackResult SqStateSpectator(StateStack s) => NotBuilt.Later(StateStackResult.Yield);
    public StateStackResult SqStateSpectatorBeforeStandUp(StateStack s) => NotBuilt.Later(StateStackResult.Yield);
}
