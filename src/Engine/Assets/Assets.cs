namespace Sixfold.Engine;

/// <summary>What comes with the program, and the readers for each kind of asset.</summary>
public static class Assets
{
    /// <summary>From the bundle that is always open.</summary>
    public static T? Shipped<T>(string path) where T : EngineObject => null;

    /// <summary>Teaches bundles a new kind of asset.</summary>
    public static void Reader(string kind, Func<string, Stream, EngineObject> read) { }

    /// <summary>Collects garbage and frees what nobody holds any more.</summary>
    public static void Sweep() { }
}
