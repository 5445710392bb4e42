namespace Sixfold.LocalServer;

/// <summary>
/// One call of one player, from its first look at the store to the answer. All that a handler needs is here;
/// what it changes is kept together or, when it refuses, not at all.
/// </summary>
internal sealed partial class Call(GameServer server, Store store, string name, DateTime now)
{
    public string Name => name;
    /// <summary>The game's time: the machine's, moved by <c>./dev server clock</c>.</summary>
    public DateTime Now => now;
    public GameServer Server => server;
    public MasterData Master => server.Settings.Master;
    public Random Chance => server.Chance;
    /// <summary>Who calls; 0 before the first login.</summary>
    public long Account { get; set; }
    /// <summary>What the envelope carries.</summary>
    public string Session { get; set; } = "";

    /// <summary>To be thrown. Only what the call's screens expect: anything else would make them send the call without end.</summary>
    public Exception Refuse(ErrorCode code) =>
        ApiRules.MayRefuse(name, code) ? new Refusal(code) : new InvalidOperationException($"{name} may not refuse with {code}: see ApiRules");
}
