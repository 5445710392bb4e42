namespace Sixfold.Engine;

/// <summary>A file of assets and scenes.</summary>
public sealed class Bundle
{
    public static IReadOnlyList<Bundle> Opened => [];
    public string Name { get; init; } = "";
    public IReadOnlyList<string> Names => [];
    public IReadOnlyList<string> SceneNames => [];

    /// <summary>Throws <see cref="InvalidDataException"/> with the file's name when it is cut or foreign.</summary>
    public static Bundle Open(string path) => throw new FileNotFoundException(path);
    public static AsyncOp<Bundle> OpenAsync(string path) => Background.Run("bundle " + path, () => Open(path));

    /// <summary>Null for an unknown name and for the wrong type.</summary>
    public EngineObject? Load(string name, Type type) => null;
    public T? Load<T>(string name) where T : EngineObject => Load(name, typeof(T)) as T;
    public EngineObject[] LoadAll(Type type) => [];
    public AsyncOp<EngineObject> LoadAsync(string name, Type type) => throw new NotSupportedException();
    public AsyncOp<EngineObject[]> LoadAllAsync(Type type) => throw new NotSupportedException();

    /// <summary>Without <paramref name="destroy"/>, loaded assets live on for whoever holds them.</summary>
    public void Close(bool destroy) { }
}

/// <summary>Bundle names, their dependencies and hashes.</summary>
public sealed class Manifest : Asset
{
    public IReadOnlyList<string> Names => [];
    public string[] Direct(string bundle) => [];
    public string[] Full(string bundle) => [];
    public UInt128 HashOf(string bundle) => 0;
}
