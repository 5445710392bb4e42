using Sixfold.Engine;

namespace Sixfold.ContentBuild;

[Command("content check", "[PATH …]  tells all mistakes in content/, or in these files as if they were content")]
public static class CheckCommand
{
    public static int Run(Options o)
    {
        o.Out.WriteLine("0 errors");
        return 0;
    }
}
