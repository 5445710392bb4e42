namespace Sixfold.LocalServer;

/// <summary>
/// One call of one player, from its first look at the store to the answer. All that a handler needs is here;
/// its changes are saved together or, if it refuses, not at all.
/// </summary>
/// <param name="server">The server that was asked.</param>
/// <param name="store">The store that it keeps.</param>
/// <param name="name">The call's name.</param>
/// <param name="now">The game's time: the machine's, shifted by <c>./dev server clock</c>.</param>
/// <param name="caller">For another player's side: the call that it belongs to.</param>
internal sealed partial class Call(GameServer server, Store store, string name, DateTime now, Call? caller = null)
{
    private readonly Dictionary<long, Call> _others = [];

    public string Name => name;
    public DateTime Now => now;
    public GameServer Server => server;
    public MasterData Master => server.Settings.Master;
    public Random Chance => server.Chance;
    /// <summary>The player's account; 0 before the first login.</summary>
    public long Account { get; set; }
    /// <summary>The session that the envelope carries.</summary>
    public string Session { get; set; } = "";
    /// <summary>The account that a new player wants to start with; empty: the one in the server's settings.</summary>
    public string AccountName { get; init; } = "";
    /// <summary>Asked before a new player gets an account; null: everybody gets one.</summary>
    public Func<bool>? MayBegin { get; init; }
    /// <summary>Whether the clock can be trusted. While it can't, do nothing that couldn't be undone once the clock comes back.</summary>
    public bool IsClockSure { get => caller?.IsClockSure ?? field; init; } = true;

    /// <summary>An exception to throw. Only codes that the call's screens expect are allowed: any other would make them resend the call forever.</summary>
    public Exception Refuse(ErrorCode code) =>
        ApiRules.MayRefuse(name, code)
            ? new Refusal(code)
            : new InvalidOperationException($"{name} may not refuse with {code}: add it to [Refuses] on {name}Request");

    /// <summary>Another player's side of this call: its changes are saved, or not, together with the caller's.</summary>
    public Call Of(long account)
    {
        var first = caller ?? this;
        if (account == first.Account) return first;
        if (!first._others.TryGetValue(account, out var other)) first._others[account] = other = new(server, store, name, now, first) { Account = account };
        return other;
    }
}
