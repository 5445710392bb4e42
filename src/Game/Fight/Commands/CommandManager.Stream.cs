using System.Runtime.InteropServices;

namespace Client.Scenes.Fight;

/// <summary>
/// The stream to the other client. Calls may get lost, so every send carries everything that isn't acknowledged yet,
/// and a receiver accepts shipping numbers only in unbroken order. One client issues at a time: the one whose turn it is.
/// </summary>
public sealed partial class CommandManager
{
    private const double ResendSeconds = 1;
    private double _sentAt;

    /// <summary>Sent or to be sent, and not yet acknowledged, in order.</summary>
    public List<ICommand> StoredItems { get; } = [];
    public bool IsSendBufferEmpty => StoredItems.Count == 0;

    /// <summary>For the next send.</summary>
    public void Pool(params ReadOnlySpan<ICommand?> commands)
    {
        foreach (var command in commands)
        {
            if (command == null) continue;
            if (command.SerialNo == 0) command.SetSerialNo(TakeSerialNo());
            StoredItems.Add(command);
        }
    }

    /// <summary>The usual way to issue commands.</summary>
    public void SendAndEnqueueImmediate(params ReadOnlySpan<ICommand?> commands)
    {
        Pool(commands);
        SendAndEnqueue();
    }

    public void SendAndEnqueue()
    {
        Enqueue(CollectionsMarshal.AsSpan(StoredItems));
        Send();
    }

    /// <summary>For the other client alone.</summary>
    public void SendImmediate(params ReadOnlySpan<ICommand?> commands)
    {
        Pool(commands);
        Send();
    }

    public void Send()
    {
        if (IsSendBufferEmpty) return;
        _sentAt = Clock.SinceStart;
        if (Model.CommManager.InRoom)
        {
            var buffer = new byte[16];
            var length = 0;
            PackCommands(ref buffer, ref length, StoredItems);
            SendCommands(buffer, length);
        }
        else
        {
            // Nobody would read them, and packing thousands of commands takes time.
            foreach (var command in StoredItems) Number(command);
        }

        RemoveAcknowledged();
    }

    /// <summary>Called in every frame spent waiting for the other client: otherwise a last batch that got lost would never be sent again.</summary>
    public void Resend()
    {
        RemoveAcknowledged();
        if (Clock.SinceStart - _sentAt >= ResendSeconds) Send();
    }

    public void PackCommands(ref byte[] buffer, ref int length, IEnumerable<ICommand> commands)
    {
        foreach (var command in commands)
        {
            Number(command);
            length = command.Serialize(ref buffer, length);
        }
    }

    public void NetRpcSendCommands(byte[] buffer) => ReceiveCommands(buffer, 0, buffer.Length);

    /// <summary>A command that can't be read ends the batch; those before it stay.</summary>
    public void ReceiveCommands(byte[] buffer, int offset, int length)
    {
        try
        {
            while (offset < length && buffer[offset] != (byte)CommandId.EOC && ToCommand(buffer, ref offset) is { } command) Receive(command);
        }
        catch (Exception e) when (e is InvalidDataException or OverflowException)
        {
            Log.Warn($"The other client sent a damaged command: {e.Message}");
        }
    }

    private void Receive(CommandBase command)
    {
        CommandLog(command, "decoded");
        // Until the first turn both clients send, with the same numbers. All they send then is their clocks.
        if (!Context.StandUpFinished && command is CommandSyncTime) command.Redo(Context, Model);
        else if ((command.ShippingNo == 0 || AcceptsShippingNo(command.ShippingNo)) && !IsOwnAffair(command)) EnqueueInternal(command);
    }

    /// <summary>Giving up and time-outs are reported beside the stream, by the player's own client. In the stream nobody can do it for somebody else.</summary>
    private static bool IsOwnAffair(CommandBase command) => command is CommandGiveUpRequest or CommandGiveUpAccept or CommandTimeOut;

    private bool AcceptsShippingNo(int number)
    {
        var latest = Context.LatestShippingNo;
        if (latest > 0 && number != latest + 1)
        {
            // What is queued stays: it came in order and is acknowledged, so nobody would send it again.
            if (number > latest) Context.SetCommandLost(true);
            return false;
        }

        Context.SetIssuedShippingNo(Math.Max(Context.IssuedShippingNo, number));
        Context.SetLatestShippingNo(number);
        Context.SetCommandLost(false);
        return true;
    }

    /// <summary>
    /// An opponent who has received nothing yet needs everything. Without an opponent nothing is kept.
    /// While this client's own connection is down, the opponent may well be there, and has to hear of a victory.
    /// </summary>
    private void RemoveAcknowledged()
    {
        if (Model.Rollcall == FightRollcall.NotInRoomMyself) return;
        RemoveSendQueueWithShippingNo(Model.OppoRoomsPlayer == null ? int.MaxValue : Model.MaxShippingNo);
    }

    /// <summary>Removes the commands up to this number: they have arrived.</summary>
    public void RemoveSendQueueWithShippingNo(int shippingNo)
    {
        var arrived = 0;
        while (arrived < StoredItems.Count && StoredItems[arrived].ShippingNo is > 0 and var number && number <= shippingNo) arrived++;
        StoredItems.RemoveRange(0, arrived);
    }

    /// <summary>A command gets its shipping number when it goes out for the first time.</summary>
    private void Number(ICommand command)
    {
        if (command.ShippingNo == 0) command.SetShippingNo(Context.IssueShippingNo());
    }

    private void SendCommands(byte[] buffer, int length) => Model.SendRPC(nameof(NetRpcSendCommands), buffer, length);
}
