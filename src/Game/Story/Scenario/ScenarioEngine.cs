using Server.Common;

namespace Scenario;

public enum UiStatus { Default, Backlog }

/// <summary>The reader's settings.</summary>
public sealed class ScenarioConfig
{
    /// <summary>Pages turn by themselves.</summary>
    public bool AutoPage { get; set; }

    public void Reset() => AutoPage = false;
}

/// <summary>
/// Plays a sequence of pages. It ticks by itself, so a dialog over the story doesn't stop figures and music; but no page turns
/// while another screen or the log covers it. It boots one frame after it is first shown, when its neighbours have registered their hooks.
/// </summary>
public sealed class ScenarioEngine : Component
{
    private readonly List<ScenarioLabel> _labels = [];
    private int _taps;
    private bool _shown;

    [Scene] public StageGraphics Graphics { get; set; }
    [Scene] public MessageWindows Windows { get; set; }
    [Scene] public ScenarioSoundManager Sound { get; set; }

    public ScenarioConfig Config { get; } = new();
    public ScenarioPage Page { get; }
    public ScenarioPlayer Player { get; }
    public ScenarioFiles Files { get; } = new();
    public Backlog Log { get; } = new();
    public CommandParser Parser { get; } = new();
    public ScenarioSettings Settings { get; private set; } = new([]);
    public UiStatus Ui { get; set; }

    public bool Booting { get; private set; } = true;
    public bool Loading => Player.IsLoading;
    /// <summary>True from the end command until the next jump.</summary>
    public bool Ended { get; private set; }

    public ScenarioEngine() => (Page, Player) = (new(this), new(this));

    /// <summary>An unknown label ends the story, so that the player can go on.</summary>
    public void Jump(string label)
    {
        Graphics.Clear();
        (Ended, _taps) = (false, 0);
        if (Find(label) is { } found) Player.Begin(found);
        else
        {
            Sixfold.Engine.Log.Error($"No story has the label '{label}'");
            End();
        }
    }

    public void End()
    {
        Player.Clear();
        Windows.Close();
        Ended = true;
    }

    public ScenarioLabel? Find(string label) => _labels.Find(l => l.Name == label);

    /// <summary>The next section of the same book.</summary>
    public ScenarioLabel? After(ScenarioLabel label) => label.EndsScenario ? null : _labels.ElementAtOrDefault(_labels.IndexOf(label) + 1);

    /// <summary>The text with the player's name filled in.</summary>
    public string Spoken(string text) => text.Replace("{name}", gv.Instance?.My?.Name is { Length: > 0 } name ? name : "Traveller");

    /// <summary>The camera for a canvas of a screen with a stage: the stage has a camera of its own.</summary>
    public static Camera? CameraOf(Canvas canvas, Camera? otherwise) =>
        canvas.Object.All<StageGraphics>(Reach.Above, true) is [var stage, ..] ? stage.Camera : otherwise;

    [SceneCall] public void OnClickedPage() => _taps++;

    protected override void OnFrame()
    {
        if (Booting)
        {
            if (_shown) Boot();
            _shown = true;
            return;
        }

        Files.Tick();
        if (Ended || Ui != UiStatus.Default || IsCovered()) return;
        // Only one tap per frame counts: a second one is meant for the next step.
        if (_taps > 0)
        {
            _taps--;
            if (Page.IsOpen) Page.Tap();
            else Player.Hurry();
        }

        Player.Tick(Clock.Delta);
        Page.Tick(Clock.Delta);
    }

    protected override void OnDestroyed() => Files.Clear();

    private void Boot()
    {
        Booting = false;
        var starter = Object.Get<ScenarioStarter>();
        if (starter?.Scenarios == null)
        {
            starter?.LoadError = true;
            return;
        }

        foreach (var manager in Object.All<CustomCommandManager>(Reach.Below, true)) manager.OnBootInit(Parser);
        Settings = new(starter.Scenarios.Chapters.SelectMany(c => c.SettingSheets));
        _labels.AddRange(starter.Scenarios.Chapters.SelectMany(c => c.Books).SelectMany(book => ScenarioLabel.Read(book, Parser, Settings)));
    }

    private bool IsCovered()
    {
        for (var t = Transform; t != null; t = t.Parent)
            if (t.Object.Get<Group>()?.Covered == true) return true;
        return false;
    }
}
