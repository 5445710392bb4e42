using Sixfold.Desktop;
using Sixfold.Engine;

Log.Written += (level, text) =>
{
    if (level == LogLevel.Info && !Device.Debug) return;
    try { Console.Error.WriteLine(Coloured.Text($"{level}: {text}", !Console.IsErrorRedirected)); }
    catch (IOException)
    {
        // The disk is full. What was done beside it goes on.
    }
};
// Players wait for the game: its command isn't looked for among all the others.
return args is ["play", ..] ? CommandLine.Run(args, Console.Out, [typeof(Play)])
    : CommandLine.Run(args, Console.Out, typeof(Program).Assembly, typeof(Sixfold.Game.Boot.Managers).Assembly);
