using Client.Scenes.Menus;
using Scenario;

namespace Sixfold.Game.Demo.Gallery;

/// <summary>Plays a story from its text: <c>./dev story FILE</c>.</summary>
public sealed class SceneGalleryStory : GalleryScene<SceneModel>
{
    /// <summary>The story to play, from this page on.</summary>
    public static string File { get; set; } = "content/story/1-1-2.story";
    public static int Page { get; set; }

    [Scene] private ScenarioEngine _engine;
    private readonly Queue<string> _parts = new();
    private int _skipped;

    /// <summary>Mistakes in the text; the rest is played anyway.</summary>
    public List<string> Problems { get; } = [];
    public bool IsDone { get; private set; }

    public override void OnTickFrame()
    {
        base.OnTickFrame();
        // The player isn't asked for a name here.
        TutorialManager.ShowAdventureNameDialog = false;
        if (_engine.Booting || !_engine.Ended || IsDone) return;
        if (_parts.TryDequeue(out var label)) _engine.Jump(label);
        else IsDone = true;
    }

    protected override IEnumerator CoShow(StateStack s)
    {
        var words = ScenarioWords.Read();
        void Tell(Mistake m)
        {
            Problems.Add($"{m.File}:{m.Line}: {m.Fault.Message}{Problem.Near(m.Fault.Word, m.Fault.Known)}");
            Log.Warn(Problems[^1]);
        }

        var story = StoryReader.Read(File, System.IO.File.ReadAllText(Path.Combine(Home.Root, File)), words, Tell);
        TransitionController.SetWaiting(false);
        if (story is not { Parts.Count: > 0 })
        {
            IsDone = true;
            yield break;
        }

        foreach (var part in story.Parts) _parts.Enqueue(story.Names(part.Half).Label);
        _engine.Object.Get<ScenarioStarter>()!.Scenarios = StoryBinder.Bind([story], words, Tell).First().Set;
        _engine.Object.Active = true;
        while (_engine.Booting) yield return null;
        _engine.Jump(_parts.Dequeue());
        for (; _skipped < Page && !IsDone; _skipped++)
        {
            while (!_engine.Page.IsOpen && !IsDone)
            {
                _engine.OnClickedPage();
                yield return null;
            }

            while (_engine.Page.IsOpen)
            {
                _engine.OnClickedPage();
                yield return null;
            }
        }
    }
}
