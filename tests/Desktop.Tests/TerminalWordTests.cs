using Sixfold.Engine;

namespace Sixfold.Desktop.Tests;

public class TerminalWordTests
{
    /// <summary>Scripts find their words in loaded assemblies only.</summary>
    public TerminalWordTests() => Assert.NotNull(typeof(TerminalWord).Assembly.FullName);

    [Theory]
    [InlineData("memory", false)]
    [InlineData("wait 0.1", false)]
    [InlineData("dance", true)]
    public void Only_unknown_words_are_refused(string typed, bool refused)
    {
        Console.SetIn(new StringReader(typed));
        Assert.Equal(refused, new Stage().Play("terminal").Contains("There is no such word", StringComparison.Ordinal));
    }
}
