using Plinth.Networking;
using Sixfold.Engine;
using Sixfold.Game.FightLab;
using Sixfold.LocalServer;
using Sixfold.Shared;

namespace Sixfold.Desktop;

/// <summary>The game's own server, with the tables and files that the game itself uses.</summary>
internal static class LocalGame
{
    private const string DefaultAccount = "middle";

    /// <summary>
    /// The way from a game without a window to its own server in the same process, which has the same clock, or one that differs
    /// by <see cref="HeadlessHost.Apart"/>. The server opens with the first call.
    /// </summary>
    public static HttpMessageHandler For(HeadlessHost host, Options o, string? account = null)
    {
        account ??= o["account"] ?? DefaultAccount;
        // An unknown account is reported at once: later, the game would only see that its server fails.
        _ = Lines(account);
        var server = new Lazy<GameServer>(() =>
        {
            var settings = Settings(host.DataFolder, () => host.Now - host.Apart, account, o.Int("seed", 1));
            return new(settings with { Seconds = () => host.SinceStart });
        });
        host.Services[typeof(RoomsDoor)] = new RoomsDoor(receive => server.Value.Rooms.Open(receive));
        host.Services[typeof(MasterData)] = server;
        var gate = new Gate(new InProcess(() => server.Value), host);
        host.Services[typeof(Gate)] = gate;
        return gate;
    }

    /// <param name="folder">The folder of its players; null: they aren't kept.</param>
    /// <param name="clock">The client's clock.</param>
    /// <param name="account">A file or folder of <c>content/accounts</c>: what new players start with.</param>
    /// <param name="seed">The seed with which its draws can be repeated.</param>
    public static ServerSettings Settings(string? folder, Func<DateTime> clock, string? account = null, int? seed = null) => new()
    {
        Master = Tables(),
        ContentFolder = Home.Content,
        DataFolder = folder,
        Clock = clock,
        Account = Lines(account ?? DefaultAccount),
        Accounts = Lines,
        Decks = KnownDecks.Of,
        Seed = seed,
        Log = text => Log.Warn("Server: " + text),
    };

    /// <summary>The lines of an account: a file, or a folder to which each area adds one.</summary>
    private static string[] Lines(string name)
    {
        var accounts = Path.Combine(Home.Sources, "accounts");
        var account = Path.Combine(accounts, Path.GetFileName(name));
        if (Directory.Exists(account)) return [.. Directory.GetFiles(account, "*.txt").Order(StringComparer.Ordinal).SelectMany(File.ReadAllLines)];
        if (File.Exists(account + ".txt")) return File.ReadAllLines(account + ".txt");
        var known = Directory.GetFileSystemEntries(accounts).Select(Path.GetFileNameWithoutExtension).Where(one => one != "README")
            .Order(StringComparer.Ordinal);
        throw new FileNotFoundException($"There is no account '{name}' in content/accounts. There are {string.Join(", ", known)}");
    }

    private static MasterData Tables() => new(BundleFile.Read(File.ReadAllBytes(Path.Combine(Home.Content, "required", "clienttables.bundle")), out _)
        .Where(entry => MasterData.Types.ContainsKey(entry.Name)).Select(entry => PackedTable.Read(entry.Name, entry.Bytes.ToArray())));
}
