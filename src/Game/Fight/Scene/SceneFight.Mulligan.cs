namespace Client.Scenes.Fight;

/// <summary>Each side may change cards of its first hand.</summary>
public sealed partial class SceneFight
{
    public StateStackResult SqStateMulligan(StateStack s) => NotBuilt.Answer(Leave(s));
}
