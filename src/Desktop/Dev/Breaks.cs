using Plinth.Foundation;
using Sixfold.Engine;

namespace Sixfold.Desktop;

/// <summary>Plays scripts again up to each call that a screen makes, lets the server refuse it, and looks whether the player comes home.</summary>
[Command("breaks", "SCRIPT … [--how elsewhere|maintenance|gone] [--only CALL]: plays scripts again up to each call that a screen makes; "
    + "it and those after it are refused, and whoever then doesn't come home is told")]
public static class Breaks
{
    /// <summary>Files load beside the game: a call may come from another screen the next time.</summary>
    private const string Unheard = "isn't made there this time";

    private sealed record Call(string Name, string Screen);

    public static int Run(Options o)
    {
        var (tried, refused, lost) = (new HashSet<Call>(), 0, 0);
        foreach (var file in o.Words)
        {
            var lines = ScriptLine.Read(file, File.ReadAllText(file));
            var heard = new List<Call>();
            if (Play(o, lines, call => heard.Add(call), () => false) is { } end) o.Out.WriteLine($"{file} ends early: {end}");
            // What the first play still had under way may be heard later.
            foreach (var call in heard.ToArray().Where(call => (o["only"] ?? call.Name) == call.Name).Where(tried.Add))
            {
                var failure = Refuse(o, lines, call);
                var fate = failure switch { null => "home", Unheard => "----", _ => "LOST" };
                o.Out.WriteLine($"{fate} {Path.GetFileName(file)} {call.Name} {call.Screen} {failure}");
                o.Out.Flush();
                if (failure == Unheard) continue;
                refused++;
                if (failure != null) lost++;
            }
        }

        o.Out.WriteLine($"{refused} calls refused, {lost} players lost");
        return lost == 0 ? 0 : 1;
    }

    /// <summary>Refuses one call. Null when the player came home, or to where those begin who have none yet.</summary>
    private static string? Refuse(Options o, List<ScriptLine> lines, Call call)
    {
        var (struck, atTitle) = (false, false);
        var failure = Play(o, lines, next =>
        {
            if (struck || next != call) return;
            struck = true;
            GateOf(Loop.Host).Shut(o["how"] ?? "elsewhere");
        }, () => struck);
        return failure ?? (struck ? Play(ScriptLine.Read("then", "home"), IsAtBeginning) : Unheard);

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
        GateOf(host).Asked = name => asked(new(name, Director.SceneFrames.LastOrDefault()?.TickLayer.Name ?? World.Active.Name));
        _ = new Stage(host);
        return Play(lines, ends);
    }

    private static string? Play(IEnumerable<ScriptLine> lines, Func<bool> ends)
    {
        var where = "";
        using var player = new ScriptPlayer(lines, line => where = line);
        for (player.Step(); !player.Done && !ends(); player.Step()) Loop.Frame();
        return player.Failure == null ? null : $"{player.Failure}\n{where}";
    }

    private static Gate GateOf(IHost host) => (Gate)host.Service(typeof(Gate))!;
}
