using System.Globalization;
using Sixfold.Engine;

namespace Sixfold.ContentBuild;

/// <summary>Makes a sound from the words after its name in a cue sheet. An instrument is a class: its name, in lower case, is the word.</summary>
public abstract class Instrument
{
    private static readonly Dictionary<string, Instrument> Known = typeof(Instrument).Assembly.GetTypes()
        .Where(t => t.IsSubclassOf(typeof(Instrument)) && !t.IsAbstract)
        .ToDictionary(t => t.Name.ToLowerInvariant(), t => (Instrument)Activator.CreateInstance(t)!);

    /// <summary>Throws <see cref="FormatException"/> when it can't read the words.</summary>
    public abstract Pcm Play(string[] words, string folder);

    /// <param name="folder">Where the scores are.</param>
    public static Pcm Play(string name, string[] words, string folder = "") =>
        Known.TryGetValue(name, out var instrument)
            ? instrument.Play(words, folder)
            : throw new FormatException($"there is no instrument '{name}'{Problem.Near(name, Known.Keys)}");

    internal static float Number(string word) =>
        float.TryParse(word, NumberStyles.Float, CultureInfo.InvariantCulture, out var v) && float.IsFinite(v)
            ? v
            : throw new FormatException($"'{word}' is no number");
}
