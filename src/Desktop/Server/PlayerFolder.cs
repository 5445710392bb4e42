using System.Threading;
using Sixfold.Engine;

namespace Sixfold.Desktop;

/// <summary>
/// A window is a player: it takes the first folder below <c>players</c> that no other window holds, with preferences, saves and downloads of its own.
/// The server's folder lies beside them.
/// </summary>
internal sealed class PlayerFolder : IDisposable
{
    private const string Players = "players", Server = "server", Elsewhere = "elsewhere", Held = "lock", Preferences = "preferences";

    private readonly FileStream _lock;

    private PlayerFolder(string path, FileStream held) => (Path, _lock) = (path, held);

    public string Path { get; }
    public bool IsSecond => System.IO.Path.GetFileName(Path) != "1";

    public static PlayerFolder Take(string root)
    {
        MoveFormer(root);
        for (var number = 1; ; number++)
        {
            var path = Directory.CreateDirectory(System.IO.Path.Combine(root, Players, $"{number}")).FullName;
            if (Lock(path) is { } held) return new(path, held);
        }
    }

    /// <summary>
    /// On somebody else's server he is another player: at home his settings, his last decks and a fight that waits for him stay as they are.
    /// Earlier versions knew him by one id in both places. With that he finds the cards again that he has there.
    /// </summary>
    public static PlayerFolder TakeElsewhere(string root)
    {
        MoveFormer(root);
        var player = Take(System.IO.Path.Combine(root, Elsewhere));
        Prefs.Begin(player.Path, System.IO.Path.Combine(root, Players, System.IO.Path.GetFileName(player.Path)), "UUID");
        return player;
    }

    /// <summary>Where the server of such a root keeps its store. Folders that were made for a server alone have none below.</summary>
    public static string ServerOf(string root) =>
        System.IO.Path.Combine(root, Server) is var below && (Directory.Exists(below) || !File.Exists(System.IO.Path.Combine(root, "server.db")))
            ? below
            : root;

    /// <summary>Whether a window is open that plays on this server, also a minimised one.</summary>
    public static bool IsAnyHeld(string server)
    {
        var below = System.IO.Path.Combine(server, Players);
        var players = Directory.Exists(below) ? below : System.IO.Path.Combine(System.IO.Path.GetDirectoryName(server)!, Players);
        return Directory.Exists(players) && Directory.GetDirectories(players).Any(IsHeld);
    }

    public static bool IsHeld(string folder)
    {
        using var free = Lock(folder);
        return free == null;
    }

    /// <summary>Holds a folder. Null while another program does. A program's end, however it comes, lets it go.</summary>
    public static FileStream? Lock(string folder)
    {
        try
        {
            return new(System.IO.Path.Combine(folder, Held), FileMode.OpenOrCreate, FileAccess.ReadWrite, FileShare.None);
        }
        catch (IOException) when (Directory.Exists(folder))
        {
            return null;
        }
    }

    public void Dispose() => _lock.Dispose();

    /// <summary>
    /// Until there could be several players, everything lay in one folder.
    /// The way to the account moves last: while it's still there, the next start goes on.
    /// </summary>
    private static void MoveFormer(string root)
    {
        var (player, server) = (System.IO.Path.Combine(root, Players, "1"), System.IO.Path.Combine(root, Server));
        if (!IsThere()) return;
        ServerProcess.End(root);
        using var alone = Wait(root);
        // Another window may have done it meanwhile.
        if (!IsThere()) return;
        Directory.CreateDirectory(player);
        Directory.CreateDirectory(server);
        var former = new DirectoryInfo(root).GetFileSystemInfos().Where(entry => entry.Name is not (Players or Server or Held));
        foreach (var entry in former.OrderBy(entry => entry.Name == Preferences))
        {
            var to = System.IO.Path.Combine(entry.Name.StartsWith("server.", StringComparison.Ordinal) ? server : player, entry.Name);
            if (entry is DirectoryInfo folder) folder.MoveTo(to);
            else File.Move(entry.FullName, to);
        }

        bool IsThere() => File.Exists(System.IO.Path.Combine(root, Preferences)) && !File.Exists(System.IO.Path.Combine(player, Preferences));
    }

    /// <summary>Waits until a folder is free. Null: the program that holds it doesn't end.</summary>
    private static FileStream? Wait(string folder)
    {
        for (var tries = 0; tries < 500; tries++)
        {
            if (Lock(folder) is { } held) return held;
            Thread.Sleep(20);
        }

        return null;
    }
}
