using Sixfold.Engine;

namespace Sixfold.Desktop;

/// <summary>
/// A window is a player: it takes the first folder below <c>players</c> that no other window holds, with preferences, saves and downloads of its own.
/// The server's folder is beside them.
/// </summary>
internal sealed class PlayerFolder : IDisposable
{
    private const string Players = "players", Server = "server", Elsewhere = "elsewhere", Held = "lock", Preferences = "preferences";

    private static readonly string[] Volume = ["MusicVolume", "MusicMute", "SoundVolume", "SoundMute", "VoiceVolume", "VoiceMute"];

    private readonly FileStream _lock;
    /// <summary>This window's player on friends' servers; for that one, the player at home.</summary>
    private readonly string _other;

    private PlayerFolder(string path, string other, FileStream held) => (Path, _other, _lock) = (path, other, held);

    public string Path { get; }
    public bool IsSecond => System.IO.Path.GetFileName(Path) != "1";

    public static PlayerFolder Take(string root) => Take(root, System.IO.Path.Combine(root, Elsewhere));

    /// <summary>
    /// On a friend's server this is another player: the settings, the last decks and an open fight of the one at home stay as they are.
    /// Earlier versions used one id for both, so that id is taken along: it opens the account that the player already has there.
    /// </summary>
    public static PlayerFolder TakeElsewhere(string root)
    {
        MoveFormer(root);
        var player = Take(System.IO.Path.Combine(root, Elsewhere), root);
        Prefs.Begin(player.Path, player._other, ["UUID", .. Volume]);
        return player;
    }

    /// <summary>Continues with the volume that this window had last, at home or on a friend's server: the room is as quiet as before.</summary>
    public void KeepVolume() => Prefs.Follow(_other, Volume);

    /// <summary>The folder in which the server for this root keeps its store. A root that was made for a server alone is that folder itself.</summary>
    public static string ServerOf(string root) =>
        System.IO.Path.Combine(root, Server) is var below && (Directory.Exists(below) || !File.Exists(System.IO.Path.Combine(root, "server.db")))
            ? below
            : root;

    /// <summary>Whether any window that plays on this server is open, even a minimised one.</summary>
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

    /// <summary>Holds a folder. Null while another program does. It is released when the program ends, however that happens.</summary>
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

    private static PlayerFolder Take(string root, string otherRoot)
    {
        MoveFormer(root);
        for (var number = 1; ; number++)
        {
            var path = Directory.CreateDirectory(System.IO.Path.Combine(root, Players, $"{number}")).FullName;
            if (Lock(path) is { } held) return new(path, System.IO.Path.Combine(otherRoot, Players, $"{number}"), held);
        }
    }

    /// <summary>
    /// Before there could be several players, everything was in one folder.
    /// The preferences, with the way to the account, move last: while they are still there, the next start continues the move.
    /// </summary>
    private static void MoveFormer(string root)
    {
        var (player, server) = (System.IO.Path.Combine(root, Players, "1"), System.IO.Path.Combine(root, Server));
        if (!IsThere()) return;
        ServerProcess.End(root);
        using var alone = Wait(root);
        // Another window may have done it in the meantime.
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
