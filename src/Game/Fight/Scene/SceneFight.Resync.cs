using Plinth.Networking;

namespace Client.Scenes.Fight;

/// <summary>
/// Brings clients that are out of step together again: they compare their progress, and the one that is behind takes over the other's whole fight.
/// The guest asks, the host answers. Each message names its sender and its recipient.
/// </summary>
public sealed partial class SceneFight
{
    /// <summary>Seconds to wait for an answer before asking again.</summary>
    private const float AnswerSeconds = 3;
    /// <summary>Questions and answers can get lost like other calls: after this many seconds they are repeated.</summary>
    private const float RepeatSeconds = 1;
    /// <summary>How long a restarted client waits for an opponent who has left, too.</summary>
    private const float ReturnSeconds = 60;

    /// <summary>Sending the fight to a spectator interrupts it for a moment: it doesn't happen more often than this.</summary>
    private const double ShowSeconds = 4;

    private double _shownAt = double.NegativeInfinity;
    private bool _isCatchingUp, _hasAdopted, _isAwaiting;
    private Action? _sendAgain;

    /// <summary>Holds a message until the fight comes to it, or turns it away.</summary>
    private void Admit(RoomPlayer sender, CommandSync message)
    {
        var self = Model!.CommManager.PlayerId;
        if (message.ResponderId != self || message.RequesterId != sender.Id) return;
        message.PlayerRole = IsPlaying(sender) ? FightRole.Player : FightRole.Spectator;
        var watches = message.PlayerRole == FightRole.Spectator;
        if (!IsTimely(message, sender, watches)) return;
        if (!IsFreeFor(message, watches) || watches && !MayShowFight)
        {
            RejectSyncRequest(self, sender.Id, ResyncReply.Busy);
            return;
        }

        if (watches) _shownAt = Clock.SinceStart;
        Model.SetResyncState(message);
    }

    private bool IsTimely(CommandSync message, RoomPlayer sender, bool watches)
    {
        // A spectator has no answers to give, and an answer that nobody is waiting for is an old one.
        if (message.Phase is not (ResyncPhase.ReJoinRequest or ResyncPhase.ContextRequest)) return _isAwaiting && !watches;
        // A player who has caught up in the meantime isn't asking any more: an answer would drop what they have sent since.
        return watches || _isCatchingUp || Model!.CommManager.GetPlayerCustomProperty(sender, FightDefines.PlayerPropCatchingUp, false);
    }

    /// <summary>Only one may ask at a time, and players come before spectators.</summary>
    private bool IsFreeFor(CommandSync message, bool watches) =>
        Model!.GetResyncState() is not { } held || held.RequesterId == message.RequesterId || !watches && held.PlayerRole == FightRole.Spectator;

    private bool MayShowFight =>
        !_isCatchingUp && !Model!.IsDisconnectedOthers && Context.StandUpFinished && Context.IsValid && Clock.SinceStart - _shownAt >= ShowSeconds;

    private void SetCatchingUp(bool value)
    {
        _isCatchingUp = value;
        Model!.CommManager.SetPlayerCustomProperty(FightDefines.PlayerPropCatchingUp, value);
    }

    private void RejectSyncRequest(int selfId, int oppoId, ResyncReply reply) =>
        Model!.SendRPCResyncState(new(ResyncPhase.Reject, reply, selfId, oppoId, Context, null));

