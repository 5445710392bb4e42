using Plinth.Networking;

namespace Client.Scenes.Matchmaker;

/// <summary>The rooms in which a player is waiting.</summary>
public sealed class LayerJoinRoom : LayerMatchmaker
{
    [Scene] public RoomInfoViewer? Viewer;
    [Scene] private SceneObject? _empty;

    /// <summary>As last reported by the lobby; null: to be read again.</summary>
    public IReadOnlyList<RoomInfo>? Rooms { get; private set; }

    protected override StateStackDelegate First => SqStateInit;

    public override void OnTickFrame()
    {
        base.OnTickFrame();
        Viewer?.Tick();
    }

    protected override void OnDestroyed()
    {
        if (Director.CommManager != null) Director.CommManager.RoomsChanged -= Forget;
        base.OnDestroyed();
    }

    private void Forget() => Rooms = null;

    private StateStackResult SqStateInit(StateStack s)
    {
        Forget();
        Viewer?.ResetSelection();
        Director.CommManager!.RoomsChanged -= Forget;
        Director.CommManager.RoomsChanged += Forget;
        s.Swap(SqStateIdle);
        SharedStateDelegates.PushStateConnectToRooms(s, removeProperties: true, autoJoinLobby: true);
        return StateStackResult.Yield;
    }

    private StateStackResult SqStateIdle(StateStack s)
    {
        var comm = Director.CommManager!;
        if (Rooms == null && comm.Connected)
        {
            Rooms = [.. (comm.Rooms ?? []).Where(room => room.PlayerCount > 0)];
            Viewer?.SetRecords(Rooms);
            GameHelper.SetActive(_empty, Rooms.Count == 0);
        }

        if (Clicked.Id == MatchmakerButtonId.None && Viewer?.SelectedRecord is { } chosen)
        {
            Viewer.ResetSelection();
            s.Push(SqStateJoinRoom(s, chosen.Room.Name));
        }

        switch (Clicked.Id)
        {
            case MatchmakerButtonId.Refresh: Forget(); break;
            case MatchmakerButtonId.Back: s.Push(SqStateBack(s)); break;
            case MatchmakerButtonId.Exit: s.Push(SqStateExit); break;
        }

        return StateStackResult.Yield;
    }

    private IEnumerator SqStateBack(StateStack s)
    {
        SharedStateDelegates.PushStateDisconnectFromRooms(s);
        yield return null;
        Leave();
    }

    private IEnumerator SqStateJoinRoom(StateStack s, string name)
    {
        Model!.RoomName = name;
        Director.CommManager!.RemovePlayerCustomProperties();
        SharedStateDelegates.PushStateJoinRoomsRoom(s, name);
        yield return null;
        if (!Director.CommManager.InRoom) yield break;
        LayerSettings.Open(s, this, LayerSettings.Mode.JoinRoom);
        yield return null;
        Forget();
    }
}

public sealed class RoomInfoRecord(RoomInfo room) : RowRecord<RoomInfoEntity>
{
    public RoomInfo Room => room;
}

/// <summary>A room by the name that its owner gave it.</summary>
public sealed class RoomInfoEntity : RowEntity<RoomInfoEntity, RoomInfoRecord>
{
    [Scene] public Label? RoomNameLabel;

    protected override void Show(RoomInfoRecord record) => RoomNameLabel?.Text = record.Room.Properties.GetValueOrDefault("name") as string ?? "";

    [SceneCall] private void OnSelected() => Select();
}

public sealed class RoomInfoViewer : RowViewer<RoomInfoRecord, RoomInfoEntity>
{
    public RoomInfoRecord? SelectedRecord { get; private set; }

    public void SetRecords(IEnumerable<RoomInfo> rooms)
    {
        SetRecords(rooms.Select(room => new RoomInfoRecord(room)), 600);
        ResetSelection();
    }

    public void ResetSelection() => SelectedRecord = null;
    public override void OnEntitySelected(RoomInfoEntity entity) => SelectedRecord = entity.Record;
}
