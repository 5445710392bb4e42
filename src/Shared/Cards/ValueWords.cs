using System.Globalization;

namespace Sixfold.Shared;

/// <summary>What a value may be, <c>all:0 1..50</c>: words with their numbers, a range of numbers, and how the rules text says them.</summary>
public sealed class ValueWords
{
    private readonly List<(string Word, int Number, string Phrase)> _words = [];
    private readonly int _least, _most = -1;

    public ValueWords(string choices, string phrases)
    {
        var say = phrases.Split('|');
        foreach (var choice in choices.Split(' ', StringSplitOptions.RemoveEmptyEntries))
        {
            if (choice.Split("..") is [var least, var most]) (_least, _most) = (Number(least), Number(most));
            else
            {
                var colon = choice.LastIndexOf(':');
                _words.Add((choice[..colon], Number(choice[(colon + 1)..]), _words.Count < say.Length ? say[_words.Count] : ""));
            }
        }
    }

    /// <summary>Names of things, with their ids.</summary>
    public ValueWords(IReadOnlyDictionary<string, int> names)
    {
        IsName = true;
        _words.AddRange(names.Select(n => (n.Key, n.Value, n.Key)));
    }

    public bool IsName { get; }

    public IEnumerable<string> Words => _words.Select(w => w.Word);

    /// <summary>Only a single word, which is there or not.</summary>
    public bool IsFlag => _words.Count == 1 && _most < _least;

    public string Choices => string.Join(", ", Words.Take(12).Concat(_most < _least ? [] : [$"{_least} to {_most}"]));

    /// <summary>A value as cards write it.</summary>
    public string Write(int value) => _words.Find(w => w.Number == value).Word ?? value.ToString(CultureInfo.InvariantCulture);

    public int? Read(string word)
    {
        var at = _words.FindIndex(w => w.Word.Equals(word, StringComparison.OrdinalIgnoreCase));
        if (at >= 0) return _words[at].Number;
        return int.TryParse(word, NumberStyles.AllowLeadingSign, CultureInfo.InvariantCulture, out var number) && number >= _least && number <= _most
            ? number
            : null;
    }

    public string Say(int value)
    {
        var at = _words.FindIndex(w => w.Number == value);
        return at >= 0 ? _words[at].Phrase : IsFlag ? "" : value.ToString(CultureInfo.InvariantCulture);
    }

    private static int Number(string text) => int.Parse(text, CultureInfo.InvariantCulture);
}
