using System.Globalization;
using Sixfold.Engine;
using Sixfold.Game.FightLab;
using Sixfold.LocalServer.Rooms;

namespace Sixfold.Desktop;

[Command("fight --online", "[--seed N] [--count N] [--decks A,B] [--calm] [--garbled] [--watch] [--prints DIR]: "
    + "plays fights between two whole clients, with bad lines that break, programs that are killed, "
    + "a server that dies now and then and a stranger at the table, or with --garbled against a tampered client that talks nonsense; "
    + "both must have the same fight at each turn's start, never be stuck for a minute, and agree on the end; "
    + "--processes: one fight at a friends' table between separate programs, "
    + "of which the one that started the server is killed, or with --kill-server the server itself")]
public static class FightOnline
{
    public static int Run(Options o)
    {
        if (o.Has("processes")) return new FightProcesses(o).Run();
        if (o["client"] != null) return FightProcesses.Client(o);
        uint[] seeds = [.. Enumerable.Range(o.Int("seed", 1), o.Int("count", 1)).Select(seed => (uint)seed)];
        WholeClient[]? clients = null;
        var sum = new Sum();
        foreach (var line in Batch.Play(o, seeds, seed => new OnlineFight(clients ??= [new(), new()], seed, o).Play()))
        {
            sum.Add(line);
            if (o.Has("part") || o.Has("watch") || seeds.Length < 10 || !line.EndsWith(OnlineFight.Good, StringComparison.Ordinal)) o.Out.WriteLine(line);
        }

        if (!o.Has("part")) o.Out.WriteLine(sum.Tell());
        return sum.Bad == 0 ? 0 : 1;
    }

    /// <summary>The sum of lines such as "seed 3: 21 turns 2 breaks 1 kills ok".</summary>
    private sealed class Sum
    {
        private static readonly string[] Counted = ["turns", "breaks", "kills", "restarts"];
        private readonly int[] _sums = new int[Counted.Length];
        private int _fights, _apart, _stuck, _stopped;

        public int Bad => _apart + _stuck;

        public void Add(string line)
        {
            var words = line.Split(' ');
            _fights++;
            if (line.Contains(LabFight.Stopped, StringComparison.Ordinal)) _stopped++;
            for (var i = 0; i < Counted.Length; i++) _sums[i] += int.Parse(words[Array.IndexOf(words, Counted[i]) - 1], CultureInfo.InvariantCulture);
            if (line.Contains(" apart", StringComparison.Ordinal)) _apart++;
            else if (!line.EndsWith(OnlineFight.Good, StringComparison.Ordinal)) _stuck++;
        }

        public string Tell() =>
            $"{_fights} fights, {string.Join(", ", Counted.Select((name, i) => $"{_sums[i]} {name}"))}, {_apart} apart, {_stuck} stuck"
            + (_stopped > 0 ? $", {_stopped} {LabFight.Stopped}" : "");
    }
}

/// <summary>One fight on two clients. Everything follows from the seed.</summary>
internal sealed class OnlineFight
{
    public const string Good = " ok";
    private const int MostFrames = 100_000;
    private const double Step = 0.1;

    private readonly WholeClient[] _clients;
    private readonly Options _options;
    private readonly uint _seed;
    private readonly Random _chance;
    private readonly BadLine[] _lines;
    private readonly Func<string?>?[] _plays = [null, null];
    private readonly double[] _deadUntil = [0, 0];
    private readonly Dictionary<string, string>[] _turns = [[], []];
    private readonly string?[] _ends = [null, null];
    private readonly string _folder;
    private readonly Stranger? _stranger;
    private RoomsHall _hall;
    private double _now;
    private int _breaks, _kills, _restarts;

    public OnlineFight(WholeClient[] clients, uint seed, Options o)
    {
        (_clients, _seed, _options, _chance) = (clients, seed, o, new((int)seed));
        _hall = NewHall();
        _lines = [new(() => _hall, new((int)seed + 1), () => _now), new(() => _hall, new((int)seed + 2), () => _now) { Garbles = o.Has("garbled") }];
        if (MayBreak) _stranger = new(() => _hall, OnlineSide.RoomOf(seed), new((int)seed + 3));
        _folder = Directory.CreateTempSubdirectory("sixfold-online-").FullName;
    }

    private bool MayBreak => !_options.Has("calm");
    private bool MayKill => MayBreak && _seed % 2 == 0;
    private bool MayRestart => MayBreak && _seed % 3 == 0;
    private bool IsTooLong => Array.TrueForAll(_turns, turns => turns.ContainsKey($"{LabFight.LastTurn + 1}.0"));

