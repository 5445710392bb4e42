namespace Client.Scenes.Fight;

/// <summary>The first hands.</summary>
public sealed partial class SceneFight
{
    public StateStackResult SqStateDeal(StateStack s) => NotBuilt.Answer(Leave(s));
}
