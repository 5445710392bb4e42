using System.Collections.Concurrent;
using System.Diagnostics;
using Sixfold.Engine;

namespace Sixfold.Desktop;

/// <summary>
/// A fight between two programs by way of a third, the server, as on a player's machine. After three turns one of them is killed: a client comes back,
/// the server is started again by the first client that misses it. From then on both clients have the same fight again.
/// </summary>
internal sealed class FightProcesses(Options o)
{
    private const int TurnsBefore = 3, TurnsAfter = 2;
    private const double Patience = 120;
    private const string Room = "000000007:0:1.0.0", Account = "legend", End = "end";

    private readonly string _folder = Directory.CreateTempSubdirectory("sixfold-processes-").FullName;
    private readonly BlockingCollection<(int Client, string Turn)> _heard = [];
    private readonly Dictionary<string, string>[] _turns = [[], []];
    private readonly Process?[] _clients = [null, null];

    public int Run()
    {
        var watch = Stopwatch.StartNew();
        var killsServer = o.Has("kill-server");
        // Usually the first client starts the server.
        using var server = killsServer ? Start(["server", "run", "--data", ServerFolder, "--beside", "--account", Account]) : null;
        try
        {
            if (server == null) Start(0);
            while (ServerProcess.Find(ServerFolder) == null && watch.Elapsed.TotalSeconds < Patience) Thread.Sleep(50);
            if (server != null) Start(0);
            Start(1);
            if (!Hear(watch, () => Shared.Count() >= TurnsBefore)) return Fail("the fight doesn't get that far");
            var before = Shared.ToArray();
            var killed = server ?? _clients[0]!;
            killed.Kill();
            killed.WaitForExit();
            o.Out.WriteLine($"{(killsServer ? "server" : "client")} killed after {string.Join(", ", before)}");
            if (!killsServer) Start(0);
            if (!Hear(watch, () => killsServer ? Shared.Contains(End) : Shared.Except(before).Count() >= TurnsAfter)) return Fail("the fight doesn't go on");
            var apart = Shared.Where(turn => _turns[0][turn] != _turns[1][turn]).ToArray();
            var winners = killsServer ? $", won by {_turns[0][End]} and {_turns[1][End]}" : "";
            o.Out.WriteLine($"3 processes, {Shared.Count(turn => turn != End)} turns, 1 kill, {apart.Length} apart{winners}");
            return apart.Length == 0 ? 0 : 1;
        }
        finally
        {
            foreach (var client in _clients.OfType<Process>().Where(client => !client.HasExited)) client.Kill();
            ServerProcess.End(ServerFolder);
            Directory.Delete(_folder, true);
        }
    }

    /// <summary>One of the two players, who sits down at the table and plays, faster than people do.</summary>
    public static int Client(Options o)
    {
        var (folder, number) = (o["data"]!, o["client"]!);
        var order = $"1 table {new string((char)('a' + int.Parse(number, null)), 32)} {Room}";
        return PartnerClient.Live(new(Path.Combine(folder, "server"), Account), Path.Combine(folder, number), _ => order, o.Out.WriteLine, speed: 10);
    }

    private string ServerFolder => Path.Combine(_folder, "server");
    /// <summary>Turns that both have begun, and the end.</summary>
    private IEnumerable<string> Shared => _turns[0].Keys.Intersect(_turns[1].Keys);

    private bool Hear(Stopwatch watch, Func<bool> isEnough)
    {
        while (!isEnough())
        {
            if (!_heard.TryTake(out var news, TimeSpan.FromSeconds(Math.Max(Patience - watch.Elapsed.TotalSeconds, 0)))) return false;
            if (o.Has("watch")) o.Out.WriteLine($"  {watch.Elapsed.TotalSeconds:0.0} [{news.Client}] {news.Turn}");
            var turns = _turns[news.Client];
            // Friends fight again at once.
            if (turns.ContainsKey(End)) continue;
            if (news.Turn.Split(' ') is ["turn", var turn, var print]) turns[turn] = print;
            else if (news.Turn.Split(' ') is [End, var winner]) turns[End] = winner;
        }

        return true;
    }

    private int Fail(string why)
    {
        o.Out.WriteLine($"{why}: {string.Join(" | ", _turns.Select(turns => string.Join(' ', turns.Keys)))}");
        return 1;
    }

    private void Start(int number)
    {
        var client = _clients[number] = Start(["fight", "--online", "--client", $"{number}", "--data", _folder]);
        client.OutputDataReceived += (_, line) =>
        {
            if (line.Data is { } text) _heard.Add((number, text));
        };
        client.BeginOutputReadLine();
    }

    private static Process Start(string[] words) =>
        Process.Start(new ProcessStartInfo(
            Environment.ProcessPath!, [Path.Combine(AppContext.BaseDirectory, "Sixfold.Desktop.dll"), .. words])
        { RedirectStandardOutput = true })!;
}
