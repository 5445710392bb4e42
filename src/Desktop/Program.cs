using Sixfold.Desktop;
using Sixfold.Engine;

Log.Written += (level, text) =>
{
    if (level == LogLevel.Info && !Device.Debug) return;
    try { Console.Error.WriteLine(Coloured.Text($"{level}: {text}", !Console.IsErrorRedirected)); }
    catch (IOException)
    {
        // The disk is full. Whatever was being done continues without the message.
    }
};
// Players open a published game without words. Beside its sources, the commands are listed.
if (args.Length == 0 && !Home.HasSources) args = ["play"];
// Players wait for the game, so its command isn't searched for among all the others.
return args is ["play", ..] ? CommandLine.Run(args, Console.Out, [typeof(Play)])
    : CommandLine.Run(args, Console.Out, typeof(Program).Assembly, typeof(Sixfold.Game.Boot.Managers).Assembly);
