using System.Reflection;

namespace Sixfold.Engine;

/// <summary>Finds <c>./dev</c> commands by their attribute and runs them.</summary>
public static class CommandLine
{
    private sealed record Command(Type Type, CommandAttribute Mark);

    /// <summary>
    /// Runs the command with the longest name that the words begin with. 0 = success; 2 = no such command, or an argument that it can't read:
    /// it then throws a <see cref="FormatException"/> that says what it expected.
    /// </summary>
    public static int Run(string[] words, TextWriter output, params Assembly[] places) =>
        Run(words, output, places.SelectMany(Marked.With<CommandAttribute>).Cast<Type>());

    /// <summary>The same, for commands that have been found already.</summary>
    public static int Run(string[] words, TextWriter output, IEnumerable<Type> commands)
    {
        var known = commands.Select(type => new Command(type, type.GetCustomAttribute<CommandAttribute>()!)).ToArray();
        var line = string.Join(' ', words) + " ";
        Command? found = null;
        foreach (var c in known)
            if (line.StartsWith(c.Mark.Name + " ", StringComparison.Ordinal) && (found == null || c.Mark.Name.Length > found.Mark.Name.Length)) found = c;
        if (found == null)
        {
            if (words.Length > 0) output.WriteLine($"There is no command '{line.Trim()}'. These are:");
            foreach (var c in known.OrderBy(c => c.Mark.Name, StringComparer.Ordinal)) output.WriteLine($"  {c.Mark.Name,-22} {c.Mark.Usage}");
            return words.Length == 0 ? 0 : 2;
        }

        var options = new Options(words.Skip(found.Mark.Name.Split(' ').Length), output, found.Mark.Usage);
        // Required arguments come first in the usage, in capitals.
        var needed = found.Mark.Usage.Split(' ').TakeWhile(word => word != "" && word.TrimEnd(':').All(char.IsAsciiLetterUpper)).Count();
        var isAsked = words.Contains("--help");
        if (isAsked || options.Words.Count < needed)
        {
            output.WriteLine($"{found.Mark.Name} {found.Mark.Usage}");
            return isAsked ? 0 : 2;
        }

        try
        {
            var code = found.Type.GetMethod("Run", BindingFlags.Static | BindingFlags.Public)!.CreateDelegate<Func<Options, int>>()(options);
            foreach (var name in options.Idle) Log.Warn($"--{name} changed nothing; './dev {found.Mark.Name} --help' tells what there is");
            return code;
        }
        catch (Exception e) when (e is FormatException or FileNotFoundException or DirectoryNotFoundException)
        {
            output.WriteLine(e.Message);
            return 2;
        }
    }
}
