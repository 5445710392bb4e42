namespace Client.Scenes.Matchmaker;

/// <summary>Chooses between a fight on this machine and one between two machines.</summary>
public sealed class LayerMain : LayerMatchmaker
{
    protected override StateStackDelegate First => SqStateIdle;

    private StateStackResult SqStateIdle(StateStack s)
    {
        switch (Clicked.Id)
        {
            case MatchmakerButtonId.Exit: s.Push(SqStateExit); break;
            case MatchmakerButtonId.Back: Leave(); break;
            case MatchmakerButtonId.Settings:
                Model!.IsSingleMode = true;
                LayerSettings.Open(s, this, LayerSettings.Mode.Single);
                break;
            case MatchmakerButtonId.CreateRoom or MatchmakerButtonId.JoinRoom:
                Model!.IsSingleMode = false;
                Open<LayerMatchmaker>(s, $"Matchmaker_{Clicked.Id}");
                break;
        }

        return StateStackResult.Yield;
    }
}
