namespace Client.Scenes.Fight;

/// <summary>Goes on with a saved fight.</summary>
public sealed partial class SceneFight
{
    /// <summary>Builds the board anew from the fight's state.</summary>
    public StateStackResult SqStateRestore(StateStack s) => NotBuilt.Answer(Leave(s));
}
