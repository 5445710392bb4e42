using System.Collections;
using System.Diagnostics.CodeAnalysis;

namespace Sixfold.ContentBuild.Art;

/// <summary>All blocks of one kind, by name. A picture depends on the blocks that are looked up for it, or on all of the kind if they are enumerated.</summary>
public sealed class Blocks<T>(string kind) : IReadOnlyDictionary<string, T>
{
    /// <summary>Stands for every name.</summary>
    public const string Any = "*";

    /// <summary>The same blocks for the book itself, which looks at all of them without any picture depending on it.</summary>
    internal Dictionary<string, T> Unnoted { get; } = [];

    public T this[string name] => For(name)[name];
    public bool ContainsKey(string name) => For(name).ContainsKey(name);
    public bool TryGetValue(string name, [MaybeNullWhen(false)] out T block) => For(name).TryGetValue(name, out block);
    public IEnumerable<string> Keys => For(Any).Keys;
    public IEnumerable<T> Values => For(Any).Values;
    public int Count => For(Any).Count;
    public IEnumerator<KeyValuePair<string, T>> GetEnumerator() => For(Any).GetEnumerator();
    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();

    private Dictionary<string, T> For(string name)
    {
        Reads.Note(kind, name);
        return Unnoted;
    }
}
