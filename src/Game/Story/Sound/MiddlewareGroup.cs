using Client.Scripts;

namespace Scenario;

/// <summary>Sounds of one kind. Without <see cref="MultiPlay"/>, playing one label silences the others.</summary>
public sealed class MiddlewareGroup : Component
{
    private const int Version = 1;

    private readonly Dictionary<string, MiddlewarePlayer> _playerList = [];
    private Follower _duck;

    public MiddlewareLeSoundManagerSystem SoundManagerSystem { get; set; }
    public string GroupName => Name;
    public bool MultiPlay { get; set; }
    /// <summary>A player is removed together with its last sound.</summary>
    public bool AutoDestoryPlayer { get; set; }
    public float MasterVolume { get; set; } = 1;
    public float GroupVolume { get; set; } = 1;
    /// <summary>The group gets quieter while one of these is playing.</summary>
    public List<MiddlewareGroup> DuckGroups { get; } = [];
    public float DuckVolume { get; private set; } = 1;
    public bool IsLoading => false;

    public void Play(string label, SoundData data, float fadeInTime, float fadeOutTime) =>
        (MultiPlay ? GetPlayerOrCreateIfMissing(label) : GetOnlyOnePlayer(label, fadeOutTime)).Play(data, fadeInTime, fadeOutTime);

    public void Stop(string label, float fadeTime) => GetPlayer(label)?.Stop(fadeTime);
    public void StopAll(float fadeTime) => Stop(_ => true, fadeTime);
    public void StopAllLoop(float fadeTime) => Stop(player => player.IsPlayingLoop, fadeTime);
    public void StopAllIgnoreLoop(float fadeTime) => Stop(player => !player.IsPlayingLoop, fadeTime);
    public bool IsPlaying() => _playerList.Values.Any(player => player.IsPlaying);
    public bool IsPlaying(string label) => GetPlayer(label)?.IsPlaying == true;
    public bool IsPlayingLoop(string label) => GetPlayer(label)?.IsPlayingLoop == true;
    public MiddlewarePlayer? GetPlayer(string label) => _playerList.GetValueOrDefault(label);
    public void Remove(string label) => _playerList.Remove(label);

    public MiddlewarePlayer GetPlayerOrCreateIfMissing(string label)
    {
        if (_playerList.TryGetValue(label, out var known)) return known;
        var player = _playerList[label] = new SceneObject(label, Transform).Add<MiddlewarePlayer>();
        (player.Label, player.Group) = (label, this);
        return player;
    }

    /// <summary>Fades out the group's other sounds; their players stay for the next one.</summary>
    public MiddlewarePlayer GetOnlyOnePlayer(string label, float fadeOutTime)
    {
        var only = GetPlayerOrCreateIfMissing(label);
        Stop(player => player != only, fadeOutTime);
        return only;
    }

    public float GetVolume(string tag)
    {
        var (settings, manager) = (SoundManagerSystem.MiddlewareLeForScenario, SoundManagerSystem.SoundManager);
        var volume = settings.IgnoreConfigMasterVolume ? 1 : GroupVolume * MasterVolume * manager.MasterVolume * ScenarioSoundManager.TaggedMasterVolume(tag);
        return settings.IgnoreDuckVolume ? volume : volume * DuckVolume;
    }

    public void Write(BinaryWriter writer)
    {
        writer.Write(Version);
        writer.Write(GroupVolume);
        writer.Write(_playerList.Count);
        foreach (var (label, player) in _playerList)
        {
            writer.Write(label);
            SaveBlock.Write(writer, player.Write);
        }
    }

    public void Read(BinaryReader reader)
    {
        var version = reader.ReadInt32();
        if (!SaveBlock.Knows(version, Version)) return;
        if (version > 0) GroupVolume = reader.ReadSingle();
        for (var left = reader.ReadInt32(); left > 0; left--) SaveBlock.Read(reader, GetPlayerOrCreateIfMissing(reader.ReadString()).Read);
    }

    protected override void OnFrame()
    {
        var manager = SoundManagerSystem.SoundManager;
        if (MathF.Abs(manager.DuckVolume - 1) < 1e-5f || DuckGroups.Count == 0)
        {
            DuckVolume = 1;
            return;
        }

        var target = DuckGroups.Exists(group => group.IsPlaying()) ? manager.DuckVolume : 1;
        var volume = _duck.Go(target, manager.DuckFadeTime, Clock.Delta);
        DuckVolume = MathF.Abs(volume - target) < 0.001f ? target : volume;
    }

    private void Stop(Func<MiddlewarePlayer, bool> which, float fadeTime)
    {
        foreach (var player in _playerList.Values.Where(which).ToArray()) player.Stop(fadeTime);
    }
}
