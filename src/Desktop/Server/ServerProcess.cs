using System.Diagnostics;
using System.Runtime.InteropServices;
using Sixfold.Engine;
using Sixfold.LocalServer;

namespace Sixfold.Desktop;

/// <summary>
/// The server that all windows of this machine share: a process of its own, started by the first one. It outlives the window and its terminal,
/// and ends when no window has been open for a while.
/// </summary>
internal static class ServerProcess
{
    private static readonly TimeSpan Patience = TimeSpan.FromMinutes(10);

    /// <summary>Starts the server without waiting for it. If several are started, the first one stays.</summary>
    public static void Start(string folder, string? account)
    {
        Start(["server", "run", "--data", folder, "--beside", .. account == null ? [] : new[] { "--account", account }]);
    }

    /// <summary>Starts this program once more, to run for as long as it likes.</summary>
    private static void Start(string[] command)
    {
        string[] words = [.. Self(Environment.ProcessPath!), .. command];
        // A shell between them cuts the child off from the window's terminal, whose end would end the server, and whose pipes would wait for it.
        // It does so by itself, without nohup: the Mac's refuses to run inside tmux.
        var start = OperatingSystem.IsWindows()
            ? new ProcessStartInfo(words[0], words[1..]) { CreateNoWindow = true }
            : new ProcessStartInfo("/bin/sh", ["-c", "trap '' HUP; \"$@\" </dev/null >/dev/null 2>&1 &", "sh", .. words]);
        start.WorkingDirectory = AppContext.BaseDirectory;
        using var process = Process.Start(start);
    }

    /// <summary>
    /// What starts this program again. A published game brings its own .NET, and its players may have no other; any other program only hosts this one.
    /// </summary>
    internal static string[] Self(string running)
    {
        var library = Path.Combine(AppContext.BaseDirectory, "Sixfold.Desktop.dll");
        return Path.GetFileName(running) switch
        {
            "Sixfold.Desktop" or "Sixfold.Desktop.exe" => [running],
            "dotnet" or "dotnet.exe" => [running, library],
            _ => ["dotnet", library],
        };
    }

    /// <summary>Runs the server. Another process may hold the folder already: then this one isn't needed.</summary>
    public static int Run(string folder, string? account)
    {
        using var held = Hold(folder);
        if (held == null) return 0;
        using var log = OpenLog(folder);
        Console.SetError(TextWriter.Synchronized(log));
        using var interrupt = PosixSignalRegistration.Create(PosixSignal.SIGINT, static signal => signal.Cancel = true);
        using var hangUp = PosixSignalRegistration.Create(PosixSignal.SIGHUP, static signal => signal.Cancel = true);
        try
        {
            Serve(folder, account);
            return 0;
        }
        catch (Exception e)
        {
            Log.Error($"The server can't start: {e}");
            new ServerFolder(folder).Fault = e.Message;
            return 1;
        }
    }

    /// <summary>Holds a folder, which has one server: players on two couldn't meet in the rooms. Null while another one serves it.</summary>
    public static FileStream? Hold(string folder)
    {
        Directory.CreateDirectory(folder);
        var held = PlayerFolder.Lock(folder);
        // A server that ends may need a moment.
        for (var tries = 0; held == null && tries < 20 && Find(folder) == null; tries++)
        {
            Thread.Sleep(100);
            held = PlayerFolder.Lock(folder);
        }

        return held;
    }

    /// <summary>Opens the log. If none can be written, the game works all the same.</summary>
    private static TextWriter OpenLog(string folder)
    {
        try { return new StreamWriter(Path.Combine(folder, "server.log")) { AutoFlush = true }; }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException) { return TextWriter.Null; }
    }

    private static void Serve(string folder, string? account)
    {
        using var server = new GameServer(Settings(folder, account));
        using var host = Open(server);
        server.Port = new Uri(server.Settings.Address).Port;
        // The machine may shut down. A store that isn't closed leaves its last changes in a file of their own, which would spoil a backup put in its place.
        using var terminate = PosixSignalRegistration.Create(PosixSignal.SIGTERM, signal => signal.Cancel = host.ShouldEnd = true);
        Wait(host, folder, Patience);
    }

    /// <summary>What a server for players runs with. It has no seed: what they draw must not come again with each start.</summary>
    public static ServerSettings Settings(string? folder, string? account, bool hasPartners = true) =>
        LocalGame.Settings(folder, () => DateTime.Now, account) with
        {
            MayClockErr = true,
            // The partners find the server by its folder.
            StartPartner = hasPartners && folder != null ? PartnersOf(Path.GetFullPath(folder)) : null,
        };

    /// <summary>What starts the sparring partners of a folder's server.</summary>
    private static Action<int> PartnersOf(string folder) => number => Task.Run(() =>
        Start(["server", "partner", "--server", folder, "--number", $"{number}", "--data", Path.Combine(folder, "partners", $"{number}")]));

    /// <summary>Waits until nobody plays any more. A window may be quiet for a long time, but its player comes back.</summary>
    internal static void Wait(WebHost host, string folder, TimeSpan patience)
    {
        var lookedAt = Stopwatch.GetTimestamp();
        while (!host.ShouldEnd && (host.Idle < patience || Stopwatch.GetElapsedTime(lookedAt) < patience || HasWindow())) Thread.Sleep(200);

        bool HasWindow()
        {
            lookedAt = Stopwatch.GetTimestamp();
            return PlayerFolder.IsAnyHeld(folder);
        }
    }

    /// <summary>
    /// The server of a folder, and its build. Null: nobody answers there, or something else has taken the port.
    /// The first call takes much longer than the others: it shouldn't be the player's.
    /// </summary>
    public static (Uri Address, Watchword? Word, string Build)? Find(string folder)
    {
        if (new ServerFolder(folder).Last is not var (address, word)) return null;
        using var client = Client(word);
        try
        {
            using var form = new FormUrlEncodedContent([new("param", """{"Data":{"Platform":1}}""")]);
            using var answer = client.PostAsync(new Uri(address, "/api/GetDomain"), form).Result;
            // Without a word it's an older game's server.
            return answer.Headers.TryGetValues(WebHost.BuildHeader, out var build) ? (address, word, word == null ? "" : build.First()) : null;
        }
        catch (AggregateException)
        {
            return null;
        }
    }

    private static HttpClient Client(Watchword? word) => new(new ProvenServer(() => word)) { Timeout = TimeSpan.FromSeconds(2) };

    /// <summary>Opens the server at its usual port, or at any free one.</summary>
    private static WebHost Open(GameServer server)
    {
        try
        {
            return new(server, server.Port);
        }
        catch (IOException)
        {
            return new(server, 0);
        }
    }

    /// <summary>Ends the server of a folder, if there is one. A copied folder still names the original's.</summary>
    public static void End(string folder)
    {
        if (new ServerFolder(folder).Last is not var (address, word) || !PlayerFolder.IsHeld(folder)) return;
        try
        {
            using var client = Client(word);
            client.PostAsync(new Uri(address, WebHost.EndPath), null).Wait();
        }
        catch (AggregateException)
        {
            Log.Info("There is no server to end");
        }

        for (var left = 50; left > 0 && PlayerFolder.Lock(folder) is var held; left--)
        {
            held?.Dispose();
            if (held != null) return;
            Thread.Sleep(100);
        }
    }
}
