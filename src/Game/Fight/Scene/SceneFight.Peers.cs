using Plinth.Networking;
using Sixfold.Shared.Rooms;

namespace Client.Scenes.Fight;

/// <summary>What the others in the room do. It arrives between frames, and counts only from those who are entitled to it.</summary>
public sealed partial class SceneFight
{
    /// <summary>How long the room keeps a fighter's place.</summary>
    public const int PlaceSeconds = 300;
    /// <summary>How long after a lost connection the fight reacts to it.</summary>
    private const float NoticeSeconds = 0.1f;

    private CommManager? _rooms;
    /// <summary>True from a lost connection until both clients have the same fight again. Null before the first one.</summary>
    private bool? _wasAway;

    /// <summary>The fight may have gone on without this client.</summary>
    private bool HasBeenAway => _wasAway ?? Context.Settings!.Reboot;

    private void ListenToRoom()
    {
        if (Context.Settings!.IsSinglePlayer) return;
        _rooms = Model!.CommManager;
        _rooms.Disconnected += OnDisconnected;
        _rooms.JoinFailed += OnJoinFailed;
        _rooms.PlayerChanged += OnPlayerChanged;
        _rooms.PlayerMoved += OnPlayerMoved;
        _rooms.Called += OnCalled;
        _rooms.KeepPlace(PlaceSeconds);
    }

    private void StopListening()
    {
        if (_rooms == null) return;
        _rooms.Disconnected -= OnDisconnected;
        _rooms.JoinFailed -= OnJoinFailed;
        _rooms.PlayerChanged -= OnPlayerChanged;
        _rooms.PlayerMoved -= OnPlayerMoved;
        _rooms.Called -= OnCalled;
        // After the fight no place is kept: nobody should look for a ghost.
        _rooms.KeepPlace(0);
        _rooms = null;
    }

    private void OnDisconnected() => Clock.After(this, NoticeSeconds, () =>
    {
        _wasAway = true;
        Model!.SetConnectionPhase(ConnectionPhase.Disconnected);
        Model.SetCommEnable(false);
    });

    private void OnJoinFailed(short code, string message) => JoinResult = (code, message);

    private void OnPlayerMoved(RoomPlayer player, Presence presence)
    {
        if (presence != Presence.Here) return;
        // A returning opponent sends the rest now.
        _over = 0;
        OnPlayerChanged(player, player.Properties!);
    }

    /// <summary>The opponent gives up, or accepts that this player does.</summary>
    private void OnPlayerChanged(RoomPlayer player, IReadOnlyDictionary<string, object?> changed)
    {
        if (Context.IsSpectatorRole || Model!.OppoRoomsPlayer?.Id != player.Id) return;
        if (changed.GetValueOrDefault(FightDefines.PlayerPropGiveUpRequested) is true && !Context.P2.GiveUpRequested)
        {
            Context.P2.RequestGiveUp();
            Context.P1.AcceptGiveUp();
        }

        if (changed.GetValueOrDefault(FightDefines.PlayerPropGiveUpAccepted) is true) Context.P2.AcceptGiveUp();
    }

    private void OnCalled(int from, string name, byte[] bytes)
    {
        if (!LoadingFinished || Model!.CommManager.OtherPlayers.FirstOrDefault(player => player.Id == from) is not { } sender) return;
        try
        {
            if (name == nameof(NetRpcSendContext)) NetRpcSendContext(sender, bytes);
            // What arrives while this client receives the whole fight is already part of it, or is sent again.
            else if (name == nameof(CommandManager.NetRpcSendCommands) && IsPlaying(sender) && !Model.DisconnectedFromRooms && !_isCatchingUp)
                CommandManager.NetRpcSendCommands(bytes);
        }
        catch (Exception e) when (e is InvalidDataException or OverflowException or IndexOutOfRangeException)
        {
            Log.Warn($"Another client sent what can't be read: {e.Message}");
        }
    }

    /// <summary>Messages beside the command stream: whole fights for clients that are out of step, and single commands that nobody acknowledges.</summary>
    private void NetRpcSendContext(RoomPlayer sender, byte[] bytes)
    {
        var offset = 0;
        var tag = FightUtil.GetString(bytes, ref offset);
        var command = tag is "SYNC" or "CMND" ? CommandManager.ToCommand(bytes, ref offset) : null;
        if (tag == "SYNC" && command is CommandSync message) Admit(sender, message);
        else if (tag == "CMND" && command != null && MaySay(sender, command)) Obey(command);
    }

    private void Obey(CommandBase command)
    {
        command.Redo(Context, Model);
        if (command is CommandTimeOut { } timeOut) InstantMessageHelper.TryRequestWhenTimeOut(Model!, timeOut.GetPlayer(Context)!);
    }

    /// <summary>Fighters speak for themselves, and for an opponent who has left.</summary>
    private bool MaySay(RoomPlayer sender, CommandBase command)
    {
        var side = command switch { CommandTimeOut timeOut => timeOut.PreemptiveId, CommandEmote emote => emote.PreemptiveId, _ => -1 };
        if (!IsPlaying(sender) || Context.PreemptiveIdToPlayer(side) is not { } meant) return false;
        return SideOf(sender) == side || !(Context.IsPlayerRole && meant.IsOwner)
            && !Model!.CommManager.OtherPlayers.Any(other => !other.IsInactive && IsPlaying(other) && SideOf(other) == side);
    }

    private int SideOf(RoomPlayer player) => Model!.CommManager.GetPlayerCustomProperty(player, FightDefines.PlayerPropPreemptive, 0);
}
