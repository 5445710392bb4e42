namespace Sixfold.Engine.Tests;

public class CommandLineTests
{
    [Command("probe", "NAME FILE [MORE] [--loud] [--code N]: answers N")]
    private static class Probe
    {
        public static int Run(Options o) => o.Words.Count > 1 ? o.Int("code", 7) : throw new InvalidOperationException("asked without its words");
    }

    [Theory]
    [InlineData("probe a b", 7, "")]
    [InlineData("probe a b --code 3", 3, "")]
    [InlineData("probe a b --code x", 2, "--code takes a whole number, not 'x'")]
    [InlineData("probe a --loud", 2, "probe NAME FILE")]
    [InlineData("probe --help", 0, "probe NAME FILE")]
    [InlineData("prob a b", 2, "There is no command 'prob a b'")]
    public void Wrong_words_are_told_before_anything_begins(string line, int code, string told)
    {
        var output = new StringWriter();
        Assert.Equal(code, CommandLine.Run(line.Split(' '), output, typeof(CommandLineTests).Assembly));
        Assert.StartsWith(told, output.ToString());
    }
}
