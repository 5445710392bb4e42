using System.Collections;
using System.Collections.Concurrent;

namespace Sixfold.ContentBuild.Art;

/// <summary>The blocks of content/art that a unit has looked at while it was drawn: only their change draws it again.</summary>
public static class Reads
{
    private static readonly AsyncLocal<ConcurrentDictionary<string, bool>?> Current = new();

    public static ConcurrentDictionary<string, bool> Begin() => Current.Value = new() { ["fold *"] = true, ["part *"] = true };
    public static void End() => Current.Value = null;
    public static void Note(string block) => Current.Value?.TryAdd(block, true);
}

internal sealed class Noted<T>(string kind, Dictionary<string, T> all) : IReadOnlyDictionary<string, T>
{
    public T this[string key] { get { Reads.Note($"{kind} {key}"); return all[key]; } }
    public bool ContainsKey(string key) { Reads.Note($"{kind} {key}"); return all.ContainsKey(key); }
    public bool TryGetValue(string key, [System.Diagnostics.CodeAnalysis.MaybeNullWhen(false)] out T value) { Reads.Note($"{kind} {key}"); return all.TryGetValue(key, out value); }
    public IEnumerable<string> Keys => All().Keys;
    public IEnumerable<T> Values => All().Values;
    public int Count => All().Count;
    public IEnumerator<KeyValuePair<string, T>> GetEnumerator() => All().GetEnumerator();
    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();
    private Dictionary<string, T> All() { Reads.Note(kind + " *"); return all; }
}
