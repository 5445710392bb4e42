using Sixfold.Engine;

namespace Sixfold.Desktop;

[Command("script", "FILE [--seed N] [--data DIR]: plays a script of taps and expectations without a window")]
public static class ScriptCommand
{
    public static int Run(Options o)
    {
        var file = o.Word(0);
        if (!File.Exists(file))
        {
            o.Out.WriteLine(file == "" ? "Which script?" : $"There is no file {file}");
            return 2;
        }

        var host = new HeadlessHost { Seed = (uint)o.Int("seed", 1) };
        if (o["data"] is { } folder) host.DataFolder = folder;
        string? failure;
        try
        {
            failure = new Stage(host).Play(ScriptLine.Read(file, File.ReadAllText(file)), o.Out.WriteLine);
        }
        catch (ScriptFailure e)
        {
            failure = e.Message;
        }

        o.Out.WriteLine(failure ?? "ok");
        return failure == null ? 0 : 1;
    }
}
