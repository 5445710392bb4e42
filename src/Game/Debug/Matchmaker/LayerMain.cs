namespace Client.Scenes.Matchmaker;

/// <summary>Chooses between a fight on this machine and one between two.</summary>
public sealed class LayerMain : LayerMatchmaker
{
    protected override StateStackDelegate First => SqStateIdle;

    private StateStackResult SqStateIdle(StateStack s)
    {
        switch (Clicked.Id)
        {
            case MatchmakerButtonId.Exit: s.Push(SqStateExit); break;
            case MatchmakerButtonId.Back: Leave(); break;
            case MatchmakerButtonId.Settings: Open(s, single: true, LayerSettings.Mode.Single); break;
            case MatchmakerButtonId.CreateRoom or MatchmakerButtonId.JoinRoom: Open(s, single: false); break;
        }

        return StateStackResult.Yield;
    }

    private void Open(StateStack s, bool single, params object?[] mode)
    {
        Model!.IsSingleMode = single;
        Open<LayerMatchmaker>(s, $"Matchmaker_{Clicked.Id}", more: mode);
    }
}
