using System.Collections;
using System.Data.Common;
using System.Net;
using System.Net.NetworkInformation;
using System.Net.Sockets;
using System.Runtime.InteropServices;
using Sixfold.Engine;
using Sixfold.LocalServer;

namespace Sixfold.Desktop;

[Command("server run", "[--data DIR] [--port N] [--account NAME] [--open]: runs the game's server as a process of its own; "
    + "--open: for other machines, too; --beside: as windows start it, for as long as anybody calls")]
public static class ServerRun
{
    public static int Run(Options o)
    {
        if (o.Has("beside")) return ServerProcess.Run(o["data"]!, o["account"]);
        try
        {
            Serve(o, o.Has("open"));
            return 0;
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException or SocketException or InvalidOperationException or DbException)
        {
            o.Out.WriteLine($"The server can't start: {e.Message}");
            return 1;
        }
    }

    private static void Serve(Options o, bool isOpen)
    {
        if (o.Int("port", 0) is < IPEndPoint.MinPort or > IPEndPoint.MaxPort)
            throw new FormatException($"--port takes a number from {IPEndPoint.MinPort} to {IPEndPoint.MaxPort}");
        var folder = o["data"];
        // A window on this folder shares the server.
        using var held = folder == null ? null : ServerProcess.Hold(folder);
        if (folder != null && held == null && ServerProcess.Find(folder) is { } other) throw new IOException($"{folder} already has one, at {other.Address}");
        // A store that isn't closed leaves its last changes in a file of their own. They would spoil any backup that is put in its place.
        // Until then no other signal ends the program: a terminal that closes hangs up twice.
        var end = new TaskCompletionSource();
        void End(PosixSignalContext signal)
        {
            signal.Cancel = true;
            end.TrySetResult();
        }

        using var interrupt = PosixSignalRegistration.Create(PosixSignal.SIGINT, End);
        using var terminate = PosixSignalRegistration.Create(PosixSignal.SIGTERM, End);
        using var hangUp = PosixSignalRegistration.Create(PosixSignal.SIGHUP, End);
        using var server = new GameServer(ServerProcess.Settings(folder, o["account"] ?? (isOpen ? "new" : null), hasPartners: isOpen));
        using var host = new WebHost(server, o.Int("port", server.Port), isOpen);
        server.Port = new Uri(server.Settings.Address).Port;
        o.Out.WriteLine(server.Settings.Address);
        if (isOpen)
            foreach (var address in OwnAddresses()) o.Out.WriteLine($"On other machines: ./play --server http://{address}:{server.Port}");
        end.Task.Wait();
    }

    private static IEnumerable<IPAddress> OwnAddresses() => NetworkInterface.GetAllNetworkInterfaces()
        .Where(network => network.OperationalStatus == OperationalStatus.Up)
        .SelectMany(network => network.GetIPProperties().UnicastAddresses.Select(own => own.Address))
        .Where(address => address.AddressFamily == AddressFamily.InterNetwork && !IPAddress.IsLoopback(address));
}

[Command("server partner", "--server DIR --number N --data DIR: a sparring partner's client, as the server starts it")]
public static class ServerPartner
{
    public static int Run(Options o) => PartnerClient.Run(new ServerFolder(o["server"]!), o.Int("number", 0), o["data"]!);
}

[Command("server clock", "+1d|-2h|+30m --data DIR: moves the game's clock, even while it runs")]
public static class ServerClock
{
    public static int Run(Options o)
    {
        if (TimeStep.Read(o.Word(0)) is not { } by || o["data"] is not { } folder)
        {
            o.Out.WriteLine("How far, and whose? server clock +1d --data out/t1");
            return 2;
        }

        var offset = new ServerFolder(PlayerFolder.ServerOf(folder)).MoveClock(by);
        var way = offset < TimeSpan.Zero ? "behind" : "ahead of";
        o.Out.WriteLine($"The game is {offset:d\\d\\ hh\\:mm} {way} this machine: {DateTime.Now + offset:yyyy/MM/dd HH:mm}");
        return 0;
    }

    [ScriptWord("clock", "+1d|-2h|+30m: this much time passes at once")]
    public static IEnumerator Pass(ScriptPlayer p, ScriptLine line)
    {
        var by = TimeStep.Read(line.Arg(0)) ?? throw new ScriptFailure("how far? clock +1d");
        // Without a window, the game and its server share one clock.
        if (Loop.Host is HeadlessHost host) host.Now += by;
        else new ServerFolder(((WindowHost)Loop.Host).ServerFolder).MoveClock(by);
        yield return null;
    }

    [ScriptWord("apart", "+1d|-2h|+30m: sets the player's clock this far ahead of the server's, or behind it, as --apart does")]
    public static IEnumerator Part(ScriptPlayer p, ScriptLine line)
    {
        if (Loop.Host is not HeadlessHost host) throw new ScriptFailure("in a window, 'clock' moves the server's alone");
        host.Apart = Apart(line.Arg(0));
        yield break;
    }

    /// <summary>The time that --apart names.</summary>
    internal static TimeSpan Apart(string? step) =>
        step is null or "" ? default : TimeStep.Read(step) ?? throw new FormatException("How far apart are the clocks? +1h");
}
