namespace Sixfold.Engine.Tests;

public class CommandLineTests
{
    [Command("probe", "NAME FILE [MORE] [--loud] [--code N]: answers N")]
    private static class Probe
    {
        public static int Run(Options o) => o.Words.Count > 1 ? o.Int("code", 7) + (o.Has("loud") ? o.Words.Count : 0) : throw new InvalidOperationException("asked without its words");
    }

    [Theory]
    [InlineData("probe a b", 7, "")]
    [InlineData("probe a b --code 3", 3, "")]
    [InlineData("probe a --loud b c", 10, "")]
    [InlineData("probe a b --code x", 2, "--code takes a whole number, not 'x'")]
    [InlineData("probe a --loud", 2, "probe NAME FILE")]
    [InlineData("probe --help", 0, "probe NAME FILE")]
    [InlineData("prob a b", 2, "There is no command 'prob a b'")]
    public void Bad_arguments_are_named_before_anything_runs(string line, int code, string told)
    {
        var output = new StringWriter();
        Assert.Equal(code, CommandLine.Run(line.Split(' '), output, typeof(CommandLineTests).Assembly));
        Assert.StartsWith(told, output.ToString());
    }

    [Fact]
    public void Options_that_no_command_reads_are_reported()
    {
        var told = new List<string>();
        void Hear(LogLevel level, string text) => told.Add(text);
        Log.Written += Hear;
        CommandLine.Run(["probe", "a", "b", "--cod", "3", "--code", "0"], TextWriter.Null, typeof(CommandLineTests).Assembly);
        Log.Written -= Hear;
        Assert.StartsWith("--cod changed nothing", Assert.Single(told));
    }
}
