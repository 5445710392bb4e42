using Plinth.Media.Middleware;
using Scenario;

namespace Client.Scenes.Menus;

/// <summary>Plays one of the guide's short stories. A story may ask for the player's name, and waits for it.</summary>
public sealed class LayerTutorialAdventure : LayerMenuDialogBase
{
    private const float Fade = 0.15f, Silence = 0.25f;
    /// <summary>Smaller numbers are stories, all others are rows of the guide.</summary>
    private const long FirstRow = 100;

    [Scene] private ScenarioStarter _advEngineStarter;
    [Scene] private ScenarioEngine _advEngine;

    public long AdvId { get; private set; }

    /// <param name="s">The caller's stack.</param>
    /// <param name="from">The caller.</param>
    /// <param name="story">The story's number, or the sub-step's row.</param>
    public static Answer Open(StateStack s, IOpener from, long story) =>
        WayIn.Dialog<LayerTutorialAdventure>(s, from, "Tutorial_Adventure", story, from.Opener.Screens);

    /// <param name="argv">Answer, camera, the story or the sub-step's row, and the scene's screens.</param>
    public override void Initialize(object?[]? argv)
    {
        base.Initialize(argv);
        var id = (long)argv![2]!;
        AdvId = id < FirstRow ? id : GameData.TutorialStepTable?[id]?.AdvId ?? 0;
        CanvasGroup?.Alpha = 1;
        Fsm.Init(CoPlay(Fsm));
    }

    protected override Camera? CameraOf(Canvas canvas, Camera? camera) => ScenarioEngine.CameraOf(canvas, camera);

    private IEnumerator CoPlay(StateStack s)
    {
        var names = StoryNames.Tutorial(AdvId);
        SystemUI.SetLoadingEnabled(true);
        if (_advEngineStarter.Scenarios == null)
        {
            // The loader reports whatever is missing or damaged, and fetches it again.
            var bundles = SharedStateDelegates.PushStateAssetLoader(s, [names.Bundle]);
            yield return null;
            _advEngineStarter.Scenarios = bundles[names.Bundle]?.LoadOneAsset<DataAsset>(names.Set)?.Data as ScenarioSet ?? new();
            bundles.ReleaseAll();
        }

        GameHelper.SetActive(_advEngine, true);
        while (_advEngine.Booting || _advEngine.Files.IsLoading) yield return null;
        _advEngine.Config.Reset();
        _advEngine.Jump(names.Label);
        while (_advEngine.Loading) yield return null;
        SystemUI.SetLoadingEnabled(false);
        MenuStateDelegates.PushStateFadeIn(s, Fade);
        yield return null;
        Interactable = true;
        while (!_advEngine.Ended)
        {
            if (TutorialManager.ShowAdventureNameDialog)
            {
                LayerTutorialInputName.Open(s, this, 0);
                yield return null;
                TutorialManager.ShowAdventureNameDialog = false;
            }

            yield return null;
        }

        Interactable = false;
        VoiceManager.DetachAnalyzer();
        SoundManager.StopAll();
        MusicManager.RequestStop(CueingType.Cliff, Silence);
        MenuStateDelegates.PushStateFadeOut(s, this, Fade, isPullLayer: true);
        yield return null;
    }
}
