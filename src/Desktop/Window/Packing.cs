using System.Diagnostics;
using Sixfold.Engine;

namespace Sixfold.Desktop;

/// <summary>Packs the current content for a game that an IDE starts. <c>./play</c> and <c>./dev</c> have done so before.</summary>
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
