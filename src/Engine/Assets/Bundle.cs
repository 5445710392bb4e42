using System.Text;

namespace Sixfold.Engine;

/// <summary>A file of assets and scenes. An asset that was made stays the same object until the bundle closes or the asset is destroyed.</summary>
public sealed class Bundle
{
    private static readonly List<Bundle> All = [];

    /// <summary>Kinds that take long to unpack and hold no other asset: unchanged ones are kept when a newer file comes.</summary>
    private static readonly string[] Pictures = ["atlas", "jpeg", "texture"];

    private BundleEntry[] _entries;
    private ILookup<string, int> _places;
    private EngineObject[]?[] _made;
    private bool _closed;

    static Bundle() => World.Resetting += () =>
    {
        foreach (var b in All.ToArray()) b.Close(true);
    };

    private Bundle(string name, BundleEntry[] entries)
    {
        (Name, _entries, _made) = (name, entries, new EngineObject[entries.Length][]);
        _places = Enumerable.Range(0, entries.Length).Where(i => entries[i].Kind != Scene).ToLookup(i => entries[i].Name, StringComparer.OrdinalIgnoreCase);
        Names = [.. entries.Where(e => e.Kind != Scene).Select(e => e.Name)];
        SceneNames = [.. entries.Where(e => e.Kind == Scene).Select(e => e.Name)];
    }

    /// <summary>The kind of entries that hold a scene's layout.</summary>
    public const string Scene = "scene";

    internal long Bytes => _entries.Sum(e => (long)(e?.Bytes.Length ?? 0));

    /// <summary>All open bundles except the shipped one.</summary>
    public static IReadOnlyList<Bundle> Opened => All;
    public string Name { get; }
    public IReadOnlyList<string> Names { get; private set; }
    public IReadOnlyList<string> SceneNames { get; private set; }

    /// <summary>Throws <see cref="InvalidDataException"/> with the file's name if it is cut off or isn't a bundle.</summary>
    public static Bundle Open(string path) => Register(Read(path));

    public static AsyncOp<Bundle> OpenAsync(string path) => Background.Run("bundle " + path, () => Read(path)).Then(Register);

    /// <summary>A bundle that isn't listed among the opened ones.</summary>
    internal static Bundle Read(string path)
    {
        try
        {
            var entries = BundleFile.Read(File.ReadAllBytes(path), out var name);
            return new(name, entries);
        }
        catch (Exception e) when (e is InvalidDataException or EndOfStreamException or FormatException)
        {
            throw new InvalidDataException($"{path} {e.Message}", e);
        }
    }

    /// <summary>The same file, with nothing made from it yet.</summary>
    internal Bundle Anew() => new(Name, [.. _entries]);

    /// <summary>
    /// Replaces the opened file with a newer one, for changing content while the game runs. What was taken from the old one lives on.
    /// </summary>
    public void Renew(string path)
    {
        var newer = Read(path);
        var pictures = _entries.Index().Where(e => Pictures.Contains(e.Item.Kind)).ToDictionary(e => (e.Item.Name, e.Item.Kind), e => e.Index);
        foreach (var (i, entry) in newer._entries.Index())
            if (pictures.TryGetValue((entry.Name, entry.Kind), out var old) && entry.Bytes.Span.SequenceEqual(_entries[old].Bytes.Span))
                newer._made[i] = _made[old];
        (_entries, _places, _made, Names, SceneNames) = (newer._entries, newer._places, newer._made, newer.Names, newer.SceneNames);
        LayoutFile.Forget();
    }

    /// <summary>Null for an unknown name and for the wrong type.</summary>
    public EngineObject? Load(string name, Type type) => Places(name).Select(i => Pick(Make(i), type)).FirstOrDefault(x => x != null);
    public T? Load<T>(string name) where T : EngineObject => Load(name, typeof(T)) as T;

    /// <summary>One object of each entry that has one of this type.</summary>
    public EngineObject[] LoadAll(Type type) => [.. Places(null).Select(i => Pick(Make(i), type)).OfType<EngineObject>()];

    /// <summary>The asset of that name, or all assets without a name, provided that nothing has to be made first; otherwise null.</summary>
    public EngineObject[]? Made(string? name, Type type) =>
        !Places(name).All(IsMade) ? null : name == null ? LoadAll(type) : [.. Places(name).Select(i => Pick(_made[i]!, type)).OfType<EngineObject>().Take(1)];

    public AsyncOp<EngineObject?> LoadAsync(string name, Type type) => Prepare(name).Then(_ => Load(name, type));
    public AsyncOp<EngineObject[]> LoadAllAsync(Type type) => Prepare(null).Then(_ => LoadAll(type));

    /// <summary>The layout of a scene; null if it isn't in here.</summary>
    public string? SceneText(string name)
    {
        var found = _closed ? null : _entries.FirstOrDefault(e => e.Kind == Scene && e.Name.Equals(name, StringComparison.OrdinalIgnoreCase));
        return found == null ? null : Encoding.UTF8.GetString(found.Bytes.Span);
    }

    /// <summary>Without <paramref name="destroy"/>, loaded assets live on for whoever holds them.</summary>
    public void Close(bool destroy)
    {
        if (_closed) return;
        _closed = true;
        All.Remove(this);
        LayoutFile.Forget();
        if (destroy)
            foreach (var x in _made.SelectMany(m => m ?? [])) World.DestroyNow(x);
        Array.Clear(_made);
        Array.Clear(_entries);
    }

    private static Bundle Register(Bundle bundle)
    {
        All.Add(bundle);
        return bundle;
    }

    private static EngineObject? Pick(EngineObject[] made, Type type) => made.FirstOrDefault(x => x != null && type.IsInstanceOfType(x));

    private IEnumerable<int> Places(string? name) => _closed ? [] : name != null ? _places[name] : _places.SelectMany(p => p).Order();

    private bool IsMade(int i) => _made[i]?.All(EngineObject.Alive) ?? false;

    private EngineObject[] Make(int i) => IsMade(i) ? _made[i]! : _made[i] = Readers.Read(Name, _entries[i]);

    /// <summary>Unpacks on a worker what may be unpacked there; what arrives after the bundle closed is dropped.</summary>
    private AsyncOp<bool> Prepare(string? name)
    {
        var due = Places(name).Where(i => !IsMade(i) && Readers.Anywhere(_entries[i].Kind)).Select(i => (Place: i, Entry: _entries[i])).ToArray();
        return Background.Run($"{Name}: {name ?? "all"}", () => due.Select(d => Readers.Read(Name, d.Entry)).ToArray()).Then(made =>
        {
            for (var i = 0; i < due.Length && !_closed; i++)
                if (!IsMade(due[i].Place)) _made[due[i].Place] = made[i];
            return !_closed;
        });
    }
}
