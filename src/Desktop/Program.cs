using Sixfold.Desktop;
using Sixfold.Engine;

Log.Written += (level, text) =>
{
    if (level != LogLevel.Info || Device.Debug) Console.Error.WriteLine(Coloured.Text($"{level}: {text}", !Console.IsErrorRedirected));
};
return CommandLine.Run(args, Console.Out, typeof(Program).Assembly, typeof(Sixfold.Game.Boot.Managers).Assembly);
