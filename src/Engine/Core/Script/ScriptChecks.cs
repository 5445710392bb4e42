using System.Collections;
using System.Globalization;

namespace Sixfold.Engine;

/// <summary>Scenes, waits and expectations.</summary>
internal static class ScriptChecks
{
    private const float Limit = 20;

    /// <summary>The checks by name. Each returns what it found instead, or null if all is as wanted.</summary>
    private static readonly Dictionary<string, Func<SceneObject, string, string?>> States = new()
    {
        ["shows"] = (o, _) => o.All<Canvas>(Reach.Above, true).TrueForAll(c => c.Running) ? null : "isn't drawn yet",
        ["text"] = (o, want) => Among(want, Texts(o)),
        ["reads"] = (o, want) => Among(want, o.All<Label>(Reach.Below).ConvertAll(l => l.Shown)),
        ["value"] = (o, want) => Value(o) is var v && v == want ? null : $"has the value {v}",
        ["on"] = (o, _) => Value(o) == "on" ? null : "is off",
        ["off"] = (o, _) => Value(o) == "off" ? null : "is on",
        ["locked"] = (o, _) => o.Get<Control>()?.Usable != true ? null : "can be used",
        ["usable"] = (o, _) => o.Get<Control>()?.Usable != true ? "is locked"
            : ScriptTouches.Hindrance(o, true, out Vector2 _) is { } why ? "can't be touched: " + why : null,
    };

    private static string? Among(string want, ICollection<string> all) => all.Contains(want) ? null : $"reads \"{string.Join("\", \"", all)}\"";

    [ScriptWord("open", "SCENE [fails]: a scene's name, a .ui file or a .bundle with a scene")]
    public static IEnumerator Open(ScriptPlayer p, ScriptLine line)
    {
        var error = Provide(line.Arg(0), out var op);
        for (var left = Limit; op?.Done == false; left -= Clock.RealDelta)
            if (left > 0) yield return null;
            else throw new ScriptFailure($"still loading after {Limit} s");
        error ??= op?.Error;
        if (line.Args.Length > 1) p.Print("  " + (error ?? throw new ScriptFailure("it opens")));
        else if (error != null) throw new ScriptFailure(error);
    }

    private static string? Provide(string name, out AsyncOp? load)
    {
        load = null;
        try
        {
            if (name.EndsWith(".bundle", StringComparison.Ordinal)) name = Bundle.Open(name).SceneNames.FirstOrDefault(name);
            else LayoutFiles.Provide(name);
            load = World.Load(name);
            return null;
        }
        catch (Exception e) when (e is IOException or InvalidDataException)
        {
            return e.Message;
        }
    }

    [ScriptWord("wait", "SECONDS")]
    public static IEnumerator Wait(ScriptPlayer p, ScriptLine line)
    {
        for (var left = line.Float(0); left > 0; left -= Clock.RealDelta) yield return null;
    }

    [ScriptWord("until", "PATH shows|gone|text \"…\"|reads \"…\" without tags|value N|on|off|locked|usable")]
    public static IEnumerator Until(ScriptPlayer p, ScriptLine line)
    {
        for (var left = Limit; Problem(line) is { } problem; left -= Clock.RealDelta)
            if (left > 0) yield return null;
            else throw new ScriptFailure($"after {Limit} s {problem}");
    }

    [ScriptWord("within", "SECONDS PATH as in until: at most this long after the line before; prints how long it took")]
    public static IEnumerator Within(ScriptPlayer p, ScriptLine line)
    {
        var (limit, took) = (line.Float(0), 0f);
        var wanted = new ScriptLine(line.File, line.Number, "until " + line.Text.Split(' ', 3)[2]);
        for (; Problem(wanted) is { } problem; took += Clock.RealDelta)
            if (took < limit) yield return null;
            else throw new ScriptFailure($"after {limit} s {problem}");
        p.Print(FormattableString.Invariant($"  after {took:0.00} s"));
    }

    [ScriptWord("expect", "PATH as in until, but without waiting")]
    public static IEnumerator Expect(ScriptPlayer p, ScriptLine line)
    {
        if (Problem(line) is { } problem) throw new ScriptFailure(problem);
        yield break;
    }

    [ScriptWord("told", "TEXT: the game has logged it, as a note or a warning")]
    public static IEnumerator Told(ScriptPlayer p, ScriptLine line)
    {
        if (!p.Heard.Exists(text => text.Contains(line.Rest, StringComparison.Ordinal)))
            throw new ScriptFailure("it logged only:\n  " + string.Join("\n  ", p.Heard));
        yield break;
    }

    [ScriptWord("same", "TEXT: prints the game's last note with these words, from there on; clients that play this line together must print the same")]
    public static IEnumerator Same(ScriptPlayer p, ScriptLine line)
    {
        var text = p.Heard.FindLast(text => text.Contains(line.Rest, StringComparison.Ordinal)) ?? throw new ScriptFailure("nothing like that was noted");
        p.Print("= " + text[text.IndexOf(line.Rest, StringComparison.Ordinal)..]);
        yield break;
    }

    [ScriptWord("shot", "FILE")]
    public static IEnumerator Shot(ScriptPlayer p, ScriptLine line)
    {
        if ((UnfinishedTexts.First() ?? StaleAssets.First()) is { } wrong) throw new ScriptFailure(wrong);
        if (p.Shoot == null) yield break;
        p.Shooting = true;
        yield return null;
        p.Shooting = false;
        p.Shoot(line.Arg(0));
    }

    private static string? Problem(ScriptLine line)
    {
        var (path, state) = (line.Arg(0), line.Args.Length > 1 ? line.Args[1] : "shows");
        var found = ScriptTarget.Find(path);
        if (state == "gone") return found == null ? null : $"{found.Transform.Path} is still there";
        if (!States.TryGetValue(state, out var judge)) throw new ScriptFailure($"'{state}' is none of gone, {string.Join(", ", States.Keys)}");
        if (found == null) return $"there is no '{path}'; {ScriptTarget.Nearby(path)}";
        var instead = judge(found, line.Args.Length > 2 ? line.Args[2] : "");
        return instead == null ? null : $"{found.Name} {instead}";
    }

    private static string[] Texts(SceneObject o) =>
        o.Get<TextField>() is var field && field != null ? [field.Text] : [.. o.All<Label>(Reach.Below).Select(l => l.Text)];

    private static string Value(SceneObject o) => o.Get<Control>() switch
    {
        Toggle t => t.Value ? "on" : "off",
        Slider s => s.Value.ToString("0.###", CultureInfo.InvariantCulture),
        Scrollbar s => s.Value.ToString("0.###", CultureInfo.InvariantCulture),
        Dropdown d => d.Value.ToString(CultureInfo.InvariantCulture),
        TextField f => f.Text,
        _ => "nothing",
    };
}
