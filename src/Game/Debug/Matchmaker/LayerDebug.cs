using Plinth.Networking;

namespace Client.Scenes.Matchmaker;

/// <summary>A line about the connection over all of the matchmaker's screens.</summary>
public sealed class LayerDebug : LayerMatchmaker
{
    [Scene] public Label? ConnectingLabel, RoomLabel, PlayersLabel;

    protected override StateStackDelegate First => _ => StateStackResult.Yield;

    public override void OnTickFrame()
    {
        base.OnTickFrame();
        var comm = Director.CommManager;
        Tell(ConnectingLabel, $"connecting : {(comm?.Connected == true ? "true" : "false")}");
        Tell(RoomLabel, $"room : {(comm?.InRoom == true ? Model?.RoomName : "---")}");
        Tell(PlayersLabel, $"players : {CountPlayers(comm)}");
    }

    internal static int CountPlayers(CommManager? comm) => comm?.Room is { } room ? 1 + room.Others.Count : 0;

    private static void Tell(Label? label, string text)
    {
        if (label != null) label.Text = text;
    }
}
