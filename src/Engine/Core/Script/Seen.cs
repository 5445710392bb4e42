namespace Sixfold.Engine;

/// <summary>
/// Notes which screens were shown and which buttons tapped, in the folder that the environment's SIXFOLD_SEEN names.
/// <c>./dev ui unseen</c> tells what is missing there.
/// </summary>
public static class Seen
{
    public const string Variable = "SIXFOLD_SEEN";

    private static readonly string? Folder = Environment.GetEnvironmentVariable(Variable);
    private static readonly HashSet<string> Known = new(StringComparer.OrdinalIgnoreCase);
    private static StreamWriter? _notes;

    /// <summary>Everything that was noted there.</summary>
    public static HashSet<string> In(string folder) =>
        new(Directory.Exists(folder) ? Directory.GetFiles(folder, "*.txt").SelectMany(File.ReadAllLines) : [], StringComparer.OrdinalIgnoreCase);

    internal static void Screens()
    {
        if (string.IsNullOrEmpty(Folder)) return;
        foreach (var scene in World.Loaded)
            foreach (var root in scene.Roots)
                if (root.Showing) Note($"{scene.Name}/{root.Name}");
    }

    internal static void Tapped(Button button)
    {
        if (!string.IsNullOrEmpty(Folder) && button.Origin != "") Note(button.Origin);
    }

    /// <summary>At once: programs are killed, too.</summary>
    private static void Note(string what)
    {
        if (!Known.Add(what)) return;
        _notes ??= new(Path.Combine(Directory.CreateDirectory(Folder!).FullName, Path.GetRandomFileName() + ".txt")) { AutoFlush = true };
        _notes.WriteLine(what);
    }
}
