using Sixfold.Engine;

namespace Sixfold.ContentBuild;

[Command("content build", "[--out DIR]  packs all content that changed")]
public static class BuildCommand
{
    public static int Run(Options o) => new Builder(Home.Sources, o["out"] ?? Home.Content, o.Out).Run() < 0 ? 1 : 0;
}
