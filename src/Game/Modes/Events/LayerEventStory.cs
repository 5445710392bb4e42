using Plinth.Media.Middleware;

namespace Client.Scenes.Menus;

public enum LayerEventStoryButtonId { None, Close }

/// <summary>The event's stories: the open ones can be read again, the others show what they wait for.</summary>
public class LayerEventStory : LayerMenuButtonsDialog<LayerEventStoryButtonId>
{
    [Scene] private CircularViewerMenu? _storyScrollView;

    protected ModelEvent Model { get; private set; } = null!;

    public static Answer Open(StateStack s, IOpener from)
    {
        var model = (ModelEvent)from.Opener.Model!;
        return WayIn.Dialog<LayerEventStory>(s, from, model.Screens.Story, model);
    }

    /// <param name="argv">Answer, camera, the event's model.</param>
    public override void Initialize(object?[]? argv)
    {
        base.Initialize(argv);
        Model = (ModelEvent)argv![2]!;
        CloseId = DialogButtonId.Button10;
        Open();
        Fsm.Push(StateStoryDialog_(Fsm));
    }

    public override void Reset()
    {
        base.Reset();
        _storyScrollView?.ClearRecords();
    }

    public override void OnTickFrame()
    {
        base.OnTickFrame();
        _storyScrollView!.Tick();
    }

    /// <summary>The bundle with a story's picture; the last part of its name is the picture's name.</summary>
    protected virtual string GetPicture(long storyId) => "";
    /// <summary>What a closed story waits for.</summary>
    protected virtual string GetLockCondition(StoryInfoRecord story) => "";

    /// <summary>Which of the open stories, counted from 0, the player sees open for the first time.</summary>
    protected virtual HashSet<int> TakeReleased(int[] open)
    {
        var seen = GameData.GetSeenEventStories(Model.EventId);
        if (open.Length > seen) GameData.SetSeenEventStories(Model.EventId, open.Length);
        return [.. open.Skip(seen)];
    }

    private IEnumerator StateStoryDialog_(StateStack s)
    {
        StoryInfoRecord[] stories = [.. Model.StoryInfoRecords.OrderBy(story => story.StoryId)];
        MenuStateDelegates.PushStateBundleLoader<Texture>(
            s, stories.Select(story => GetPicture(story.StoryId)), static name => name[(name.LastIndexOf('/') + 1)..],
            Model.TextureMap.ContainsKey, (name, picture) => Model.TextureMap.Add(name, picture));
        yield return null;
        var released = TakeReleased([.. Enumerable.Range(0, stories.Length).Where(i => Model.IsOpen(stories[i]))]);
        _storyScrollView!.SetRecords(stories.Select(Chapter));

        EventChapterRecord Chapter(StoryInfoRecord story, int i) =>
            new(story, i + 1, Model.GetStoryName(story.StoryId), Model.TextureMap[GetPicture(story.StoryId)])
            {
                LockCondition = Model.IsOpen(story) ? "" : GetLockCondition(story),
                IsOpen = Model.IsOpen(story),
                IsLockState = released.Contains(i),
                Reward = Model.GetStoryReward(story.StoryId),
            };
    }

    protected override StateStackResult StateIdle_(StateStack s)
    {
        if (Clicked.Id == LayerEventStoryButtonId.Close)
        {
            SoundManager.PlayCommon("cancel");
            Close(s);
        }
        else if (_storyScrollView!.IsSelected && Interactable
            && _storyScrollView.GetRecordAt(_storyScrollView.SelectedIndex) is EventChapterRecord { IsOpen: true } record)
        {
            SoundManager.PlayCommon("decide_small");
            EventStories.PushStatePlay(s, Model, record.Story.StoryId);
        }

        return StateStackResult.Yield;
    }
}

public sealed class EventChapterRecord : CircularRecordMenu
{
    /// <param name="story">The story, and whether it has been read.</param>
    /// <param name="number">From 1.</param>
    /// <param name="name">Shown when the story is open.</param>
    /// <param name="storyImage">Without one the row stays plain.</param>
    public EventChapterRecord(StoryInfoRecord story, int number, string name, Texture? storyImage) =>
        (Story, Number, Name, StoryImage, PrefabKey) = (story, number, name, storyImage, nameof(EventChapterEntity));

