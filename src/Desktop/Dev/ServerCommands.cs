using System.Globalization;
using System.Text.RegularExpressions;
using System.Threading;
using Sixfold.Engine;
using Sixfold.LocalServer;

namespace Sixfold.Desktop;

[Command("server run", "[--data DIR] [--port N] [--account NAME]: the game's server as a process of its own")]
public static class ServerRun
{
    public static int Run(Options o)
    {
        using var server = LocalGame.Open(o["data"], () => DateTime.Now, o["account"]);
        using var host = new WebHost(server, o.Int("port", server.Port));
        var address = server.Settings.Address;
        server.Port = new Uri(address).Port;
        if (o["data"] is { } folder) new ServerFolder(folder).Address = address;
        o.Out.WriteLine(address);
        Thread.Sleep(Timeout.Infinite);
        return 0;
    }
}

[Command("server clock", "+1d|-2h|+30m --data DIR: moves the game's clock, also while it runs")]
public static partial class ServerClock
{
    public static int Run(Options o)
    {
        var by = Step().Match(o.Word(0));
        if (!by.Success || o["data"] is not { } folder)
        {
            o.Out.WriteLine("How far, and whose? server clock +1d --data out/t1");
            return 2;
        }

        var number = int.Parse(by.Groups[1].Value, CultureInfo.InvariantCulture);
        var offset = new ServerFolder(folder).MoveClock(by.Groups[2].Value switch { "d" => TimeSpan.FromDays(number), "h" => TimeSpan.FromHours(number), _ => TimeSpan.FromMinutes(number) });
        o.Out.WriteLine($"The game is {offset:d\\d\\ hh\\:mm} {(offset < TimeSpan.Zero ? "behind" : "ahead of")} this machine: {DateTime.Now + offset:yyyy/MM/dd HH:mm}");
        return 0;
    }

    [GeneratedRegex(@"^([+-]?\d{1,5})([dhm])$")]
    private static partial Regex Step();
}
