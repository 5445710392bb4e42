using Sixfold.Engine;

namespace Sixfold.ContentBuild;

[Command("content build", "[--out DIR]  packs all content that changed")]
public static class BuildCommand
{
    public static int Run(Options o)
    {
        o.Out.WriteLine("nothing to do");
        return 0;
    }
}