    /// <summary>This client was away. After a restart it has only an old fight, and gets the opponent's.</summary>
    public IEnumerator CoStateSyncAsGuest(StateStack s, bool reboot)
    {
        SystemUI.SetProcessingIndicatorActive(true);
        SystemUI.SetConnectingEnabled(true);
        SetCatchingUp(true);
        Log.Info($"Catching up with the other client from {Context.TurnProgress} of turn {Context.TurnCount}");
        // Even if an old question of the opponent's has arrived since the connection was lost: they may have ended the fight after it.
        (_wasAway, _hasAdopted) = (true, false);
        if (!reboot) Context.Validate();
        var (pause, alone) = (0.5f, 0f);
        for (var isDone = false; !isDone && !IsLostForGood();)
        {
            var (self, oppo) = (Model!.SelfRoomsPlayer?.Id ?? -1, Model.OppoRoomsPlayer?.Id ?? -1);
            if (self < 0 || oppo < 0)
            {
                // A client with a complete fight plays on: the fight's own rules say how long to wait for an opponent.
                if (self >= 0 && Context.IsValid) break;
                if (self >= 0) alone += Director.DeltaTime;
                if (alone >= ReturnSeconds) Context.SetErrorCode(FightErrorCode.OpponentDidNotReturn, "FIGHT-OPPONENT_DID_NOT_RETURN");
                yield return null;
                continue;
            }

            if (HeldRequest(oppo) is { } other && IsAheadOf(other))
            {
                Context.Validate();
                yield return CoStateSyncAsHost(s);
                break;
            }

            Model.ResetResyncState();
            Send(ResyncPhase.ReJoinRequest, self, oppo);
            yield return CoWaitForSync(() => Is(ResyncPhase.ReJoinResponse, ResyncPhase.ContextRequest, ResyncPhase.Done) || HeldRequest(oppo) is { } request && IsAheadOf(request), self, oppo);
            switch (Model.GetResyncPhase())
            {
                case ResyncPhase.ReJoinResponse:
                    Send(ResyncPhase.ContextRequest, self, oppo);
                    yield return CoWaitForSync(() => Is(ResyncPhase.ContextResponse), self, oppo);
                    if (!Is(ResyncPhase.ContextResponse)) break;
                    yield return CoAdopt(s, self, oppo);
                    isDone = Context.IsValid;
                    break;
                case ResyncPhase.ContextRequest:
                    Send(ResyncPhase.ContextResponse, self, oppo);
                    yield return CoWaitForSync(() => Is(ResyncPhase.Done), self, oppo);
                    isDone = Is(ResyncPhase.Done);
                    break;
                case ResyncPhase.Done:
                    isDone = true;
                    break;
                case ResyncPhase.ReJoinRequest:
                    yield return null;
                    continue;
            }

            if (isDone)
            {
                _wasAway = false;
                break;
            }

            Model.ResetResyncState();
            for (var left = pause; left > 0 && HeldRequest(oppo) == null; left -= Director.DeltaTime) yield return null;
            pause = Math.Min(pause + 0.5f, 5);
        }

        SystemUI.SetConnectingEnabled(false);
        SystemUI.SetProcessingIndicatorActive(false);
        _isApart = false;
        SetCatchingUp(false);
        Model!.ResetResyncState();
        if (IsLostForGood()) yield break;
        Model.SetConnectionPhase(ConnectionPhase.Connected);
        Model.SetCommEnable(true);
        Context.Validate();
        if (!reboot || _hasAdopted) yield break;
        // The stored fight counts, and its cards aren't on the board yet.
        s.Push(SqStateRequestBgm);
        s.Push(SqStateRestore);
        yield return null;
    }

    /// <summary>This client answers another one: a player, or a spectator who wants to see the fight.</summary>
    public IEnumerator CoStateSyncAsHost(StateStack s)
    {
        var before = Model!.SetCommEnable(false);
        if (Model.GetResyncState() is { Phase: ResyncPhase.ReJoinRequest or ResyncPhase.ContextRequest } request)
        {
            var (self, oppo) = (request.ResponderId, request.RequesterId);
            // A player who asks for the fight hasn't ended it.
            if (request.PlayerRole == FightRole.Player) _wasAway = false;
            var ahead = request.Phase == ResyncPhase.ContextRequest ? 1 : request.CompareProgress(Context);
            if (ahead < 0)
            {
                Send(ResyncPhase.ContextRequest, self, oppo);
                yield return CoWaitForSync(() => Is(ResyncPhase.ContextResponse), self, oppo);
                if (Is(ResyncPhase.ContextResponse)) yield return CoAdopt(s, self, oppo);
            }
            else if (ahead == 0)
            {
                Send(ResyncPhase.Done, self, oppo);
            }
            else
            {
                if (request.Phase == ResyncPhase.ReJoinRequest)
                {
                    Send(ResyncPhase.ReJoinResponse, self, oppo);
                    yield return CoWaitForSync(() => Is(ResyncPhase.ContextRequest), self, oppo);
                }

                if (Is(ResyncPhase.ContextRequest))
                {
                    Send(ResyncPhase.ContextResponse, self, oppo);
                    // A spectator must not hold up the fight: one who hasn't received it asks again.
                    if (request.PlayerRole == FightRole.Player) yield return CoWaitForSync(() => Is(ResyncPhase.Done), self, oppo);
                }
            }
        }

        Model.ResetResyncState();
        Model.SetCommEnable(before);
    }

    /// <summary>The exchange with one member can't go on.</summary>
    public bool HasSyncError(int selfId, int oppoId) =>
        selfId < 0 || oppoId < 0 || Model!.ActivePlayerCount < 2 && !Context.IsSpectatorRole
        || Model.CommManager.Players.All(player => player.Id != oppoId || player.IsInactive)
        || FightUtil.GetRoomSyncId(Context, FightSyncId.Default) == FightSyncId.EndOfGame
        || Model.GetResyncPhase() == ResyncPhase.Reject
        || Model.GetResyncState() is { } held && (held.ResponderId != selfId || held.RequesterId != oppoId);

    /// <summary>Ends with the awaited answer, with an error, or after a while.</summary>
    private IEnumerator CoWaitForSync(Func<bool> breakFunc, int self, int oppo)
    {
        _isAwaiting = true;
        var silent = 0f;
        for (var left = AnswerSeconds; left > 0 && !HasSyncError(self, oppo) && !breakFunc(); left -= Director.DeltaTime)
        {
            silent += Director.DeltaTime;
            if (silent >= RepeatSeconds)
            {
                silent = 0;
                _sendAgain?.Invoke();
            }

            yield return null;
        }

        _isAwaiting = false;
    }

