namespace Client.Scenes.Fight;

public enum ResyncPhase
{
    None = 0, ReJoinRequest = 1, ReJoinResponse = 2, ContextRequest = 3, ContextResponse = 4, Done = 5, Reject = 6,
}

public enum ResyncReply
{
    None = 0, Accept = 1, Busy = 2, NotReady = 3,
}

/// <summary>
/// A message between two clients that are out of step: the sender's progress and, on request, its whole fight.
/// It travels beside the command stream and changes nothing when executed.
/// </summary>
public sealed class CommandSync : CommandBase
{
    public ResyncPhase Phase;
    public ResyncReply Reply;
    /// <summary>Room player numbers of the sender and the recipient.</summary>
    public int RequesterId = -1, ResponderId = -1;
    public bool IsValidContext = true;
    public int TurnCount;
    /// <summary>As the sender counts: 0 is its own side.</summary>
    public int InitiativeIndex, PreemptiveIndex;
    public TurnProgressId TurnProgress;
    public FightRole PlayerRole = FightRole.Player;
    public byte[] Bytes = [];

    public CommandSync() { }
    public CommandSync(ResyncPhase phase, int requesterId, int responderId, FightContext? context, byte[]? bytes)
        : this(phase, ResyncReply.Accept, requesterId, responderId, context, bytes) { }

    public CommandSync(ResyncPhase phase, ResyncReply reply, int requesterId, int responderId, FightContext? context, byte[]? bytes)
    {
        (Phase, Reply, RequesterId, ResponderId, Bytes) = (phase, reply, requesterId, responderId, bytes ?? []);
        if (context == null) return;
        (IsValidContext, TurnCount, TurnProgress, PlayerRole) = (context.IsValid, context.TurnCount, context.TurnProgress, context.PlayerRole);
        (InitiativeIndex, PreemptiveIndex) = (context.InitiativeIndex, context.PreemptiveIndex);
    }

    public override CommandId Id => CommandId.Sync;

    /// <summary>Positive when the context is ahead of the message's sender, negative when it is behind.</summary>
    public static int CompareProgress(FightContext context, CommandSync command)
    {
        if (context.PlayerRole != command.PlayerRole) return context.IsPlayerRole ? 1 : -1;
        if (context.IsSpectatorRole) return 0;
        if (!context.IsValid || !command.IsValidContext) return context.IsValid.CompareTo(command.IsValidContext);
        if (context.TurnCount != command.TurnCount) return context.TurnCount.CompareTo(command.TurnCount);
        if (!context.StandUpFinished && command.TurnProgress <= TurnProgressId.StandUp_End) return 0;
        // Each is 0 to itself, so equal numbers name different players: the client that sees the second one act is ahead. If they agree, it's the acting one.
        var ahead = context.InitiativeIndex == command.InitiativeIndex ? context.InitiativeIndex != context.PreemptiveIndex : context.InitiativeIndex == 0;
        return ahead ? 1 : -1;
    }

    public int CompareProgress(FightContext context) => CompareProgress(context, this);

    protected override void Fields(IForm f)
    {
        f.Enum("Phase", ref Phase);
        f.Enum("Reply", ref Reply);
        f.Int("RequesterId", ref RequesterId);
        f.Int("ResponderId", ref ResponderId);
        f.Bool("IsValidContext", ref IsValidContext);
        f.Int("TurnCount", ref TurnCount);
        f.Int("InitiativeIndex", ref InitiativeIndex);
        f.Int("PreemptiveIndex", ref PreemptiveIndex);
        f.Enum("TurnProgress", ref TurnProgress);
        f.Enum("PlayerRole", ref PlayerRole);
        f.Blob("Bytes", ref Bytes);
    }

    public override string ToString() => $"{base.ToString()}, phase:{Phase}, reply:{Reply}, requester:{RequesterId}, responder:{ResponderId}, isValidContext:{IsValidContext}, "
        + $"turn:{TurnCount}, initiative:{InitiativeIndex}, preemptive:{PreemptiveIndex}, turnProgress:{TurnProgress}, playerRole:{PlayerRole}";
}
