using System.Globalization;

namespace Sixfold.Engine;

/// <summary>The words behind a command: plain ones in order, <c>--name value</c> and bare <c>--flag</c>.</summary>
public sealed class Options
{
    private static readonly HashSet<string> Flags = ["debug", "referee", "resume", "two", "pace", "calm", "watch", "beside", "blind", "buttons", "plays"];
    private readonly Dictionary<string, string> _named = [];

    public Options(IEnumerable<string> words, TextWriter output)
    {
        Out = output;
        var plain = new List<string>();
        var queue = new Queue<string>(words);
        while (queue.TryDequeue(out var word))
        {
            if (!word.StartsWith("--")) plain.Add(word);
            else if (Flags.Contains(word[2..]) || queue.Count == 0 || queue.Peek().StartsWith("--")) _named[word[2..]] = "";
            else _named[word[2..]] = queue.Dequeue();
        }

        Words = plain;
    }

    public IReadOnlyList<string> Words { get; }
    /// <summary>Where results go; the program decides where that is.</summary>
    public TextWriter Out { get; }

    public string? this[string name] => _named.GetValueOrDefault(name);
    public bool Has(string name) => _named.ContainsKey(name);
    public string Word(int index, string otherwise = "") => index < Words.Count ? Words[index] : otherwise;
    public int Int(string name, int otherwise) => Number(name, otherwise);
    public float Float(string name, float otherwise) => Number(name, otherwise);

    private T Number<T>(string name, T otherwise) where T : struct, INumber<T> =>
        this[name] is not { } text ? otherwise
        : T.TryParse(text, CultureInfo.InvariantCulture, out var number) ? number
        : throw new FormatException($"--{name} takes a {(typeof(T) == typeof(int) ? "whole number" : "number")}, not '{text}'");
}
