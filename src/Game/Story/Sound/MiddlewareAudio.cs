using Plinth.Media.Middleware;

namespace Scenario;

/// <summary>A cue that is being played. The object is removed when the cue has ended.</summary>
public sealed class MiddlewareAudio : Component
{
    private SoundSource? _source;
    private bool _waitDelay, _began;
    private float _delay, _fade = 1, _fadeTo = 1, _fadeTime;

    public MiddlewarePlayer Player { get; private set; }
    public SoundData Data { get; private set; }
    public MiddlewareAssetFile? MiddlewareFile { get; private set; }
    public SoundSource Source => _source != null ? _source : _source = Object.Add<SoundSource>();
    public bool IsFadeOuting { get; private set; }
    public bool IsPlaying => !IsFadeOuting && (_waitDelay || Source.Status != Playing.Removed);
    public bool IsPlayingLoop => IsPlaying && Data.IsLoop;

    private MiddlewareLeForScenario Settings => Player.Group.SoundManagerSystem.MiddlewareLeForScenario;

    public void Init(MiddlewarePlayer player, SoundData data) => (Player, Data, MiddlewareFile) = (player, data, data.File as MiddlewareAssetFile);

    public void Play(float fadeTime, float delay)
    {
        if (MiddlewareFile == null)
        {
            Log.Error("Not Support Audio Clip");
            World.Destroy(Object);
            return;
        }

        if (Settings.DebugLog) Log.Info($"Play {MiddlewareFile.CueName} FadeIn{fadeTime}");
        (Source.Volume, Source.Loop, Source.Sheet, Source.Cue) = (0, Data.IsLoop, MiddlewareFile.CueSheet, MiddlewareFile.CueName);
        (IsFadeOuting, _delay, _waitDelay) = (false, delay, delay > 0);
        // The cue may fade its own volume; here a factor from 0 to 1 does it, so that nothing is multiplied twice.
        if (!Settings.EnableFadeOnData && fadeTime > 0) (_fade, _fadeTo, _fadeTime) = (0, 1, fadeTime);
        if (!_waitDelay) Begin();
    }

    public void FadeOut(float fadeTime)
    {
        if (!IsPlaying || _waitDelay) World.Destroy(Object);
        else if (fadeTime > 0 && !Settings.EnableFadeOnData) (IsFadeOuting, _fadeTo, _fadeTime) = (true, 0, fadeTime);
        else End();
    }

    public bool IsPlayingData(SoundData data) => IsEqualSoundData(data) && IsPlaying;

    public bool IsEqualSoundData(SoundData data) =>
        data.File is MiddlewareAssetFile other && MiddlewareFile != null
        && (other.CueName, other.CueSheet) == (MiddlewareFile.CueName, MiddlewareFile.CueSheet);

    public float GetVolume() => _fade * Data.Volume * Player.Group.GetVolume(Data.Tag);

    public void Write(BinaryWriter writer)
    {
        foreach (var text in new[] { Data.Name, MiddlewareFile?.CueName ?? "", MiddlewareFile?.CueSheet ?? "", Data.Tag }) writer.Write(text);
        writer.Write((int)Data.PlayMode);
        writer.Write(Data.IsLoop);
        writer.Write(Data.Volume);
    }

    public static SoundData Read(BinaryReader reader, MiddlewareGroup group)
    {
        var (name, cue, sheet, tag) = (reader.ReadString(), reader.ReadString(), reader.ReadString(), reader.ReadString());
        var files = group.Object.All<ScenarioEngine>(Reach.Above, true)[0].Files;
        return new(name, files.Load(new SoundSetting(name, cue, sheet)), (SoundPlayMode)reader.ReadInt32(), reader.ReadBoolean(), reader.ReadSingle(), tag);
    }

    protected override void OnFrame()
    {
        if (_waitDelay)
        {
            if ((_delay -= Clock.Delta) <= 0) Begin();
            return;
        }

        if (_fade != _fadeTo)
        {
            var step = Clock.Delta / _fadeTime;
            _fade = _fade < _fadeTo ? MathF.Min(_fadeTo, _fade + step) : MathF.Max(_fadeTo, _fade - step);
        }
        else if (IsFadeOuting) End();

        if (_began && Source.Status == Playing.Removed) World.Destroy(Object);
    }

    protected override void OnLate() => Source.Volume = GetVolume();
    protected override void OnDestroyed() => Player.Remove(this);

    private void Begin()
    {
        (_waitDelay, _began) = (false, true);
        Source.Volume = GetVolume();
        Source.Play();
        // Mouths follow the voice that is playing.
        if (Player.Group.Name == ScenarioSoundManager.Voice) VoiceManager.Analyzer.Attach(Source);
    }

    private void End()
    {
        if (Settings.DebugLog) Log.Info($"Stop {MiddlewareFile?.CueName}");
        Source.Stop();
        World.Destroy(Object);
    }
}
