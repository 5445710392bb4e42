using Nexa;
using Plinth.Foundation;
using Plinth.Process;
using Sixfold.Engine;
using Sixfold.Game.Boot;

namespace Sixfold.Desktop;

/// <summary>Replays scripts up to each call that a screen makes, breaks that call, and checks whether the player gets home.</summary>
[Command("breaks", "SCRIPT … [--how elsewhere|maintenance|gone|unheard|no] [--only CALL]: replays scripts up to each call that a screen makes; "
    + "the call is refused as by the script word 'refuse', with each no that it may get; "
    + "reports players who then don't get home, or don't get to the title although the game has promised it")]
public static class Breaks
{
    /// <summary>Files load beside the game: next time the call may come from another screen.</summary>
    private const string NotMade = "isn't made there this time";

    /// <param name="Name">The server's name for it.</param>
    /// <param name="Screen">The one on top.</param>
    /// <param name="Way">The states that wait for the answer; "beside" if the player doesn't.</param>
    private sealed record Call(string Name, string Screen, string Way);

    public static int Run(Options o)
    {
        var (tried, refused, lost, how) = (new HashSet<Call>(), 0, 0, o["how"] ?? "elsewhere");
        foreach (var file in o.Words)
        {
            var lines = ScriptLine.Read(file, File.ReadAllText(file));
            var heard = new List<Call>();
            if (Play(o, lines, call => heard.Add(call), () => false) is { } end) o.Out.WriteLine($"{file} ends early: {end}");
            // Calls that the first play still had under way may arrive later.
            foreach (var (call, no) in heard.ToArray().Where(call => (o["only"] ?? call.Name) == call.Name).Where(tried.Add)
                .SelectMany(call => how == "no" ? ApiRules.Refusals(call.Name) : [default], (call, no) => (call, no)))
            {
                var failure = Refuse(o, lines, call, () => GateOf(Loop.Host).Shut(how, no));
                var fate = failure switch { null => "home", NotMade => "----", _ => "LOST" };
                o.Out.WriteLine($"{fate} {Path.GetFileName(file)} {call.Name} {(no == default ? "" : $"{no} ")}{call.Screen}: {call.Way} {failure}");
                o.Out.Flush();
                if (failure == NotMade) continue;
                refused++;
                if (failure != null) lost++;
            }
        }

        o.Out.WriteLine($"{refused} calls refused, {lost} players lost");
        return lost == 0 ? 0 : 1;
    }

    /// <summary>Refuses one call. Null when the player got home, or back to the beginning if there is no home yet.</summary>
    private static string? Refuse(Options o, List<ScriptLine> lines, Call call, Action refuse)
    {
        var (struck, atTitle) = (false, false);
        var failure = Play(o, lines, next =>
        {
            if (struck || next != call) return;
            struck = true;
            refuse();
        }, () => struck);
        if (failure != null || !struck) return failure ?? NotMade;
        var title = new PromisedTitle();
        // The refusal is still on its way: a player who is at home already hasn't read it yet.
        return Play(ScriptLine.Read("then", "wait 1\nhome"), () => IsAtBeginning() || title.IsMissing()) ?? title.Missing();

        bool IsAtBeginning()
        {
            atTitle |= World.Active.Name == "Title";
            return atTitle && World.Active.Name is "Prologue" or "TutorialStory";
        }
    }

    private static string? Play(Options o, List<ScriptLine> lines, Action<Call> asked, Func<bool> ends)
    {
        var host = new HeadlessHost { Seed = 1 };
        host.Http = LocalGame.For(host, o, ScriptCommand.AccountOf(lines, o));
        GateOf(host).Asked = name =>
        {
            // No way leads home from there.
            if (World.Active.Name.StartsWith("Gallery", StringComparison.Ordinal)) return;
            var layer = Director.SceneFrames.LastOrDefault()?.TickLayer;
            asked(new(name, layer?.Name ?? World.Active.Name, WayOf($"{layer?.Hfsm[0]}")));
        };
        _ = new Stage(host);
        return Play(lines, ends);
    }

    private static string WayOf(string states) => states.Split(nameof(SharedStateDelegates.CoForegroundApiLoop)) is [var waiting, _]
        ? string.Join(" > ", waiting.Replace(" 0", "").Split(" > ").TakeLast(3)).Trim(' ', '>', '/')
        : "beside";

    private static string? Play(IEnumerable<ScriptLine> lines, Func<bool> ends)
    {
        var where = "";
        using var player = new ScriptPlayer(lines, line => where = line);
        for (player.Step(); !player.Done && !ends(); player.Step()) Loop.Frame();
        return player.Failure == null ? null : $"{player.Failure}\n{where}";
    }

    private static Gate GateOf(IHost host) => (Gate)host.Service(typeof(Gate))!;

    /// <summary>A player who has read that the game returns to the title must get there, and meet nothing else before.</summary>
    private sealed class PromisedTitle
    {
        private const float Patience = 4;

        private LayerNotice.Handle? _promise;
        private float _waited;

        public bool IsMissing()
        {
            var front = SystemUI.NoticeLayer?.Handles.FirstOrDefault();
            if (World.Active.Name is "Title" or "BootUp") _promise = null;
            else if (_promise != null) return (_waited += Clock.RealDelta) > Patience || front != null && front != _promise;
            else if (front is { CloseReason: { } answer } && $"{front.Description}{answer.Text}".Contains("the title", StringComparison.Ordinal))
                (_promise, _waited) = (front, 0);
            return false;
        }

        public string? Missing() => _promise == null ? null : $"\"{_promise.Description}\" {_promise.CloseReason!.Text}: and the game stays\n{Whereabouts.Text}";
    }
}