    public StoryInfoRecord Story { get; }
    public int Number { get; }
    public string Name { get; }
    public Texture? StoryImage { get; }
    public bool IsOpen { get; init; }
    /// <summary>What a closed story waits for.</summary>
    public string LockCondition { get; init; } = "";
    /// <summary>The reward for hearing the story for the first time; count 0: none.</summary>
    public (long Item, int Count) Reward { get; init; }
    /// <summary>The chapter is open, and its lock still has to fall.</summary>
    public bool IsLockState { get; set; }
}

public sealed class EventChapterEntity : CircularEntityMenu
{
    private const float Holds = 0.5f, Falls = 0.4f, Deep = 60;
    private static readonly Color Night = new(0.34f, 0.26f, 0.5f);

    [Scene] private Label? _numberLabel, _nameLabel, _noteLabel, _itemCountLabel;
    [Scene] private RawImage? _storyImage;
    [Scene] private SceneObject? _new, _book, _itemRoot, _getIcon;
    [Scene] private Image? _storyLock, _itemIcon;

    private Tween? _unlock;
    /// <summary>Where the padlock hangs. If the row scrolls away during the fall, the padlock has to be put back there.</summary>
    private Vector3? _lockPlace;

    public override void Setup(object?[] argv)
    {
        base.Setup(argv);
        if (Record is not EventChapterRecord record) return;
        _numberLabel?.Text = $"{record.Number}";
        _storyImage?.Texture = record.StoryImage;
        GameHelper.SetActive(_storyImage, record.StoryImage != null);
        GameHelper.SetActive(_itemRoot, record.Reward.Count > 0);
        GameHelper.SetActive(_getIcon, record.Story.IsBrowsed);
        _itemIcon?.Sprite = GameData.ItemIdToSprite(record.Reward.Item, true);
        _itemCountLabel?.Text = record.Story.IsBrowsed ? "" : $"{record.Reward.Count:N0}";
        Show(record, record.IsOpen && !record.IsLockState);
        if (record.IsLockState) StartLockState(record);
    }

    public override void Reset()
    {
        base.Reset();
        _unlock?.Stop();
    }

    private Vector3 LockPlace => _lockPlace ??= _storyLock?.Transform.AnchoredPosition ?? default;

    private void Show(EventChapterRecord record, bool isOpen)
    {
        _nameLabel?.Text = isOpen ? record.Name : GameData.GetLocalizedText("EVENT_STORY_CLOSED");
        _noteLabel?.Text = !isOpen ? record.LockCondition : GameData.GetLocalizedText(record.Story.IsBrowsed ? "EVENT_STORY_READ" : "EVENT_STORY_NEW");
        _storyImage?.Color = isOpen ? Color.White : Night;
        GameHelper.SetActive(_new, isOpen && !record.Story.IsBrowsed);
        GameHelper.SetActive(_book, isOpen);
        GameHelper.SetActive(_storyLock, !isOpen);
        _storyLock?.Color = Color.White;
        _storyLock?.Transform.LocalAngles = default;
        _storyLock?.Transform.AnchoredPosition = LockPlace;
    }

    /// <summary>The padlock turns and falls off, once.</summary>
    private void StartLockState(EventChapterRecord record)
    {
        record.IsLockState = false;
        _unlock = Tween.Run(this, 0, 1, Holds + Falls, Ease.Linear, way =>
        {
            var fall = Math.Clamp((way * (Holds + Falls) - Holds) / Falls, 0, 1);
            _storyLock?.Transform.AnchoredPosition = LockPlace - new Vector3(0, Deep * fall * fall, 0);
            _storyLock?.Transform.LocalAngles = new(0, 0, -50 * fall);
            _storyLock?.Color = Color.White.WithAlpha(1 - fall);
            if (way >= 1) Show(record, isOpen: true);
        });
    }
}
