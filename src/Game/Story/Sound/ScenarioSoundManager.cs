using Plinth.Media.Middleware;

namespace Scenario;

/// <summary>How a sound begins: in addition to others, from the start again, or only if it isn't playing yet.</summary>
public enum SoundPlayMode { Add, Replay, NotPlaySame }

/// <summary>A sound to be played.</summary>
public sealed record SoundData(string Name, AssetFile? File, SoundPlayMode PlayMode, bool IsLoop = false, float Volume = 1, string Tag = "");

/// <summary>
/// The story's sounds, in groups: music and ambience, which get quieter under voices; voices; and short sounds.
/// The system that actually plays them comes from a neighbouring component. The volumes are those of the options.
/// </summary>
public sealed class ScenarioSoundManager : Component
{
    public const string Bgm = "Bgm", Ambience = "Ambience", Voice = "Voice", Se = "Se";
    private const float LoopFade = 0.6f, VoiceFade = 0.08f;

    private ISoundSystem? _system;
    private ScenarioEngine? _engine;

    [Scene] public float MasterVolume { get; set; } = 1;
    /// <summary>The volume that a group keeps under a voice, and how long it takes to get there.</summary>
    [Scene] public float DuckVolume { get; set; } = 0.55f;
    [Scene] public float DuckFadeTime { get; set; } = 0.25f;

    public ISoundSystem? System
    {
        get
        {
            // A neighbour makes the system: see MiddlewareLeForScenario.
            if (_system == null) Object.Send("OnCreateSoundSystem", this);
            return _system;
        }
        set => (_system = value)?.Init(this, []);
    }

    private ScenarioEngine Engine => _engine != null ? _engine : _engine = Object.All<ScenarioEngine>(Reach.Above, true)[0];

    /// <summary>The volume that the player has chosen, by the group that a sound belongs to.</summary>
    public static float TaggedMasterVolume(string tag) => tag switch
    {
        Bgm or Ambience => MusicManager.AdjustedMasterVolume,
        Voice => VoiceManager.AdjustedMasterVolume,
        Se => SoundManager.AdjustedMasterVolume,
        _ => 1,
    };

    public void PlayLoop(string group, string label) => Play(group, group, Engine.Settings.Sounds.GetValueOrDefault(label), SoundPlayMode.NotPlaySame, true);
    public void StopLoop(string group) => System?.StopGroup(group, LoopFade);
    public void PlaySe(string label) => Play(Se, label, Engine.Settings.Sounds.GetValueOrDefault(label), SoundPlayMode.Add, false);

    /// <summary>A phrase in the speaker's voice. A speaker without a voice is silent.</summary>
    public void PlayVoice(string speaker, string cue)
    {
        if (Engine.Settings.Characters.GetValueOrDefault(speaker) is not { } who || !long.TryParse(who.FileName.Split('_')[^1], out var skin)) return;
        var sheet = GameData.CharacterVoiceTable?[GameData.CharacterSkinTable?[skin]?.CharacterVoiceId ?? ""]?.CueSheetAdventure;
        if (!string.IsNullOrEmpty(sheet)) Play(Voice, speaker, new(cue, cue, sheet), SoundPlayMode.Replay, false);
    }

    public void StopVoice() => System?.StopGroup(Voice, VoiceFade);
    public void StopAll(float fadeTime) => System?.StopAll(fadeTime);
    public bool IsSpeaking => _system != null && Engine.Page.Speakers.Any(s => _system.IsPlaying(Voice, s));

    private void Play(string group, string label, SoundSetting? setting, SoundPlayMode mode, bool loop)
    {
        if (setting == null) return;
        var fade = loop ? LoopFade : 0;
        System?.Play(group, label, new(setting.Label, Engine.Files.Load(setting), mode, loop, 1, group), fade, fade);
    }
}
