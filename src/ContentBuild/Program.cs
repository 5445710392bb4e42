using Sixfold.Engine;

return CommandLine.Run(args, Console.Out, typeof(Program).Assembly);
