namespace Scenario;

/// <summary>Plays a story's sounds. Each group has players with labels.</summary>
public interface ISoundSystem
{
    void Init(ScenarioSoundManager soundManager, List<string> saveStreamNames);
    void Play(string groupName, string label, SoundData data, float fadeInTime, float fadeOutTime);
    void Stop(string groupName, string label, float fadeTime);
    bool IsPlaying(string groupName, string label);
    SoundClip? GetAudioSource(string groupName, string label);
    float GetSamplesVolume(string groupName, string label);
    void StopGroup(string groupName, float fadeTime);
    void StopGroupIgnoreLoop(string groupName, float fadeTime);
    void StopAll(float fadeTime);
    void StopAllLoop(float fadeTime);
    float GetMasterVolume(string groupName);
    void SetMasterVolume(string groupName, float volume);
    float GetGroupVolume(string groupName);
    void SetGroupVolume(string groupName, float volume, float fadeTime);
    bool IsMultiPlay(string groupName);
    void SetMultiPlay(string groupName, bool multiPlay);
    void WriteSaveData(BinaryWriter writer);
    void ReadSaveDataBuffer(BinaryReader reader);
    bool IsLoading { get; }
}
