using System.Globalization;
using System.Text.RegularExpressions;
using Plinth.AssetBundles;

namespace Sixfold.Game.Debug;

/// <summary>How long a player waits between one tap and the moment when the game accepts the next. <c>./dev bench ways</c> compares them.</summary>
internal static partial class WayWord
{
    private const string Key = "key:", AnyPlace = "?";
    private const int Dark = 80;
    private static readonly string[] Resting = ["Idle", "Main", "Wait_"];
    private const double Patience = 40, WorthTelling = 0.05;

    [ScriptWord("way", "LABEL TAP NEXT [GOAL]: taps, and prints how long it takes until NEXT would react to a tap, and what took the time; without a window, it fails if that takes more seconds than GOAL. TAP may be key:NAME; ?SCREEN is any place on that screen; !NEXT doesn't check whether the screen is at rest")]
    private static IEnumerator Way(ScriptPlayer p, ScriptLine line)
    {
        var (tap, next, asks) = (line.Arg(1), line.Arg(2).TrimStart('!'), line.Arg(2)[0] != '!');
        for (var waited = 0f; !tap.StartsWith(Key, StringComparison.Ordinal) && !Hears(tap, asks); waited += Clock.RealDelta)
            if (waited < Patience) yield return null;
            else throw Never(tap);
        yield return Tap(tap);

        var (began, before, slowest) = (Clock.SinceStart, Clock.SinceStart, 0.0);
        var parts = new List<(string Where, double Seconds)>();
        do
        {
            yield return null;
            var frame = Clock.SinceStart - before;
            (before, slowest) = (Clock.SinceStart, Math.Max(slowest, frame));
            var where = Where;
            if (parts is [.., var last] && last.Where == where) parts[^1] = (where, last.Seconds + frame);
            else parts.Add((where, frame));
            if (before - began > Patience) throw Never(next);
        }
        while (!Hears(next, asks));

        p.Print(string.Create(CultureInfo.InvariantCulture, $"way \"{line.Arg(0)}\" {before - began:0.00} s, slowest frame {slowest * 1000:0} ms"));
        if (Loop.Host is HeadlessHost && line.Args.Length > 3 && before - began > line.Float(3))
            throw new ScriptFailure($"that takes longer than {line.Arg(3)} s");
        foreach (var (where, seconds) in parts.Where(part => part.Seconds >= WorthTelling))
            p.Print(string.Create(CultureInfo.InvariantCulture, $"    {seconds:0.00} {where}"));
    }

    [ScriptWord("lit", ": opens the game as players do, and prints how long after the program's start the first picture appears that isn't dark")]
    private static IEnumerator Lit(ScriptPlayer p, ScriptLine line)
    {
        if (Loop.Host is HeadlessHost) throw new ScriptFailure("'lit' measures a window: ./play --script FILE");
        World.Load(SharedStateDelegates.BootUp);
        // Nothing is drawn before that, and reading the picture takes time.
        yield return null;
        do yield return null;
        while (!Loop.Host.Graphics.Read(null).AsSpan().ContainsAnyInRange((byte)Dark, (byte)254));
        using var program = System.Diagnostics.Process.GetCurrentProcess();
        var (passed, used) = (Clock.Now - program.StartTime, program.TotalProcessorTime);
        p.Print(string.Create(CultureInfo.InvariantCulture, $"lit {passed.TotalSeconds:0.00} s, {used.TotalSeconds:0.00} s of processor time"));
    }

    [ScriptWord("rest", "SECONDS: waits, and prints how much of a processor the program uses meanwhile")]
    private static IEnumerator Rest(ScriptPlayer p, ScriptLine line)
    {
        using var program = System.Diagnostics.Process.GetCurrentProcess();
        var (used, began) = (program.TotalProcessorTime, Clock.SinceStart);
        while (Clock.SinceStart - began < line.Float(0)) yield return null;
        program.Refresh();
        p.Print(string.Create(CultureInfo.InvariantCulture, $"rest {(program.TotalProcessorTime - used).TotalSeconds / (Clock.SinceStart - began) * 100:0} %"));
    }

    private static IEnumerator Tap(string tap)
    {
        if (tap.StartsWith(Key, StringComparison.Ordinal))
        {
            Input.FeedKey(tap[Key.Length..], true);
            yield return null;
            Input.FeedKey(tap[Key.Length..], false);
            yield break;
        }

        var place = tap.StartsWith(AnyPlace, StringComparison.Ordinal) ? Screen.Size / 2 : ScriptTarget.FreeMiddle(ScriptTarget.Get(tap)) ?? default;
        Input.Feed(new(0, TouchPhase.Began, place));
        yield return null;
        Input.Feed(new(0, TouchPhase.Ended, place));
    }

    private static ScriptFailure Never(string path) => new($"{path} never hears a tap\n{Boot.Whereabouts.Text}");

    private static bool Hears(string path, bool asks)
    {
        if (asks && !Rests) return false;
        if (path.StartsWith(AnyPlace, StringComparison.Ordinal)) return Top?.Name == path[AnyPlace.Length..];
        var o = ScriptTarget.Find(path);
        return o != null && o.Showing && o.Get<Control>()?.Usable != false && ScriptTarget.FreeMiddle(o) != null;
    }

    private static SceneLayerBase? Top => Director.SceneFrames.LastOrDefault()?.TickLayer;

    /// <summary>The top of the topmost screen's stack, without its phase.</summary>
    private static string State => Phase().Replace(Top?.Hfsm.FirstOrDefault()?.ToString()?.Split('>')[^1].Trim() ?? "", "");

    private static bool Rests => !TransitionController.IsCovered && !ApiReceiver.ProcessBlocking && Array.Exists(Resting, State.Contains);

    private static string Where
    {
        get
        {
            var cover = TransitionController.ITransition?.GetRatio() ?? 0;
            string[] signs =
            [
                cover >= 1 ? "covered" : cover > 0 ? "fading" : "",
                AssetBundleManager.IsBusy ? "loading" : "",
                ApiReceiver.ProcessBlocking ? "asking" : "",
            ];
            return string.Join(' ', signs.Where(sign => sign != "").Prepend(World.Active.Name).Append($"{Top?.Name}: {State}"));
        }
    }

    [GeneratedRegex(@" \d+$")]
    private static partial Regex Phase();
}
