/*
 * Builds a source tree with a published game inside, and checks that Home.Find climbs from a build
 * folder up to the sources but stops at the published folder.
 */
namespace Sixfold.Engine.Tests;

public class HomeTests
{
    [Theory]
    [InlineData("out/quick/bin", "")]
    [InlineData("out/windows", "out/windows")]
    public void Only_a_published_game_leaves_the_sources_around_it_alone(string program, string root)
    {
        var sources = Directory.CreateTempSubdirectory("sixfold-").FullName;
        File.WriteAllText(Path.Combine(sources, "Sixfold.slnx"), "");
        Directory.CreateDirectory(Path.Combine(sources, "out/content"));
        // This folder has an out/content of its own, so the search ends here.
        Directory.CreateDirectory(Path.Combine(sources, "out/windows/out/content"));
        Assert.Equal(Path.Combine(sources, root), Home.Find(Path.Combine(sources, program)));
        Directory.Delete(sources, true);
    }
}
