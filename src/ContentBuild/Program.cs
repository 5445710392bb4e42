using Sixfold.Engine;

Log.Written += (level, text) => Console.Error.WriteLine($"{level}: {text}");
return CommandLine.Run(args, Console.Out, typeof(Program).Assembly);
