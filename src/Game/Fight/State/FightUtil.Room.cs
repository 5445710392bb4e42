using Plinth.Networking;

namespace Client.Scenes.Fight;

/// <summary>What two clients agree on in their room, beside the command stream. Without a room each value is known at once.</summary>
public static partial class FightUtil
{
    public static FightSyncId GetRoomSyncId(FightContext context, FightSyncId defaultId) =>
        context.IsSinglePlayer ? defaultId : Rooms(context)?.GetRoomCustomProperty(FightDefines.RoomPropSync, defaultId) ?? defaultId;

    /// <summary>
    /// Raises the value in the room, unless somebody else has changed it in the meantime:
    /// a late message must not reopen a fight that has ended. False while the connection can't carry it.
    /// </summary>
    public static bool SetRoomSyncId(FightContext context, FightSyncId id)
    {
        if (context.IsSinglePlayer) return true;
        var rooms = Rooms(context);
        if (rooms?.InRoom == true && GetRoomSyncId(context, FightSyncId.Default) < id)
            rooms.SetRoomCustomProperty(FightDefines.RoomPropSync, id, expectedValue: rooms.GetRoomCustomProperty<object?>(FightDefines.RoomPropSync, null));
        return rooms?.ConnectedAndReady ?? false;
    }

    /// <summary>The first decision that reaches the room stays.</summary>
    public static void SetMulliganCommand(ModelFight? model, FightContext context, PlayerContext player, CommandMulligan command)
    {
        if (context.IsSinglePlayer)
        {
            command.Redo(context, model);
            return;
        }

        var bytes = new byte[16];
        command.Serialize(ref bytes, 0);
        model?.CommManager.SetRoomCustomProperty(MulliganKey(player), bytes, expectedValue: null);
    }

    public static void SetEmptyMulliganCommand(ModelFight? model, FightContext context, PlayerContext player) =>
        SetMulliganCommand(model, context, player, EmptyMulligan(player));

    public static void TakeMulliganCommand(FightContext context)
    {
        if (context.IsSinglePlayer)
        {
            context.P1.RequestMulligan(context.MulliganCommand);
            return;
        }

        foreach (var player in (ReadOnlySpan<PlayerContext>)[context.P1, context.P2])
            if (player.MulliganCommand == null && Rooms(context)?.GetRoomCustomProperty<byte[]?>(MulliganKey(player), null) is { } bytes)
                player.RequestMulligan(ReadMulligan(player, bytes));
    }

    internal static CommandMulligan EmptyMulligan(PlayerContext player) => new(player.PreemptiveId, [], [], player.LibraryToUniqueIds());

    /// <summary>A command that can't be read would fail in every frame: that player keeps the hand instead.</summary>
    private static CommandMulligan ReadMulligan(PlayerContext player, byte[] bytes)
    {
        try
        {
            var offset = 0;
            if (CommandManager.ToCommand(bytes, ref offset) is CommandMulligan command && command.PreemptiveId == player.PreemptiveId) return command;
        }
        catch (Exception e) when (e is InvalidDataException or OverflowException)
        {
        }
        Log.Warn($"The room holds an unreadable mulligan of player {player.PreemptiveId}; it counts as none");
        return EmptyMulligan(player);
    }

    private static string MulliganKey(PlayerContext player) => player.PreemptiveId == 0 ? FightDefines.RoomPropMulligan1st : FightDefines.RoomPropMulligan2nd;
    private static CommManager? Rooms(FightContext context) => context.P1.Model?.CommManager;
}
