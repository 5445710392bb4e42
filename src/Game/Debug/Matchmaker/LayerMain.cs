namespace Client.Scenes.Matchmaker;

/// <summary>Chooses between a fight on this machine and one between two.</summary>
public sealed class LayerMain : LayerMatchmaker
{
    protected override StateStackDelegate First => SqStateIdle;

    private StateStackResult SqStateIdle(StateStack s)
    {
        switch (ButtonName)
        {
            case "Exit": s.Push(SqStateExit); break;
            case "Back": Leave(); break;
            case "Settings": Open(s, single: true, LayerSettings.Mode.Single); break;
            case "CreateRoom" or "JoinRoom": Open(s, single: false); break;
        }

        return StateStackResult.Yield;
    }

    private void Open(StateStack s, bool single, params object?[] mode)
    {
        Model!.IsSingleMode = single;
        Open(s, "Matchmaker_" + ButtonName, mode);
    }
}