    public string Play()
    {
        var trouble = "";
        try
        {
            for (var side = 0; side < 2; side++) Start(side, returns: false);
            for (var frames = 0; trouble == "" && _ends.Contains(null) && !IsTooLong; frames++)
            {
                if (frames == MostFrames) trouble = $" stuck at {string.Join(" | ", _turns.Select(t => t.Keys.LastOrDefault("start")))}";
                else Frame();
                if (Apart() is { } turn) trouble = $" apart at {turn}";
            }

            if (trouble == "" && IsTooLong) Array.Fill(_ends, LabFight.Stopped);
            if (trouble == "" && _ends[0]!.Split(' ')[0] != _ends[1]!.Split(' ')[0]) trouble = $" apart at the end: {_ends[0]} | {_ends[1]}";
            else if (trouble == "" && _ends[0]!.StartsWith("by ", StringComparison.Ordinal)) trouble = $" stuck: {_ends[0]}";
        }
        catch (Exception e) when (e is not OutOfMemoryException)
        {
            trouble = $" stuck: {e.Message.ReplaceLineEndings(" ")}";
        }
        finally
        {
            Directory.Delete(_folder, true);
        }

        return $"seed {_seed}: {_turns[0].Count} turns {_breaks} breaks {_kills} kills {_restarts} restarts {_ends[0]}{(trouble == "" ? Good : trouble)}";
    }

    private void Frame()
    {
        _now += Step;
        foreach (var line in _lines) line.Tick();
        _stranger?.Tick(_now);
        if (MayRestart && _restarts == 0 && _chance.NextDouble() < 0.004) Restart();
        for (var side = 0; side < 2; side++)
        {
            if (_plays[side] == null && _now >= _deadUntil[side]) Start(side, returns: true);
            if (_ends[side] != null || _plays[side] is not { } play) continue;
            Hear(side, play());
            if (_ends[side] == null) Trouble(side);
        }
    }

    private RoomsHall NewHall() => new(session => long.Parse(session, CultureInfo.InvariantCulture), () => _now);

    /// <summary>The server dies, and another one replaces it that knows no rooms.</summary>
    private void Restart()
    {
        _restarts++;
        foreach (var line in _lines) line.Break(2);
        _hall = NewHall();
        if (_options.Has("watch")) _options.Out.WriteLine($"  {_now:0.0} the server is started again");
    }

    private void Start(int side, bool returns)
    {
        var how = new Dictionary<string, string>
        {
            ["seed"] = $"{_seed}",
            ["side"] = $"{side}",
            ["folder"] = Path.Combine(_folder, $"{side}"),
            ["decks"] = _options["decks"] ?? "wild",
        };
        if (MayKill) how["saves"] = "";
        if (_options.Has("garbled")) how["forgives"] = "";
        if (returns) how["returns"] = "";
        if (_options.Has("watch")) how["watch"] = "";
        if (_options["prints"] is { } prints) how["prints"] = Directory.CreateDirectory(prints).FullName;
        _plays[side] = _clients[side].Begin(how, _lines[side].Open);
    }

    private void Hear(int side, string? told)
    {
        if (told == null) return;
        if (_options.Has("watch")) _options.Out.WriteLine($"  {_now:0.0} [{side}] {told.ReplaceLineEndings("\n    ")}");
        if (told.StartsWith("end ", StringComparison.Ordinal)) _ends[side] = told[4..];
        else if (told.Split(' ') is ["turn", var turn, var print]) _turns[side][turn] = print;
    }

    /// <summary>Now and then a line breaks, or a program is killed and started again.</summary>
    private void Trouble(int side)
    {
        if (!MayBreak) return;
        if (_chance.NextDouble() < 0.004)
        {
            _breaks++;
            _lines[side].Break(_chance.NextDouble() * 4);
            if (_options.Has("watch")) _options.Out.WriteLine($"  {_now:0.0} [{side}] line breaks");
        }

        if (!MayKill || _kills >= 2 || _chance.NextDouble() >= 0.002) return;
        _kills++;
        _lines[side].Break();
        // Nobody has heard of a turn that only the killed player had begun: the other one plays it again.
        foreach (var turn in _turns[side].Keys.Except(_turns[1 - side].Keys).ToArray()) _turns[side].Remove(turn);
        (_plays[side], _deadUntil[side]) = (null, _now + 1 + _chance.NextDouble() * 10);
        if (_options.Has("watch")) _options.Out.WriteLine($"  {_now:0.0} [{side}] killed");
    }

    /// <summary>
    /// A client may play on alone for an opponent who is away and out of time, and then one of them takes over the other's fight, with its start of the turn.
    /// So it takes two differing turns in a row: fights that are really apart never agree again.
    /// </summary>
    private string? Apart()
    {
        string[] both = [.. _turns[0].Keys.Where(_turns[1].ContainsKey)];
        var differ = Array.ConvertAll(both, turn => _turns[0][turn] != _turns[1][turn]);
        return both.Where((_, i) => differ[i] && differ.ElementAtOrDefault(i + 1)).FirstOrDefault();
    }
}
