namespace Scenario;

/// <summary>The sounds of one label: the current one, one that is fading out, and any that were added.</summary>
public sealed class MiddlewarePlayer : Component
{
    private const int Version = 0;
    private const float FadeAfterReading = 0.1f;

    public string Label { get; set; } = "";
    public MiddlewareGroup Group { get; set; }
    public MiddlewareAudio? Audio { get; private set; }
    public MiddlewareAudio? FadeOutAudio { get; private set; }
    public List<MiddlewareAudio> AudioList { get; } = [];
    /// <summary>The same sound twice in one frame is played once.</summary>
    public List<MiddlewareAudio> CurrentFrameAudioList { get; } = [];

    public bool IsPlaying => AudioList.Exists(audio => audio.IsPlaying);
    public bool IsPlayingLoop => AudioList.Exists(audio => audio.IsPlayingLoop);
    public bool IsStop => AudioList.Count == 0;

    public void Play(SoundData data, float fadeInTime, float fadeOutTime)
    {
        switch (data.PlayMode)
        {
            case SoundPlayMode.Add:
                if (CurrentFrameAudioList.Exists(audio => audio.IsEqualSoundData(data))) return;
                CurrentFrameAudioList.Add(CreateNewAudio(data));
                CurrentFrameAudioList[^1].Play(fadeInTime, 0);
                break;
            case SoundPlayMode.Replay: PlayFade(data, fadeInTime, fadeOutTime, true); break;
            case SoundPlayMode.NotPlaySame when Audio?.IsPlayingData(data) != true: PlayFade(data, fadeInTime, fadeOutTime, false); break;
        }
    }

    public void Stop(float fadeTime)
    {
        foreach (var audio in AudioList.ToArray()) audio.FadeOut(fadeTime);
    }

    public void Remove(MiddlewareAudio audio)
    {
        AudioList.Remove(audio);
        if (Group.AutoDestoryPlayer && AudioList.Count == 0) World.Destroy(Object);
    }

    public void Write(BinaryWriter writer)
    {
        writer.Write(Version);
        writer.Write(AudioList.Count);
        foreach (var audio in AudioList)
        {
            writer.Write(!audio.IsFadeOuting);
            if (!audio.IsFadeOuting) SaveBlock.Write(writer, audio.Write);
        }

        writer.Write(Audio?.Name ?? "");
    }

    public void Read(BinaryReader reader)
    {
        if (!SaveBlock.Knows(reader.ReadInt32(), Version)) return;
        for (var left = reader.ReadInt32(); left > 0; left--)
            if (reader.ReadBoolean()) SaveBlock.Read(reader, block => Play(MiddlewareAudio.Read(block, Group), FadeAfterReading, 0));
        var name = reader.ReadString();
        if (name != "") Audio = AudioList.Find(audio => audio.Name == name);
        if (Group.AutoDestoryPlayer && AudioList.Count == 0) World.Destroy(Object);
    }

    protected override void OnLate() => CurrentFrameAudioList.Clear();
    protected override void OnDestroyed() => Group.Remove(Label);

    /// <param name="data">The new sound.</param>
    /// <param name="fadeInTime">For the new sound.</param>
    /// <param name="fadeOutTime">For the old sound.</param>
    /// <param name="cross">Both fade at once; otherwise the new sound waits for the old one to end.</param>
    private void PlayFade(SoundData data, float fadeInTime, float fadeOutTime, bool cross)
    {
        if (FadeOutAudio != null) World.DestroyNow(FadeOutAudio.Object);
        FadeOutAudio = Audio;
        Audio = CreateNewAudio(data);
        FadeOutAudio?.FadeOut(fadeOutTime);
        Audio.Play(fadeInTime, FadeOutAudio == null || cross ? 0 : fadeOutTime);
    }

    private MiddlewareAudio CreateNewAudio(SoundData data)
    {
        var audio = new SceneObject(data.Name, Transform).Add<MiddlewareAudio>();
        audio.Init(this, data);
        AudioList.Add(audio);
        return audio;
    }
}
