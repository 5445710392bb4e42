using System.Globalization;
using Nexa;
using Sixfold.Engine;
using Sixfold.LocalServer;
using Sixfold.Shared.Rooms;

namespace Sixfold.Desktop;

/// <summary>Plays a script on several whole clients of one server. All of them keep running, whichever one is being played.</summary>
internal sealed class ClientsScript
{
    private const int MostFrames = 60 * 60 * 30;
    private const string Gone = "gone", Cut = "cut", Mute = "mute", Shaky = "shaky", Partner = "partner", Server = "server", Same = "= ";

    private readonly SortedDictionary<int, Func<string?, string?>> _clients = [];
    /// <summary>Lines to the rooms, whole ones at first. Partners have negative numbers.</summary>
    private readonly SortedDictionary<int, BadLine> _lines = [];
    /// <summary>Clients that come and go, but send nothing to the others.</summary>
    private readonly HashSet<int> _mutes = [];
    private readonly Options _options;
    private readonly string _file;
    private readonly DirectoryInfo _folder = Directory.CreateTempSubdirectory("sixfold-clients-");
    private readonly ServerSettings _settings;
    private readonly bool _shoots;
    /// <summary>The sparring partners that come when nobody else is there, and the numbers of those on their way.</summary>
    private readonly SortedDictionary<int, Func<double, bool>> _partners = [];
    private readonly Queue<int> _called = new();
    /// <summary>What clients that play together have printed, and must agree on.</summary>
    private readonly Dictionary<int, string> _same = [];
    private GameServer _server;
    private double _seconds;

    private ClientsScript(List<ScriptLine> lines, Options o)
    {
        (_options, _file, _shoots) = (o, lines[0].File, !o.Has("blind") && (o["shots"] != null || lines.Exists(line => line.Word == "shot")));
        var began = new DateTime(2026, 6, 1, 12, 0, 0);
        var settings = LocalGame.Settings(Path.Combine(_folder.FullName, Server), () => began.AddSeconds(_seconds), o["account"], o.Int("seed", 1));
        _server = new(_settings = settings with { Seconds = () => _seconds, StartPartner = _called.Enqueue });
    }

    /// <summary>Plays the lines; null when all went well.</summary>
    public static string? Play(List<ScriptLine> lines, Options o)
    {
        var script = new ClientsScript(lines, o);
        try
        {
            for (var i = 0; i < lines.Count;)
            {
                var end = lines.FindIndex(i + 1, line => line.Word == "client");
                if (end < 0) end = lines.Count;
                if (script.Play(lines[i], lines[(i + 1)..end]) is { } failure) return failure;
                i = end;
            }

            return null;
        }
        finally
        {
            script._server.Dispose();
            script._folder.Delete(true);
        }
    }

    private string? Play(ScriptLine who, List<ScriptLine> lines)
    {
        _options.Out.WriteLine(who.Text);
        if (who.Arg(0) is Partner or Server)
        {
            foreach (var number in _partners.Keys.ToArray()) ClosePartner(number);
            if (who.Arg(0) == Server) RestartServer();
            return null;
        }

        int[] numbers = [.. who.Arg(0).Split('+').Select(number => int.Parse(number, CultureInfo.InvariantCulture))];
        if (who.Args.ElementAtOrDefault(1) == Gone)
        {
            foreach (var number in numbers) Close(number);
            // The others keep running while no client has lines to play.
            numbers = [];
        }

        if (who.Args.ElementAtOrDefault(1) == Cut)
        {
            foreach (var number in numbers) LineOf(number).Break(double.Parse(who.Arg(2), CultureInfo.InvariantCulture));
            if (lines.Count == 0) return null;
        }

        if (who.Args.ElementAtOrDefault(1) == Mute) _mutes.UnionWith(numbers);
        foreach (var number in numbers) LineOf(number).IsBad = who.Args.ElementAtOrDefault(1) == Shaky;
        _same.Clear();
        foreach (var number in numbers) Get(number, who.Args.ElementAtOrDefault(1))(Text(lines));
        var busy = numbers.ToHashSet();
        for (var frames = 0; busy.Count > 0; frames++)
        {
            if (frames > MostFrames) return $"{who.File}:{who.Number}: there is no end";
            _seconds += ScriptSide.Step;
            foreach (var line in _lines.Values.ToArray())
            {
                line.Tick();
                line.Shake(ScriptSide.Step);
            }

            foreach (var (number, client) in _clients)
            {
                if (client(null) is not { } done || !busy.Contains(number)) continue;
                if (done != "")
                {
                    TellWhere(number);
                    return $"client {number}: {done}";
                }

                busy.Remove(number);
            }

            MovePartners();
        }

        return _same.Values.Distinct().Count() > 1 ? $"{who.File}:{who.Number}: the clients don't agree: {string.Join(" | ", _same.Values)}" : null;
    }

