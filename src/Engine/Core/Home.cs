namespace Sixfold.Engine;

/// <summary>Where the project's own folders are, for tools, tests and runs from the sources.</summary>
public static class Home
{
    /// <summary>The folder of the solution file, searched for upwards from the program.</summary>
    public static string Root { get; } = Find(AppContext.BaseDirectory);
    /// <summary>A published game has none.</summary>
    public static bool HasSources => Directory.Exists(Path.Combine(Root, "src"));
    public static string Sources => Path.Combine(Root, "content");
    /// <summary>The built content.</summary>
    public static string Content => Path.Combine(Root, "out", "content");

    internal static string Find(string program)
    {
        // A published game brings its content along, and stands alone even if its folder is still among the sources.
        for (var d = Directory.Exists(Path.Combine(program, "out", "content")) ? null : new DirectoryInfo(program); d != null; d = d.Parent)
            if (File.Exists(Path.Combine(d.FullName, "Sixfold.slnx"))) return d.FullName;
        return program;
    }
}
