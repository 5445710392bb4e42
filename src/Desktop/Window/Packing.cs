using System.Diagnostics;
using Sixfold.Engine;

namespace Sixfold.Desktop;

/// <summary>Content as it is now, for a game that an IDE starts. <c>./play</c> and <c>./dev</c> have packed it before.</summary>
internal static class Packing
{
    public static bool Run()
    {
        string[] words = ["run", "--project", Path.Combine(Home.Root, "src", "ContentBuild"), "--", "content", "build", "--unweighed"];
        using var packing = Process.Start("dotnet", words);
        packing.WaitForExit();
        return packing.ExitCode == 0;
    }
}