    /// <summary>The client's program ends, whatever it was doing. Its next lines start it again, on the same folder.</summary>
    private void Close(int number)
    {
        _clients.Remove(number);
        LineOf(number).Break();
    }

    /// <summary>Closes a partner as though its process had been killed. The server starts it again.</summary>
    private void ClosePartner(int number)
    {
        _partners.Remove(number);
        LineOf(-number).Break();
    }

    /// <summary>The server is killed, and another one continues with its files. It knows no rooms.</summary>
    private void RestartServer()
    {
        foreach (var line in _lines.Values) line.Break();
        _called.Clear();
        _server.Dispose();
        _server = new(_settings);
    }

    private BadLine LineOf(int number)
    {
        if (!_lines.TryGetValue(number, out var line))
            _lines[number] = line = new(() => _server.Rooms, new(SeedOf(number)), () => _seconds) { IsBad = false };
        return line;
    }

    private Func<Action<byte[]?>, Action<byte[]?>> DoorOf(int number) => receive =>
    {
        var send = LineOf(number).Open(receive);
        return message =>
        {
            var tells = message is [(byte)RoomWord.SetRoom or (byte)RoomWord.SwapRoom or (byte)RoomWord.SetOwn or (byte)RoomWord.Call, ..];
            if (!tells || !_mutes.Contains(number)) send(message);
        };
    };

    private void MovePartners()
    {
        while (_called.TryDequeue(out var number))
        {
            var how = new Dictionary<string, string>
            {
                ["seed"] = $"{_options.Int("seed", 1) * 10 + 1000 + number}",
                ["folder"] = _folder.CreateSubdirectory($"partner{number}").FullName,
            };
            _partners[number] = new WholeClient().OpenPartner(
                how, new InProcess(() => _server), DoorOf(-number), report => _server.Partners.Ask(number, report));
        }

        foreach (var (number, partner) in _partners.ToArray())
            if (!partner(ScriptSide.Step)) _partners.Remove(number);
    }

    private Func<string?, string?> Get(int number, string? account)
    {
        if (_clients.TryGetValue(number, out var known)) return known;
        var how = new Dictionary<string, string>
        {
            ["seed"] = $"{SeedOf(number)}",
            ["folder"] = Path.Combine(_folder.FullName, $"{number}"),
            ["file"] = _file,
            ["apart"] = _options["apart"] ?? "",
        };
        if (_shoots) how["shots"] = _options["shots"] ?? "out/shots";
        return _clients[number] = new WholeClient().Open(
            how, new Account(account, new InProcess(() => _server)), DoorOf(number), line => Print(number, line));
    }

    /// <summary>Shows where the other clients are: perhaps the failed one is stuck because of them.</summary>
    private void TellWhere(int failed)
    {
        foreach (var (number, client) in _clients.Where(client => client.Key != failed))
        {
            client($"where\nshot stuck-{number}.png");
            while (client(null) == null) { }
        }
    }

    private void Print(int number, string line)
    {
        _options.Out.WriteLine($"  [{number}] {line}");
        if (line.StartsWith(Same, StringComparison.Ordinal)) _same[number] = _same.GetValueOrDefault(number) + line;
    }

    private int SeedOf(int number) => _options.Int("seed", 1) * 10 + number;

    /// <summary>Each line at its own line number, so that failures name the right one.</summary>
    private static string Text(List<ScriptLine> lines)
    {
        var text = new System.Text.StringBuilder();
        var at = 1;
        foreach (var line in lines)
        {
            // A line that a repeat has brought back.
            if (at >= line.Number) text.Append('\n');
            for (; at < line.Number; at++) text.Append('\n');
            text.Append(line.Text);
        }

        return text.ToString();
    }

    /// <summary>Adds the account that this client's player starts with.</summary>
    private sealed class Account(string? name, HttpMessageHandler inner) : DelegatingHandler(inner)
    {
        protected override Task<HttpResponseMessage> SendAsync(HttpRequestMessage request, CancellationToken stop)
        {
            if (name != null) request.Headers.TryAddWithoutValidation(Envelope.AccountHeader, name);
            return base.SendAsync(request, stop);
        }
    }
}
