using Plinth.Media.Middleware;
using Sixfold.Game.Boot;

namespace Sixfold.Game.Demo.Gallery;

public enum LayerGallerySoundButtonId { None, Back, Desk }

/// <summary>The gallery's page of sounds: every registered cue, the four ways in which music changes, the three volumes, and a film.</summary>
public sealed class LayerGallerySound : SceneLayer<SceneModel>
{
    private const string TestSheet = "test";

    [Scene] private MoviePlayer? _screen;
    [Scene] private Transform? _cues;
    [Scene] private SceneObject? _cuePrefab;
    [Scene] private Slider? _musicSlider, _soundSlider, _voiceSlider;
    [Scene] private Transform? _presentLevel, _otherLevel, _voiceLevel;
    private readonly Clicked<LayerGallerySoundButtonId> _clicked = new();
    private string _music = "";

    protected override void OnCreate()
    {
        Managers.Stand();
        CueManager.RegisterWithFullPath(TestSheet, "mw/atom/test.acb", "mw/atom/test.awb");
    }

    protected override void OnStart()
    {
        foreach (var pair in CueManager.CueMap.GetList())
            foreach (var cue in CueManager.GetCueSheet(pair.Key)?.Cues ?? [])
                AddCue(pair.Key, cue);
        (_musicSlider!.Value, _soundSlider!.Value, _voiceSlider!.Value) = (MusicManager.MasterVolume, SoundManager.MasterVolume, VoiceManager.MasterVolume);
    }

    protected override void OnEnable()
    {
        VoiceManager.AttachAnalyzer();
        Run(CoShowFilm());
    }

    protected override void OnLate()
    {
        SetLevel(_presentLevel!, LevelOf(MusicManager.CurrentPlayer));
        SetLevel(_otherLevel!, LevelOf(MusicManager.AnotherPlayer));
        SetLevel(_voiceLevel!, VoiceManager.Analyzer.Level * 2);
    }

    protected override void OnDisable()
    {
        StopAll();
        StopMusic();
        VoiceManager.DetachAnalyzer();
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        CueManager.Unregister(TestSheet);
    }

    public override void Initialize(object?[]? argv)
    {
        base.Initialize(argv);
        Fsm.Init(SqStateIdle);
    }

    [SceneCall] private void OnClickedButton(string name) => _clicked.Take(name);

    private StateStackResult SqStateIdle(StateStack s)
    {
        if (_clicked.Id == LayerGallerySoundButtonId.Back) PullLayer();
        if (_clicked.Id == LayerGallerySoundButtonId.Desk) Open<LayerLobbyDesk>(s, "Lobby_Desk");
        _clicked.Clear();
        return StateStackResult.Yield;
    }

    [SceneCall]
    private void ChangeMusic(CueingType type)
    {
        _music = _music == "drone" ? "hum" : "drone";
        MusicManager.RequestPlay(TestSheet, _music, type, 1);
    }

    [SceneCall] private void StopMusic() => MusicManager.RequestStop(CueingType.Gorge, 1);
    [SceneCall] private void Speak() => VoiceManager.PlayWithLipSync(TestSheet, "voice");
    [SceneCall] private void SetMusic(float volume) => MusicManager.MasterVolume = volume;
    [SceneCall] private void SetSound(float volume) => SoundManager.MasterVolume = volume;
    [SceneCall] private void SetVoice(float volume) => VoiceManager.MasterVolume = volume;

    private static float LevelOf(AudioPlayer? player) => player is { IsPlaying: true } ? player.AdjustedVolume : 0;

    private static void SetLevel(Transform bar, float level) => bar.Resize(float.Lerp(12, bar.Parent!.Size.X - 6, Math.Clamp(level, 0, 1)), 12);

    private void AddCue(string sheet, string cue)
    {
        var row = World.Copy(_cuePrefab!, _cues);
        var labels = row.All<Label>(Reach.Below, hidden: true);
        (labels[0].Text, labels[1].Text) = (cue, sheet);
        row.Get<Button>()!.Clicked.Add(() => SoundManager.Play(sheet, cue));
        row.Active = true;
    }

    /// <summary>Like every screen with a film: the picture appears one frame after the start, so that no old one flashes up.</summary>
    private IEnumerator CoShowFilm()
    {
        _screen!.HideScreen();
        var path = GameData.ToMovieAssetBundlePath("gallery");
        _screen.SetFile(path != "" ? path : "mana/gallery");
        _screen.Prepare();
        yield return Wait.Until(this, "the film", () => _screen.IsReady || _screen.HasStopped);
        if (!_screen.IsReady) yield break;
        _screen.PlayWithLoop();
        yield return null;
        _screen.ShowScreen();
    }
}
