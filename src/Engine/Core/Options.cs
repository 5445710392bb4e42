using System.Globalization;

namespace Sixfold.Engine;

/// <summary>The words after a command: plain ones in order, <c>--name value</c> and bare <c>--flag</c>.</summary>
public sealed class Options
{
    private readonly Dictionary<string, Named> _named = [];
    private readonly string[] _given;

    /// <param name="words">Everything after the command's name.</param>
    /// <param name="output">Where results go.</param>
    /// <param name="usage">The command's usage: a [--flag] in it takes no value, so a plain word may follow.</param>
    public Options(IEnumerable<string> words, TextWriter output, string usage = "")
    {
        Out = output;
        _given = [.. words];
        var plain = new List<string>();
        var queue = new Queue<string>(_given);
        while (queue.TryDequeue(out var word))
        {
            if (!word.StartsWith("--")) plain.Add(word);
            else _named[word[2..]] = new(queue.Count == 0 || queue.Peek().StartsWith("--") || usage.Contains($"[{word}]") ? "" : queue.Dequeue());
        }

        Words = plain;
    }

    public IReadOnlyList<string> Words { get; }
    /// <summary>Where results go.</summary>
    public TextWriter Out { get; }

    /// <summary>All words as they were given, for a command that passes them on.</summary>
    public IReadOnlyList<string> Given
    {
        get
        {
            foreach (var named in _named.Values) named.IsAsked = true;
            return _given;
        }
    }

    /// <summary>Names that were given but that the command never looked at: typos, most of the time.</summary>
    public IEnumerable<string> Idle => _named.Where(pair => !pair.Value.IsAsked).Select(pair => pair.Key);

    public string? this[string name]
    {
        get
        {
            if (!_named.TryGetValue(name, out var named)) return null;
            named.IsAsked = true;
            return named.Value;
        }
    }

    public bool Has(string name) => this[name] != null;
    public string Word(int index, string otherwise = "") => index < Words.Count ? Words[index] : otherwise;
    public int Int(string name, int otherwise) => Number(name, otherwise);
    public float Float(string name, float otherwise) => Number(name, otherwise);

    private T Number<T>(string name, T otherwise) where T : struct, INumber<T> =>
        this[name] is not { } text ? otherwise
        : T.TryParse(text, CultureInfo.InvariantCulture, out var number) ? number
        : throw new FormatException($"--{name} takes a {(typeof(T) == typeof(int) ? "whole number" : "number")}, not '{text}'");

    private sealed class Named(string value)
    {
        public string Value => value;
        public bool IsAsked { get; set; }
    }
}
