using System.Diagnostics;
using System.Globalization;
using Plinth.Networking;
using Sixfold.Engine;
using Sixfold.Game.Partners;
using Sixfold.LocalServer;

namespace Sixfold.Desktop;

/// <summary>A sparring partner's client: in a process of its own beside the server, or within a script that plays on several clients.</summary>
public static class PartnerClient
{
    private const double Step = 1.0 / 30, LongestStep = 0.25;
    private static readonly TimeSpan Patience = TimeSpan.FromSeconds(15);

    /// <summary>Opens a partner. Only .NET's own types pass, so that it can run in a copy of the program.</summary>
    /// <param name="how">The partner's seed and folder.</param>
    /// <param name="http">The way to the server.</param>
    /// <param name="rooms">Opens a line to its rooms.</param>
    /// <param name="ask">See <see cref="SparringPartner"/>.</param>
    /// <returns>Plays a frame of this many seconds. False: the partner is done.</returns>
    public static Func<double, bool> Open(
        Dictionary<string, string> how, HttpMessageHandler http, Func<Action<byte[]?>, Action<byte[]?>> rooms, Func<string, string?> ask) =>
        Open(how, http, rooms, ask, null);

    private static Func<double, bool> Open(
        Dictionary<string, string> how, HttpMessageHandler http, Func<Action<byte[]?>, Action<byte[]?>> rooms, Func<string, string?> ask, Action<string>? tell)
    {
        HeadlessHost? host = null;
        var seed = uint.Parse(how["seed"], CultureInfo.InvariantCulture);
        var partner = new SparringPartner(NewHost, ask) { Tell = tell };
        return seconds =>
        {
            host!.Step = seconds;
            return partner.Frame();
        };

        HeadlessHost NewHost()
        {
            // The seed shuffles the opponent's deck, too: each opponent gets another hand.
            host = new() { Seed = seed++, Step = host?.Step ?? Step, DataFolder = how["folder"], Http = http };
            if (how.ContainsKey("now")) host.Now = DateTime.Now;
            host.Services[typeof(RoomsDoor)] = new RoomsDoor(receive => rooms(receive));
            return host;
        }
    }

    /// <summary>Plays until the partner is no longer needed.</summary>
    /// <param name="server">The way to the server, which may have to be started first.</param>
    /// <param name="folder">The partner's own folder.</param>
    /// <param name="ask">See <see cref="SparringPartner"/>.</param>
    /// <param name="tell">See <see cref="SparringPartner.Tell"/>.</param>
    /// <param name="speed">The partner's seconds for each real one.</param>
    internal static int Live(BesideGame server, string folder, Func<string, string?> ask, Action<string>? tell, double speed)
    {
        var door = SocketDoor.To(server);
        var how = new Dictionary<string, string>
        {
            ["seed"] = $"{Environment.TickCount & 0xffff}",
            ["now"] = "",
            ["folder"] = Directory.CreateDirectory(folder).FullName,
        };
        var frame = Open(how, server, receive => door(receive), ask, tell);
        var last = Stopwatch.GetTimestamp();
        while (true)
        {
            var now = Stopwatch.GetTimestamp();
            var seconds = Stopwatch.GetElapsedTime(last, now).TotalSeconds * speed;
            last = now;
            if (!frame(Math.Clamp(seconds, 0.001, LongestStep))) return 0;
            Thread.Sleep(TimeSpan.FromSeconds(Math.Max(Step / speed - Stopwatch.GetElapsedTime(now).TotalSeconds, 0)));
        }
    }

    /// <summary>Plays by the real clock, at a person's pace: otherwise its turns would arrive all at once.</summary>
    /// <param name="server">The server's folder.</param>
    /// <param name="number">The client's number.</param>
    /// <param name="folder">The partner's own folder.</param>
    public static int Run(ServerFolder server, int number, string folder)
    {
        if (server.Last is not var (address, word)) return 1;
        using var client = new HttpClient(new ProvenServer(() => word)) { Timeout = TimeSpan.FromSeconds(5) };
        client.DefaultRequestHeaders.Add(WebHost.BuildHeader, WebHost.Code);
        string? heard = null;
        Task? asking = null;
        var heardAt = Stopwatch.GetTimestamp();
        return Live(new(folder, null, () => address), folder, Ask, null, speed: 1);

        // A question takes less than a frame; its answer is used in the next one.
        string? Ask(string report)
        {
            if (asking is not { IsCompleted: false }) asking = Task.Run(() => heard = Post(report));
            return heard;
        }

        string Post(string report)
        {
            try
            {
                using var words = new StringContent($"{Environment.ProcessId} {number} {report}");
                using var answer = client.PostAsync(new Uri(address, WebHost.PartnerPath), words).Result;
                if (!answer.IsSuccessStatusCode) return Partners.End;
                heardAt = Stopwatch.GetTimestamp();
                return answer.Content.ReadAsStringAsync().Result;
            }
            catch (AggregateException)
            {
                // The opponent may have started another server. A busy machine may need a moment. Without a server there is nobody to play with.
                (address, word) = server.Last ?? (address, word);
                return Stopwatch.GetElapsedTime(heardAt) > Patience ? Partners.End : heard ?? Partners.Rest;
            }
        }
    }
}