    private bool Is(params ReadOnlySpan<ResyncPhase> phases) => phases.Contains(Model!.GetResyncPhase());

    private void Send(ResyncPhase phase, int self, int oppo)
    {
        byte[] bytes = phase == ResyncPhase.ContextResponse ? WholeFight(Model!.OppoRoomsPlayer?.Id == oppo) : [];
        var message = new CommandSync(phase, self, oppo, Context, bytes);
        _sendAgain = () => Model!.SendRPCResyncState(message);
        _sendAgain();
    }

    /// <summary>
    /// Numbers never go back: one that is given twice would count as received before it's sent. Commands that are waiting here aren't part of the fight:
    /// the client that takes it over issues them again.
    /// </summary>
    private byte[] WholeFight(bool isForOpponent)
    {
        // A spectator only gets a copy: what the opponent hasn't received yet stays on its way.
        if (isForOpponent)
        {
            var rooms = Model!.CommManager;
            Context.SetIssuedShippingNo(rooms.Players.Select(player => rooms.GetPlayerCustomProperty(player, FightDefines.PlayerPropShippingNo, 0)).Append(Context.IssuedShippingNo).Max());
            Context.ResetCommandLost();
            CommandManager.Forget();
        }

        var bytes = new byte[16];
        var length = Context.Serialize(ref bytes, 0);
        return bytes[..length];
    }

    /// <summary>Takes over the fight that was received, and rebuilds the board.</summary>
    private IEnumerator CoAdopt(StateStack s, int self, int oppo)
    {
        var (bytes, before) = (Model!.ResyncState!.Bytes, Fingerprint.Of(Context));
        var kept = Context.Players.Select(player => (player.HandsLayoutMode, player.ShouldShowHand, player.IsCpu)).ToArray();
        // Read before the received fight brings its sender's role along.
        var watches = Context.IsSpectatorRole;
        var hasRead = Context.Deserialize(bytes, 0, swap: !watches) >= 0;
        // A spectator sees the setup's first player at the bottom, whoever sent the fight.
        if (hasRead && watches && Context.P1.UserId != Context.Settings!.P1!.UserId) Context.Deserialize(bytes, 0, swap: true);
        Model.ResetResyncState();
        if (!hasRead) yield break;

        Send(ResyncPhase.Done, self, oppo);
        _hasAdopted = true;
        CommandManager.Forget();
        Context.RestorePlayerRole(Context.Settings!);
        foreach (var (player, (layout, showsHand, isCpu)) in Context.Players.Zip(kept))
        {
            player.SetHandsLayoutMode(player.IsOwner ? layout : HandsLayoutMode.Arc, withEmotion: true);
            player.ShouldShowHand = showsHand;
            player.SetCpuOperation(isCpu);
        }

        Context.SetCollectedData(Context.P1.CollectedData);
        Context.Validate();
        TakeTurn();
        if (_isApart) Log.Warn($"The clients had parted: {string.Join("; ", Fingerprint.Changes(before, Fingerprint.Of(Context)).Take(3))}");
        Model.SegmentedTimer?.RequestReset();
        s.Push(SqStateRequestBgm);
        s.Push(SqStateRestore);
        yield return null;
        Model.LogManager.AddBanner(Context.P1, "FIGHT-LOG-INVALIDATE");
    }

    private CommandSync? HeldRequest(int from) =>
        Model!.GetResyncState() is { Phase: ResyncPhase.ReJoinRequest } request && request.RequesterId == from ? request : null;

    /// <summary>If both ask, a running fight wins over a stored one, the further of two stored ones over the other, and at a tie the first player's.</summary>
    private bool IsAheadOf(CommandSync other)
    {
        if (Context.IsValid != other.IsValidContext) return Context.IsValid;
        var progress = Context.IsValid ? 0 : (Context.TurnCount, Context.TurnProgress).CompareTo((other.TurnCount, other.TurnProgress));
        return progress != 0 ? progress > 0 : Context.P1.PreemptiveId == 0;
    }

    /// <summary>The fight has ended without this client. The opponent's verdict in the room says who won.</summary>
    private bool IsLostForGood()
    {
        if (Context.HasErrorOccurred || Context.HasJudged) return true;
        if (FightUtil.GetRoomSyncId(Context, FightSyncId.Default) != FightSyncId.EndOfGame) return false;
        TakeVerdict();
        return true;
    }

    private void TakeVerdict()
    {
        var others = Model!.VerdictOf(Context.P2);
        // Perhaps only this client's own verdict is there, from before its restart.
        if (others < 0 && Model.VerdictOf(Context.P1) is >= 0 and var own) others = 1 - own;
        // A client that was there all the time has seen no end: the opponent has only left.
        if (!HasBeenAway) others = 0;
        if (others < 0) Context.SetErrorCode(FightErrorCode.JoinRoomFailure, "FIGHT-ROOM_NOT_FOUND");
        else Context.SetJudgement((others == 1) == (Context.P1.PreemptiveId == 0) ? -1 : 1, JudgeReason.Unseen);
    }
}
