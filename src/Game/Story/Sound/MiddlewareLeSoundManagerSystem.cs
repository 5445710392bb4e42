using Plinth.Media.Middleware;

namespace Scenario;

/// <summary>Plays a story's sounds from the game's cue sheets. Groups are created on first use, and their names determine how they behave.</summary>
public sealed class MiddlewareLeSoundManagerSystem(MiddlewareLeForScenario settings) : ISoundSystem
{
    private const int Version = 0;

    /// <summary>The groups in the order of their first use.</summary>
    private readonly OrderedDictionary<string, MiddlewareGroup> _groupTbl = [];

    public ScenarioSoundManager SoundManager { get; private set; }
    public Transform CachedTransform { get; private set; }
    public MiddlewareLeForScenario MiddlewareLeForScenario => settings;
    public bool IsLoading => false;

    public void Init(ScenarioSoundManager soundManager, List<string> saveStreamNames) =>
        (SoundManager, CachedTransform) = (soundManager, soundManager.Transform);

    public void Play(string groupName, string label, SoundData data, float fadeInTime, float fadeOutTime) =>
        GetGroupOrCreateIfMissing(groupName).Play(label, data, fadeInTime, fadeOutTime);
    public void Stop(string groupName, string label, float fadeTime) => GetGroupOrCreateIfMissing(groupName).Stop(label, fadeTime);
    public bool IsPlaying(string groupName, string label) => CueManager.IsReady && GetGroupOrCreateIfMissing(groupName).IsPlaying(label);

    public SoundClip? GetAudioSource(string groupName, string label)
    {
        Log.Error("Not Support AudioSource");
        return null;
    }

    public float GetSamplesVolume(string groupName, string label) => 0;
    public void StopGroup(string groupName, float fadeTime) => GetGroupOrCreateIfMissing(groupName).StopAll(fadeTime);
    public void StopGroupIgnoreLoop(string groupName, float fadeTime) => GetGroupOrCreateIfMissing(groupName).StopAllIgnoreLoop(fadeTime);

    public void StopAll(float fadeTime)
    {
        foreach (var group in _groupTbl.Values) group.StopAll(fadeTime);
    }

    public void StopAllLoop(float fadeTime)
    {
        foreach (var group in _groupTbl.Values) group.StopAllLoop(fadeTime);
    }

    public float GetMasterVolume(string groupName) => GetGroupOrCreateIfMissing(groupName).MasterVolume;
    public void SetMasterVolume(string groupName, float volume) => GetGroupOrCreateIfMissing(groupName).MasterVolume = volume;
    public float GetGroupVolume(string groupName) => GetGroupOrCreateIfMissing(groupName).GroupVolume;
    public void SetGroupVolume(string groupName, float volume) => GetGroupOrCreateIfMissing(groupName).GroupVolume = volume;

    public void SetGroupVolume(string groupName, float volume, float fadeTime)
    {
        var group = GetGroupOrCreateIfMissing(groupName);
        Tween.Run(group, group.GroupVolume, volume, fadeTime, Ease.Linear, value => group.GroupVolume = value);
    }

    public bool IsMultiPlay(string groupName) => GetGroupOrCreateIfMissing(groupName).MultiPlay;
    public void SetMultiPlay(string groupName, bool multiPlay) => GetGroupOrCreateIfMissing(groupName).MultiPlay = multiPlay;

    public MiddlewareAudio? GetPlayingVoiceSouce(string groupName, string label) =>
        CueManager.IsReady ? GetGroupOrCreateIfMissing(groupName).GetPlayer(label)?.Audio : null;

    public void WriteSaveData(BinaryWriter writer)
    {
        writer.Write(Version);
        writer.Write(_groupTbl.Count);
        foreach (var name in _groupTbl.Keys) writer.Write(name);
        foreach (var group in _groupTbl.Values) SaveBlock.Write(writer, group.Write);
    }

    public void ReadSaveDataBuffer(BinaryReader reader)
    {
        if (!SaveBlock.Knows(reader.ReadInt32(), Version)) return;
        var groups = new MiddlewareGroup[reader.ReadInt32()];
        for (var i = 0; i < groups.Length; i++) groups[i] = GetGroupOrCreateIfMissing(reader.ReadString());
        foreach (var group in groups) SaveBlock.Read(reader, group.Read);
    }

    public MiddlewareGroup GetGroupOrCreateIfMissing(string name)
    {
        if (_groupTbl.TryGetValue(name, out var known)) return known;
        var group = _groupTbl[name] = new SceneObject(name, CachedTransform).Add<MiddlewareGroup>();
        group.SoundManagerSystem = this;
        switch (name)
        {
            case ScenarioSoundManager.Bgm or ScenarioSoundManager.Ambience: group.DuckGroups.Add(GetGroupOrCreateIfMissing(ScenarioSoundManager.Voice)); break;
            case ScenarioSoundManager.Voice: group.AutoDestoryPlayer = true; break;
            case ScenarioSoundManager.Se: (group.AutoDestoryPlayer, group.MultiPlay) = (true, true); break;
        }

        return group;
    }
}

/// <summary>Parts of saved sounds, each after its length, so that a reader can skip a part that it doesn't know.</summary>
internal static class SaveBlock
{
    public static bool Knows(int version, int newest)
    {
        if (version <= newest) return true;
        Log.Error($"Unknown Version={version}");
        return false;
    }

    public static void Write(BinaryWriter writer, Action<BinaryWriter> contents)
    {
        using var bytes = new MemoryStream();
        using (var inner = new BinaryWriter(bytes, System.Text.Encoding.UTF8, leaveOpen: true)) contents(inner);
        writer.Write((int)bytes.Length);
        writer.Write(bytes.ToArray());
    }

    public static void Read(BinaryReader reader, Action<BinaryReader> contents)
    {
        using var inner = new BinaryReader(new MemoryStream(reader.ReadBytes(reader.ReadInt32())));
        try
        {
            contents(inner);
        }
        catch (Exception e) when (e is EndOfStreamException or FormatException)
        {
            Log.Error($"Saved sounds can't be read: {e.Message}");
        }
    }
}
