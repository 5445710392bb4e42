namespace Client.Scenes.Matchmaker;

/// <summary>Opens a room under a name that the developer types. Players who join it meet the developer at the settings.</summary>
public sealed class LayerCreateRoom : LayerMatchmaker
{
    private const int Players = 2;

    [Scene] public TextField? RoomNameInputField;

    protected override StateStackDelegate First => SqStateIdle;

    private StateStackResult SqStateIdle(StateStack s)
    {
        switch (Clicked.Id)
        {
            case MatchmakerButtonId.Submit when RoomNameInputField != null && RoomNameInputField.Text != "":
                s.Push(SqStateConnect(s, RoomNameInputField.Text));
                break;
            case MatchmakerButtonId.Back: Leave(); break;
            case MatchmakerButtonId.Exit: s.Push(SqStateExit); break;
        }

        return StateStackResult.Yield;
    }

    private IEnumerator SqStateConnect(StateStack s, string name)
    {
        SharedStateDelegates.PushStateConnectToRooms(s, removeProperties: true, autoJoinLobby: true);
        yield return null;
        SharedStateDelegates.PushStateCreateRoomsRoom(s, "", name, "description", Players, null);
        yield return null;
        var rooms = Director.CommManager!;
        if (!rooms.InRoom) yield break;
        Model!.RoomName = rooms.CurrentRoom!.Name;
        rooms.SetRoomCustomProperty(ModelMatchmaker.KeyOfPreemptiveId, 0L, masterOnly: false);
        LayerSettings.Open(s, this, LayerSettings.Mode.CreateRoom);
        yield return null;
    }
}
