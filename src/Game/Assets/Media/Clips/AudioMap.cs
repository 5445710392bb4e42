namespace Plinth.Media.Engine;

public enum AudioRecordType
{
    Invalid = -1,
    /// <summary>The static ones always stay.</summary>
    StaticBGM,
    SingleBGM,
    BundleBGM,
    StaticSE,
    SingleSE,
    BundleSE,
}

/// <summary>A loaded sound and the bundle that it came from.</summary>
public sealed record AudioRecord(AudioRecordType Type, string BundleName, SoundClip Clip, string ClipName);

public sealed class AudioMapPair : InspectableKvp<string, AudioRecord>;

/// <summary>Loaded sounds by name.</summary>
public sealed class AudioMap : InspectableMap<string, AudioRecord, AudioMapPair>
{
    public bool ContainsBundle(string bundleName) => GetList().Exists(pair => pair.Value.BundleName == bundleName);

    /// <summary>Forgets all but the static ones and those of these bundles. The bundles that remain in the list still have to be loaded.</summary>
    internal void Prepare(List<string> bundles, AudioRecordType always)
    {
        GetList().RemoveAll(pair => pair.Value.Type != always && !bundles.Contains(pair.Value.BundleName));
        Sync();
        bundles.RemoveAll(ContainsBundle);
    }
}
