using System.Globalization;

namespace Sixfold.ContentBuild.Art;

/// <summary>The words after a block's name: <c>land roofs roofs, light low</c> is "land" with two words and "light" with one.</summary>
public sealed class Traits
{
    private readonly Dictionary<string, string[]> _words = [];
    private readonly Block _block;

    public Traits(Block block)
    {
        _block = block;
        foreach (var part in block.Rest.Split(',', StringSplitOptions.RemoveEmptyEntries | StringSplitOptions.TrimEntries))
        {
            var words = part.Split(' ', StringSplitOptions.RemoveEmptyEntries);
            _words[words[0]] = words[1..];
        }
    }

    public bool Has(string key) => _words.ContainsKey(key);
    public string[] Words(string key) => _words.GetValueOrDefault(key) ?? [];
    public string Word(string key, string otherwise) => Words(key) is [var first, ..] ? first : otherwise;

    public float Number(string key, float otherwise) => Numbers(key) is [var first, ..] ? first : otherwise;

    public float[] Numbers(string key) =>
        [.. Words(key).Select(w => float.TryParse(w, CultureInfo.InvariantCulture, out var v) ? v : throw _block.Wrong($"{key}: '{w}' is no number"))];

    /// <summary>These words as entries of a table of functions.</summary>
    public T[] Pick<T>(string key, IReadOnlyDictionary<string, T> table) =>
        [.. Words(key).Select(w => table.TryGetValue(w, out var v) ? v : throw _block.Wrong($"{key}: no '{w}'; there are {string.Join(", ", table.Keys)}"))];
}
