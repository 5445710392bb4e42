using Plinth.Media.Middleware;

namespace Client.Scenes.Menus;

public enum LayerEventStoryButtonId { None, Close }

/// <summary>The event's stories: those that are open can be read again, the others tell what they wait for.</summary>
public sealed class LayerEventStory : LayerMenuDialogBase
{
    private const float Seconds = 0.15f;

    private readonly Clicked<LayerEventStoryButtonId> _clicked = new();

    [Scene] private CircularViewerMenu? _viewer;

    private ModelEvent _model = null!;

    /// <param name="argv">Answer, camera, the event's model.</param>
    public override void Initialize(object?[]? argv)
    {
        base.Initialize(argv);
        _model = (ModelEvent)argv![2]!;
        CloseId = DialogButtonId.Button10;
        _viewer!.SetRecords(_model.StoryInfoRecords.OrderBy(story => story.StoryId).Select((story, i) => new EventChapterRecord(story, i + 1, _model.GetStoryName(story.StoryId), story.StoryLevel > _model.StoryLevel ? _model.GetStoryCondition(story) : "")));
        Fsm.Init(StateIdle_);
        PushStateTransitionInAnimation(Fsm, Seconds);
        Fsm.Push(StateInit_);
    }

    public override void Reset()
    {
        base.Reset();
        _viewer?.ClearRecords();
    }

    public override void OnTickFrame()
    {
        base.OnTickFrame();
        _viewer!.Tick();
        _clicked.Clear();
    }

    [SceneCall] public override void OnClickedButton(string id) => _clicked.Take(id, Interactable);

    protected override StateStackResult StateIdle_(StateStack s)
    {
        if (_clicked.Id == LayerEventStoryButtonId.Close)
        {
            SoundManager.PlayCommon("cancel");
            PushStateTransitionOutAnimation(s, Seconds, isPullLayer: true);
        }
        else if (_viewer!.IsSelected && Interactable && _viewer.GetRecordAt(_viewer.SelectedIndex) is EventChapterRecord { Condition: "" } record)
        {
            SoundManager.PlayCommon("decide_small");
            EventStories.PushStatePlay(s, _model, record.Story.StoryId);
        }

        return StateStackResult.Yield;
    }
}

public sealed class EventChapterRecord : CircularRecordMenu
{
    public EventChapterRecord(StoryInfoRecord story, int number, string name, string condition) => (Story, Number, Name, Condition, PrefabKey) = (story, number, name, condition, nameof(EventChapterEntity));

    public StoryInfoRecord Story { get; }
    /// <summary>From 1.</summary>
    public int Number { get; }
    public string Name { get; }
    /// <summary>What a closed story waits for; empty: it's open.</summary>
    public string Condition { get; }
}

public sealed class EventChapterEntity : CircularEntityMenu
{
    [Scene] private Label? _numberLabel, _nameLabel, _noteLabel;
    [Scene] private SceneObject? _new, _locked, _book;

    public override void Setup(object?[] argv)
    {
        base.Setup(argv);
        if (Record is not EventChapterRecord record) return;
        var isOpen = record.Condition == "";
        _numberLabel?.Text = $"{record.Number}";
        _nameLabel?.Text = isOpen ? record.Name : GameData.GetLocalizedText("EVENT_STORY_CLOSED");
        _noteLabel?.Text = !isOpen ? record.Condition : GameData.GetLocalizedText(record.Story.IsBrowsed ? "EVENT_STORY_READ" : "EVENT_STORY_NEW");
        GameHelper.SetActive(_new, isOpen && !record.Story.IsBrowsed);
        GameHelper.SetActive(_locked, !isOpen);
        GameHelper.SetActive(_book, isOpen);
    }
}
