using System.Collections;
using Sixfold.Engine;

namespace Sixfold.Desktop;

[Command("script", "[FILE] [--seed N] [--data DIR] [--shots DIR] [--apart +1h] [--blind] [--ears] [--eyes] [--debug]: "
    + "plays a script of taps and expectations without a window; without a file, lists the words; "
    + "with --apart the player's clock is that far ahead of the server's; --blind leaves out the pictures; --ears fails if the sound clips, "
    + "--eyes if the picture flashes more than three times a second, both with one player; --debug prints what the game holds in memory")]
public static class ScriptCommand
{
    private static string Folder = "out/shots";

    internal static string PictureOf(string name) => Path.Combine(Folder, Path.GetFileName(name));

    public static int Run(Options o)
    {
        var file = o.Word(0);
        if (!File.Exists(file))
        {
            o.Out.WriteLine(file == "" ? "Which script? One command a line:\n  " + string.Join("\n  ", ScriptWords.All) : $"There is no file {file}");
            return 2;
        }

        string? failure;
        try
        {
            failure = Play(ScriptLine.Read(file, File.ReadAllText(file)), o);
        }
        catch (ScriptFailure e)
        {
            failure = e.Message;
        }

        o.Out.WriteLine(failure ?? "ok");
        return failure == null ? 0 : 1;
    }

    /// <summary>Plays the lines; null when all went well. Only a script that wants pictures needs a graphics device.</summary>
    internal static string? Play(List<ScriptLine> lines, Options o)
    {
        if (lines is [{ Word: "client" }, ..]) return ClientsScript.Play(lines, o);
        var host = new HeadlessHost { Seed = (uint)o.Int("seed", 1), Apart = ServerClock.Apart(o["apart"]) };
        if (o["data"] is { } folder) host.DataFolder = Path.GetFullPath(folder);
        host.Http = LocalGame.For(host, o, AccountOf(lines, o));
        Folder = o["shots"] ?? Folder;
        var watch = o.Has("ears") ? new Ears().Listen : (Action?)null;
        if (o.Has("eyes"))
        {
            using var eyes = new Eyes(host);
            return Play(host, lines, o, null, watch + eyes.Look);
        }

        if (o.Has("blind") || o["shots"] == null && !lines.Exists(l => l.Word is "shot" or "film")) return Play(host, lines, o, null, watch);
        using var window = new GlWindow("script", hidden: true);
        host.Graphics = new GlGraphics(window.Gl, Screen.Width, Screen.Height);
        return Play(host, lines, o, name => PictureFile.Save(host.Graphics, PictureOf(name)), watch);
    }

    private static string? Play(HeadlessHost host, List<ScriptLine> lines, Options o, Action<string>? shoot, Action? watch)
    {
        Device.Debug = false;
        PlayersGame.Begin(keeps: !lines.Exists(l => l.Word == "counts"));
        var stage = new Stage(host);
        var failure = stage.Play(lines, o.Out.WriteLine, shoot, watch);
        if (o.Has("debug")) o.Out.WriteLine(Held.Report());
        // Scripts that damage files cause such messages, and wanderers leave in the middle of a word.
        var isRough = lines.Exists(l => l.Word is "wander" or "impatient"
            || l.Text.Contains("tests/bad/") || Path.GetFileName(l.File).StartsWith("bad-", StringComparison.Ordinal));
        return failure ?? (isRough ? null : stage.Said.Find(IsMissing));
    }

    /// <summary>Whether the log says that a sound or a movement is missing or can't be read.</summary>
    private static bool IsMissing(string said) =>
        said.StartsWith("There is no cue sheet", StringComparison.Ordinal) || said.Contains(" has no cue ")
        || said.Contains(" has no clip ") || said.Contains("invalid data while decoding");

    /// <summary>The script's account: the server starts with it, so it has to be in the first line.</summary>
    internal static string? AccountOf(IReadOnlyList<ScriptLine> lines, Options o)
    {
        if (lines.Skip(1).FirstOrDefault(l => l.Word == "account") is { } late) throw late.Fail("it belongs into the first line");
        return lines is [{ Word: "account" } first, ..] ? first.Arg(0) : o["account"];
    }

    [ScriptWord("client", "N [ACCOUNT]: in the first line, and between others; what follows plays on the Nth whole client, with 1+2 on both at the same time; "
        + "client N gone: its program is closed, whatever it was doing; "
        + "client N cut SECONDS: its line to the rooms breaks, and it gets no new one for that long; "
        + "client N shaky: while these lines are played, its line to the rooms loses calls and breaks now and then; "
        + "client N mute: it sends nothing to the others in the rooms; "
        + "client partner gone: the programs of all sparring partners are closed; "
        + "client server gone: so is the server's, and another one is started")]
    private static IEnumerator Client(ScriptPlayer p, ScriptLine line) => throw new ScriptFailure("a script for several clients begins with one");

    [ScriptWord("account", "NAME: first line only; the player starts with that file or folder of content/accounts")]
    private static IEnumerator Account(ScriptPlayer p, ScriptLine line)
    {
        yield break;
    }
}
