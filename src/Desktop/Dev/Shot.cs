using Client.Scenes.Menus;
using Sixfold.Engine;
using Sixfold.Game.Debug.MadeUp;

namespace Sixfold.Desktop;

[Command("shot", "NAME FILE [--time S] [--film S] [--count N] [--scale K]: "
    + "draws a scene, a class or a .ui file into a PNG, or with --film a sheet of how it continues; "
    + "places such as Home, and with --account A made-up screens, too, are drawn in the game itself")]
public static class Shot
{
    public static int Run(Options o)
    {
        // Without a player a place of the menus never stops loading.
        if (o.Has("account") || Enum.TryParse<MenuScenes>(o.Word(0), out _)) return InGame(o);

        using var studio = new Studio(o);
        if (!studio.Load(o.Word(0))) return 1;
        while (Clock.SinceScene < o.Float("time", 1)) Loop.Frame();
        var left = o.Int("count", 8);
        if (o.Float("film", 0) is > 0 and var step) studio.Film(step, () => --left <= 0, o.Word(1));
        else studio.Save(o.Word(1));
        return 0;
    }

    private static int InGame(Options o)
    {
        var (folder, file) = (Path.GetDirectoryName(Path.GetFullPath(o.Word(1)))!, Path.GetFileName(o.Word(1)));
        string[] script = [MadeUps.WordFor(o.Word(0)), FormattableString.Invariant($"wait {o.Float("time", 1)}"), $"shot \"{file}\""];
        var failure = ScriptCommand.Play(ScriptLine.Read("shot", string.Join('\n', script)), new(
            ["--account", o["account"] ?? "middle", "--seed", $"{o.Int("seed", 1)}", "--shots", folder], TextWriter.Null));
        if (failure != null) o.Out.WriteLine(failure);
        return failure == null ? 0 : 1;
    }
}
