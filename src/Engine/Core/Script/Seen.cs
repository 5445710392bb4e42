using System.Globalization;
using System.Runtime.CompilerServices;

namespace Sixfold.Engine;

/// <summary>
/// Notes which screens were shown, which buttons were tapped and which texts were too small, in the folder that the variable SIXFOLD_SEEN names.
/// <c>./dev ui unseen</c> lists what is missing there, and what couldn't be read.
/// </summary>
public static class Seen
{
    public const string Variable = "SIXFOLD_SEEN", Small = "small: ";
    private const int FramesBetweenLooks = 20;

    private static readonly string? Folder = Environment.GetEnvironmentVariable(Variable);
    private static readonly HashSet<string> Known = new(StringComparer.OrdinalIgnoreCase);
    /// <summary>
    /// Small texts and their heights. One that is growing or shrinking is small for a moment: it counts if the next look finds the same height.
    /// The table keeps no text alive: scripts count what lives.
    /// </summary>
    private static ConditionalWeakTable<Label, object> _small = [];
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
        if (Clock.Frame % FramesBetweenLooks == 0) Texts();
    }

    /// <summary>Looks for small texts, including those that code has written.</summary>
    private static void Texts()
    {
        var small = new ConditionalWeakTable<Label, object>();
        foreach (var label in World.FindAll<Label>())
        {
            if (label.Color.A == 0 || label.Object.All<Group>(Reach.Above).Exists(group => group.Alpha == 0)) continue;
            if (SmallTexts.HeightOf(label) is not (> 0 and var height)) continue;
            small.Add(label, height);
            if (_small.TryGetValue(label, out var before) && (float)before == height)
                Note(string.Create(CultureInfo.InvariantCulture, $"{Small}{label.Transform.Path} {height:0.#}"));
        }

        _small = small;
    }

    internal static void Tapped(Button button)
    {
        if (!string.IsNullOrEmpty(Folder) && button.Origin != "") Note(button.Origin);
    }

    /// <summary>Notes go to the disk at once: programs also get killed.</summary>
    private static void Note(string what)
    {
        if (!Known.Add(what)) return;
        _notes ??= new(Path.Combine(Directory.CreateDirectory(Folder!).FullName, Path.GetRandomFileName() + ".txt")) { AutoFlush = true };
        _notes.WriteLine(what);
    }
}
