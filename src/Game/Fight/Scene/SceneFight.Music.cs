namespace Client.Scenes.Fight;

/// <summary>The music of a phase.</summary>
public sealed partial class SceneFight
{
    public StateStackResult SqStateRequestBgm(StateStack s) => NotBuilt.Answer(Leave(s));
}
