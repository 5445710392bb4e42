namespace Sixfold.Desktop.Tests;

public class ServerProcessTests
{
    /// <summary>A published game brings its own .NET. On its players' machines there may be no "dotnet" that could start the server.</summary>
    [Theory]
    [InlineData("/games/sixfold/Sixfold.Desktop", "/games/sixfold/Sixfold.Desktop")]
    [InlineData("/usr/bin/dotnet", "/usr/bin/dotnet Sixfold.Desktop.dll")]
    [InlineData("/tests/testhost", "dotnet Sixfold.Desktop.dll")]
    public void The_server_is_started_as_the_game_was(string running, string expected) =>
        Assert.Equal(expected, string.Join(' ', ServerProcess.Self(running)).Replace(AppContext.BaseDirectory, "", StringComparison.Ordinal));
}
